using Modules.General;

namespace Modules.UiKit;

/// <summary>A sound under its key. Without a clip the key is one of the catalogue's.</summary>
public sealed class SoundSettings
{
    [Authored] private string soundKey = "";
    [Authored] private AudioClip? soundClip;

    public string SoundKey => soundKey;

    public AudioClip? SoundClip => soundClip;

    public IAudioSourceWrapper? Play(Action<IAudioSourceWrapper>? finishPlayCallback = null) =>
        soundClip is null ? Services.SoundManager?.Play(soundKey, finishPlayCallback) : Services.SoundManager?.AddSoundAndPlay(soundKey, soundClip, finishPlayCallback);
}
