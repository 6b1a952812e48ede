/*
 * Looks the sound manager up anew on every call and keeps no reference to it. While there is none,
 * calls do nothing, Play returns null and both switches read false.
 */
using Modules.General;
using Modules.Sound;

namespace Kvor.Services;

/// <summary>Hands everything on to the sound manager that lives at that moment.</summary>
public sealed class SoundsServiceImpl : ISoundsService
{
    private static SoundManager? Manager => SoundManager.InstanceIfExist;

    public bool IsMusicEnabled
    {
        get => Manager?.IsMusicEnabled ?? false;
        set
        {
            if (Manager is { } manager)
                manager.IsMusicEnabled = value;
        }
    }

    public bool IsSoundEnabled
    {
        get => Manager?.IsSoundEnabled ?? false;
        set
        {
            if (Manager is { } manager)
                manager.IsSoundEnabled = value;
        }
    }

    /// <summary>
    /// The manager passes its callback an argument, which the wrapper drops; no callback stays
    /// null.
    /// </summary>
    public IAudioSourceWrapper? Play(string key, Action? finishPlayCallback = null) =>
        Manager?.Play(key, finishPlayCallback is null ? null : _ => finishPlayCallback());

    public void Pause(IAudioSourceWrapper? handle) => Manager?.Pause(handle);

    public void Unpause(IAudioSourceWrapper? handle) => Manager?.Unpause(handle);

    public void Stop(IAudioSourceWrapper? handle) => Manager?.Stop(handle);

    /// <summary>
    /// Pausing uses the music switch itself, so IsMusicEnabled no longer tells the player's wish.
    /// UnpauseMusic therefore asks the statistics manager, and takes true if there is none.
    /// </summary>
    public void PauseMusic() => IsMusicEnabled = false;

    public void UnpauseMusic() => IsMusicEnabled = KitServices.StatisticsManager?.IsMusicEnabled ?? true;

    public void MuteAll(string? reason) => Manager?.MuteAll(reason);

    public void UnmuteAll(string? reason) => Manager?.UnmuteAll(reason);
}
