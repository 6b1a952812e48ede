using Modules.General;

namespace Kvor.Services;

/// <summary>Sounds by the keys of the catalogue, <c>content/SoundKeys.yaml</c>.</summary>
public interface ISoundsService
{
    bool IsMusicEnabled { get; set; }
    bool IsSoundEnabled { get; set; }

    /// <summary>Nothing where nobody plays sounds; then the callback never comes either.</summary>
    /// <param name="finishPlayCallback">Called once when the sound has ended.</param>
    IAudioSourceWrapper? Play(string key, Action? finishPlayCallback = null);

    void Pause(IAudioSourceWrapper? handle);

    void Unpause(IAudioSourceWrapper? handle);

    void Stop(IAudioSourceWrapper? handle);

    void PauseMusic();

    /// <summary>Music plays again, unless the player has switched it off.</summary>
    void UnpauseMusic();

    /// <param name="reason">Sounds come back when every reason was taken away again.</param>
    void MuteAll(string? reason);

    void UnmuteAll(string? reason);
}
