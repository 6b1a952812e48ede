using Modules.General;

namespace Modules.Sound;

// What can be done to playing sounds, one or all; and the player's switches.
public partial class SoundManager
{
    private bool isSoundEnabled = true;
    private bool isMusicEnabled = true;
    private bool isBlocked;

    public bool IsSoundEnabled
    {
        get => isSoundEnabled && !isBlocked;
        set
        {
            isSoundEnabled = value;
            SetMutedAll(SoundType.Common, !IsSoundEnabled);
        }
    }

    public bool IsMusicEnabled
    {
        get => isMusicEnabled && !isBlocked;
        set
        {
            isMusicEnabled = value;
            SetMutedAll(SoundType.Music, !IsMusicEnabled);
        }
    }

    public bool IsMutedGlobally
    {
        set
        {
            if (value)
            {
                MuteAll();
                return;
            }
            IsSoundEnabled = isSoundEnabled;
            IsMusicEnabled = isMusicEnabled;
        }
    }

    public void Pause(IAudioSourceWrapper? wrapper, string? reason = null) => Living(wrapper)?.Pause(reason);

    public void PauseAll(string? reason = null) => ForEach(sound => sound.Pause(reason));

    public void Unpause(IAudioSourceWrapper? wrapper, string? reason = null) => Living(wrapper)?.Unpause(reason);

    public void UnpauseAll(string? reason = null) => ForEach(sound => sound.Unpause(reason));

    public void Mute(IAudioSourceWrapper? wrapper, string? reason = null) => Living(wrapper)?.Mute(reason);

    public void MuteAll(string? reason = null) => ForEach(sound => sound.Mute(reason));

    public void Unmute(IAudioSourceWrapper? wrapper, string? reason = null) => Living(wrapper)?.Unmute(reason);

    public void UnmuteAll(string? reason = null) => ForEach(sound => sound.Unmute(reason));

    public bool Stop(IAudioSourceWrapper? wrapper)
    {
        if (wrapper is not AudioSourceWrapper sound || !activeSounds.Contains(sound))
            return false;
        soundsToRemove.Add(sound);
        return true;
    }

    public void StopAll() => ForEach(sound => Stop(sound));

    public void SetMuted(IAudioSourceWrapper? wrapper, bool isMuted, string? reason = null)
    {
        if (isMuted)
            Mute(wrapper, reason);
        else
            Unmute(wrapper, reason);
    }

    public void SetMutedAll(bool isMuted, string? reason = null) => ForEach(sound => SetMuted(sound, isMuted, reason));

    public void ToggleSoundAvailability(bool isEnabled) => IsSoundEnabled = isEnabled;

    public virtual void SetBlocked(bool isBlocked, string? reason)
    {
        this.isBlocked = isBlocked;
        SetMutedAll(isBlocked, reason);
    }

    private void SetMutedAll(SoundType type, bool isMuted) =>
        ForEach(sound =>
        {
            if (sound.TypeOfSound == type)
                SetMuted(sound, isMuted);
        });

    private void ForEach(Action<AudioSourceWrapper> act)
    {
        foreach (var sound in activeSounds)
            if (Living(sound) is { } living)
                act(living);
    }

    /// <summary>Callers keep handles of sounds that have long left.</summary>
    private static AudioSourceWrapper? Living(IAudioSourceWrapper? wrapper) => wrapper is AudioSourceWrapper { IsDestroyed: false, IsValid: true } sound ? sound : null;
}
