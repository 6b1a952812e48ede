namespace Modules.General;

/// <summary>
/// Plays sounds by key. Sounds are paused and muted for reasons, which are free texts, and come back when the last one is taken away.
/// Muting without a reason is not remembered; a pause without one lasts until it is ended without one, or the sound is played anew.
/// </summary>
public interface ISoundManager
{
    /// <summary>The player's switch for effects; off while everything is blocked.</summary>
    bool IsSoundEnabled { get; set; }

    /// <summary>The player's switch for music; off while everything is blocked.</summary>
    bool IsMusicEnabled { get; set; }

    bool IsMutedGlobally { set; }

    /// <param name="limiter">How many of this key may play at once; 0 or less leaves the limit as it is.</param>
    void AddSound(string key, ISoundConfig? config, bool replaceIfExists, int limiter);

    void AddSound(string key, AudioClip clip, bool replaceIfExists, int limiter);

    bool ContainsSound(string key);

    /// <summary>Prepares a sound that belongs to its caller: the manager neither stops nor removes it.</summary>
    IAudioSourceWrapper? InstantiateSound(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback);

    /// <param name="finishPlayCallback">Called once when the sound leaves, however it came to its end.</param>
    IAudioSourceWrapper? Play(string key, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    IAudioSourceWrapper? AddSoundAndPlay(string key, AudioClip clip, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    IAudioSourceWrapper? Play(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null);

    /// <param name="finishPlayCallback">Called when the sound has reached its volume.</param>
    void PlaySoundWithFade(IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback);

    void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? onFadedOut);

    void Play(IAudioSourceWrapper? wrapper);

    void Pause(IAudioSourceWrapper? wrapper, string? reason = null);

    void PauseAll(string? reason = null);

    void Unpause(IAudioSourceWrapper? wrapper, string? reason = null);

    void UnpauseAll(string? reason = null);

    void Mute(IAudioSourceWrapper? wrapper, string? reason = null);

    void MuteAll(string? reason = null);

    void Unmute(IAudioSourceWrapper? wrapper, string? reason = null);

    void UnmuteAll(string? reason = null);

    /// <summary>The sound leaves in the manager's next frame. False when it does not play.</summary>
    bool Stop(IAudioSourceWrapper? wrapper);

    void StopAll();

    void SetMuted(IAudioSourceWrapper? wrapper, bool isMuted, string? reason = null);

    void SetMutedAll(bool isMuted, string? reason = null);

    void ToggleSoundAvailability(bool isEnabled);

    /// <summary>Silences everything, and all that begins meanwhile, as during an advertisement.</summary>
    void SetBlocked(bool isBlocked, string? reason);
}
