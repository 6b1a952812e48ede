using Modules.General;

namespace Modules.Sound;

// Fades run on real time: a game that stands still must not hold its music.
public partial class SoundManager
{
    /// <summary>Plays a key from silence up to a volume.</summary>
    /// <param name="finishPlayCallback">Called when the volume is reached.</param>
    public IAudioSourceWrapper? PlaySoundWithFade(string key, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback)
    {
        KeepLimits(key);
        if (Instantiate(key, Transform.Position, null) is not { } sound)
            return null;
        PlaySoundWithFade(sound, targetVolume, duration, finishPlayCallback);
        Activate(key, sound);
        return sound;
    }

    public void PlaySoundWithFade(IAudioSourceWrapper? wrapper, float targetVolume, float duration, Action<IAudioSourceWrapper>? finishPlayCallback)
    {
        if (Living(wrapper) is not { } sound)
            return;
        Fade(sound, 0, targetVolume, duration).OnComplete(() => finishPlayCallback?.Invoke(sound));
        // The fade itself begins with the next frame, and the loudspeakers do not wait for it.
        sound.Volume = 0;
        sound.Play();
    }

    public void StopSoundWithFade(IAudioSourceWrapper? wrapper, float duration, Action? onFadedOut)
    {
        if (Living(wrapper) is not { } sound)
            return;
        var fade = Fade(sound, sound.Volume, 0, duration);
        fade.OnComplete(() =>
        {
            // Whoever plays it again meanwhile keeps it.
            if (sound.Fade == fade)
                soundsToRemove.Add(sound);
            onFadedOut?.Invoke();
        });
    }

    /// <summary>The sound may end before its fade does; whoever waits for the fade is called all the same.</summary>
    private static Tween Fade(AudioSourceWrapper sound, float from, float to, float seconds)
    {
        Tween? fade = null;
        return sound.Fade = fade = Tween.Value(from, to, seconds, volume =>
        {
            if (Living(sound) is { } living && living.Fade == fade)
                living.Volume = volume;
        }).Unscaled();
    }
}
