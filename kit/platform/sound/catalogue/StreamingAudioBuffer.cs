using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>How much of what was read stays in memory, in megabytes.</summary>
public sealed class ZorlSoundsSettings : ScriptableSingleton<ZorlSoundsSettings>
{
    [Authored] private float maxBufferSize = 10;
    [Authored] private float clipsSizeToUnload = 5;

    /// <summary>Seconds between two that go.</summary>
    [Authored] private float delayToUnloadClip = 0.5f;

    public float MaxBufferSize => maxBufferSize;

    public float ClipsSizeToUnload => clipsSizeToUnload;

    public float DelayToUnloadClip => delayToUnloadClip;
}

/// <summary>Reads recordings from files when they are to be heard, and keeps them until there are too many that nobody hears.</summary>
public sealed class StreamingAudioBuffer : Component
{
    public const string STREAMING_ASSETS_FOLDER = "StreamingAssets";
    public const float MB_MULTIPLIER = 9.7E-07f;

    private readonly Dictionary<string, BufferItem> cachedClips = [];
    private readonly Dictionary<string, List<Action<AudioClip?>>> loadingClips = [];
    private bool isBufferUnloadingAssets;

    private readonly record struct BufferItem(AudioClip Clip, float MemorySize);

    /// <summary>Where the files lie.</summary>
    public string StreamingAssetsPath { get; set; } = PathUtils.AppendWwwFilePrefix(PathUtils.GetDataRoot());

    /// <summary>Megabytes.</summary>
    public float CurrentBufferSize { get; private set; }

    public bool IsBufferUnloadingAssets
    {
        get => isBufferUnloadingAssets;
        set
        {
            if (value == isBufferUnloadingAssets)
                return;
            isBufferUnloadingAssets = value;
            if (value)
                Unload();
        }
    }

    /// <param name="onFinish">Gets null where the file cannot be read. Whoever asks while it is read waits, too.</param>
    public void LoadClip(string clipName, string clipPath, bool isStreaming, Action<AudioClip?> onFinish)
    {
        if (cachedClips.TryGetValue(clipName, out var known))
        {
            onFinish(known.Clip);
            return;
        }
        if (loadingClips.TryGetValue(clipName, out var waiting))
        {
            waiting.Add(onFinish);
            return;
        }
        loadingClips[clipName] = [onFinish];
        var file = new StreamedFile(StreamingAssetsPath + (PathUtils.After(clipPath, STREAMING_ASSETS_FOLDER) ?? clipPath));
        AsyncOperationExtension.StartRoutine(file, () => Take(clipName, file));
    }

    public void UnloadAssets() => IsBufferUnloadingAssets = true;

    /// <summary>The clip itself goes after so many seconds.</summary>
    public void UnloadClip(string name, float time)
    {
        if (!cachedClips.Remove(name, out var item))
            return;
        CurrentBufferSize -= item.MemorySize;
        Tween.After(time, () => Assets.Unload(item.Clip)).EndsWith(this);
    }

    public void IncreaseBufferSize(float size)
    {
        CurrentBufferSize += size;
        if (CurrentBufferSize > ZorlSoundsSettings.Instance.MaxBufferSize)
            UnloadAssets();
    }

    private void Take(string clipName, StreamedFile file)
    {
        if (!this.Exists() || !loadingClips.Remove(clipName, out var waiting))
            return;
        var clip = Read(clipName, file);
        if (clip is not null)
            cachedClips[clipName] = new BufferItem(clip, file.Bytes.Length * MB_MULTIPLIER);
        foreach (var onFinish in waiting)
            onFinish(clip);
        if (clip is not null)
            IncreaseBufferSize(file.Bytes.Length * MB_MULTIPLIER);
    }

    private static AudioClip? Read(string clipName, StreamedFile file)
    {
        try
        {
            if (file.Error is null)
                return AudioClip.FromFile(clipName, file.Bytes);
            Log.Warning($"The sound '{clipName}' cannot be read: {file.Error}");
        }
        catch (FormatException fault)
        {
            Log.Warning($"The sound '{clipName}' cannot be read: {fault.Message}");
        }
        return null;
    }

    /// <summary>One after another, until enough has gone. What is heard stays.</summary>
    private void Unload()
    {
        var settings = ZorlSoundsSettings.Instance;
        var used = SoundsManager.GetUsedAudioClipNames();
        float size = 0;
        int count = 0;
        foreach (var (name, item) in cachedClips.ToArray())
        {
            if (used.Contains(name))
                continue;
            size += item.MemorySize;
            UnloadClip(name, count++ * settings.DelayToUnloadClip);
            if (size > settings.ClipsSizeToUnload)
                break;
        }
        isBufferUnloadingAssets = false;
    }
}
