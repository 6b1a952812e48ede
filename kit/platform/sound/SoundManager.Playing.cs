using Modules.General;

namespace Modules.Sound;

// The catalogue, and how a sound comes to play.
public partial class SoundManager
{
    /// <summary>Two of a kind that begin so near to each other sound like one that is too loud.</summary>
    private const double Together = 0.03;

    private readonly Dictionary<string, double> lastStarts = [];

    internal IReadOnlyDictionary<string, SoundConfig> Catalogue => soundConfigs;

    public void AddSound(string key, ISoundConfig? config, bool replaceIfExists, int limiter)
    {
        if (config is not SoundConfig added)
            return;
        if (replaceIfExists || !soundConfigs.ContainsKey(key))
            soundConfigs[key] = added;
        if (limiter > 0)
            soundsLimiter[key] = limiter;
    }

    public void AddSound(string key, AudioClip clip, bool replaceIfExists, int limiter)
    {
        var config = new SoundConfig();
        config.Initialize(clip);
        AddSound(key, config, replaceIfExists, limiter);
    }

    public bool ContainsSound(string key) => soundConfigs.ContainsKey(key);

    public IAudioSourceWrapper? InstantiateSound(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback) =>
        Instantiate(key, position, finishPlayCallback);

    public IAudioSourceWrapper? Play(string key, Action<IAudioSourceWrapper>? finishPlayCallback = null) =>
        Play(key, Transform.Position, finishPlayCallback);

    public IAudioSourceWrapper? AddSoundAndPlay(string key, AudioClip clip, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        AddSound(key, clip, replaceIfExists: false, limiter: -1);
        return Play(key, finishPlayCallback);
    }

    public IAudioSourceWrapper? Play(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback = null)
    {
        KeepLimits(key);
        if (Instantiate(key, position, finishPlayCallback) is not { } sound)
            return null;
        // The caller still gets his handle, and hears of its end.
        if (!sound.Loop && IsDoubled(key))
            sound.IsMuted = true;
        else
            lastStarts[key] = Time.UnscaledNow;
        sound.Play();
        Activate(key, sound);
        return sound;
    }

    public void Play(IAudioSourceWrapper? wrapper)
    {
        if (Living(wrapper) is not { } sound)
            return;
        KeepLimit();
        sound.Play();
    }

    private AudioSourceWrapper? Instantiate(string key, Vector3 position, Action<IAudioSourceWrapper>? finishPlayCallback)
    {
        if (!soundConfigs.TryGetValue(key, out var config))
            return silenceNoSoundExceptions ? null : throw new KeyNotFoundException($"Sound with key {key} not found");
        if (!config.Clip.Exists() && !silenceNoSoundExceptions)
            throw new MissingClipException(key);
        if (!audioSourceWrapperTemplate.Exists())
            throw new InvalidOperationException($"{this} needs a template for its sounds: fill in 'audioSourceWrapperTemplate'.");
        var sound = audioSourceWrapperTemplate.Copy(Transform);
        sound.Transform.Position = position;
        _ = sound.Initialize(config, finishPlayCallback);
        sound.IsMuted = !(sound.TypeOfSound == SoundType.Music ? IsMusicEnabled : IsSoundEnabled);
        return sound;
    }

    /// <summary>One that was stopped again does not count. Loops never do: the other one may end first.</summary>
    private bool IsDoubled(string key) =>
        Time.UnscaledNow - lastStarts.GetValueOrDefault(key, double.MinValue) < Together
        && activeSoundsByKey.TryGetValue(key, out var sameKey)
        && sameKey.Exists(other => other.Exists() && other.IsValid && !soundsToRemove.Contains(other));

    private void Activate(string key, AudioSourceWrapper sound)
    {
        activeSounds.Add(sound);
        if (!activeSoundsByKey.TryGetValue(key, out var sameKey))
            activeSoundsByKey.Add(key, sameKey = []);
        sameKey.Add(sound);
    }

    private void KeepLimits(string key)
    {
        KeepLimit();
        if (!activeSoundsByKey.TryGetValue(key, out var sameKey))
            return;
        sameKey.RemoveAll(static sound => !sound.Exists() || !sound.IsValid);
        if (sameKey.Count == 0 || !soundsLimiter.TryGetValue(key, out int limit) || sameKey.Count < limit)
            return;
        Stop(sameKey[^1]);
        sameKey.RemoveAt(sameKey.Count - 1);
    }

    /// <summary>The newest sound makes room: music and loops, which began first, stay.</summary>
    private void KeepLimit()
    {
        if (activeSounds.Count >= maxSoundsCount && activeSounds.Count > 0)
            Stop(activeSounds[^1]);
    }
}
