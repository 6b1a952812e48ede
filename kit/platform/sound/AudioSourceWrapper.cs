using Modules.General;

namespace Modules.Sound;

/// <summary>One playing sound: a source, the reasons for which it is silent or waits, and whether it has been heard to its end.</summary>
public sealed class AudioSourceWrapper : Component, IAudioSourceWrapper
{
    [Authored] private AudioSource source;

    /// <summary>Stands for a pause without a reason: the sound stays paused, whatever others say.</summary>
    private const string WithoutReason = "";

    private readonly List<string> mutedReasons = [];
    private readonly List<string> pausedReasons = [];
    private Action<IAudioSourceWrapper>? finishPlayCallback;
    private ISoundManager? soundManager;
    private bool didStart;
    private bool isPlaying;
    private bool isLoading;

    public bool IsValid => source.Exists();

    /// <summary>A sound without a clip is done, too: it would hold its place for ever.</summary>
    public bool IsDone => !source.Clip.Exists() ? !isLoading : !source.IsLooping && didStart && source.Time <= 0;

    public Action<IAudioSourceWrapper>? FinishPlayCallback => finishPlayCallback;

    public AudioSource Source => source;

    public float Time => source.Time;

    public bool IsMuted
    {
        get => source.IsMuted;
        set => source.IsMuted = value;
    }

    public float Volume
    {
        get => source.Volume;
        set => source.Volume = value;
    }

    public bool Loop
    {
        get => source.IsLooping;
        set => source.IsLooping = value;
    }

    public SoundType TypeOfSound { get; set; }

    /// <summary>The latest one: those before it have let go of the volume.</summary>
    internal Tween? Fade { get; set; }

    public ISoundManager? Manager => soundManager = soundManager.OrNone() ?? Services.SoundManager.OrNone() ?? SoundManager.Instance;

    /// <summary>Applies a config. All but a clip that is still being loaded is in place when the call returns.</summary>
    public async Task Initialize(SoundConfig config, Action<IAudioSourceWrapper>? finishCallback)
    {
        TypeOfSound = config.TypeOfSound;
        source.IsLooping = config.Loop;
        source.Volume = config.Volume;
        source.Pitch = config.Pitch;
        source.Pan = config.StereoPan;
        source.Placement = new AudioPlacement
        {
            Group = config.OutputGroup,
            Priority = config.Priority,
            SpatialBlend = config.SpatialBlend,
            Doppler = config.DopplerLevel,
            Spread = config.Spread,
            Rolloff = config.RolloffMode,
            NearDistance = config.MinDistance,
            FarDistance = config.MaxDistance,
        };
        finishPlayCallback = finishCallback;
        if (!config.IsReferencedAsset)
            source.Clip = config.Clip;
        else if (!config.IsAsyncVersion)
            source.Clip = config.LoadReferencedClip();
        else
            await SetClipWhenLoaded(config);
    }

    /// <summary>Notes that playback has begun. The manager calls it every frame.</summary>
    public void CustomUpdate(float deltaTime) => didStart |= source.Time > 0;

    public void Play()
    {
        pausedReasons.RemoveAll(static one => one == WithoutReason);
        source.Play();
        isPlaying = true;
    }

    public void Pause(string? reason)
    {
        pausedReasons.Add(reason ?? WithoutReason);
        source.Pause();
        isPlaying = false;
    }

    /// <summary>Goes on when no other reason is left.</summary>
    public void Unpause(string? reason)
    {
        pausedReasons.RemoveAll(one => one == (reason ?? WithoutReason));
        if (pausedReasons.Count > 0)
            return;
        source.Resume();
        isPlaying = true;
    }

    public void Mute(string? reason)
    {
        if (!string.IsNullOrEmpty(reason))
            mutedReasons.Add(reason);
        source.IsMuted = true;
    }

    /// <summary>Is heard again when no other reason is left and the player's switch allows it.</summary>
    public void Unmute(string? reason)
    {
        if (!string.IsNullOrEmpty(reason))
            mutedReasons.RemoveAll(one => one == reason);
        if (mutedReasons.Count == 0)
            source.IsMuted = !((TypeOfSound == SoundType.Music ? Manager?.IsMusicEnabled : Manager?.IsSoundEnabled) ?? true);
    }

    public override string ToString() =>
        IsValid ? $"[AudioSourceWrapper] clip = {source.Clip?.Name ?? "null"}; isPlaying = {source.IsPlaying}; loop = {source.IsLooping}" : base.ToString();

    /// <summary>Whoever waited for it must not stay in memory with it: callers and the lists by key hold it for long.</summary>
    protected override void Destroyed() => finishPlayCallback = null;

    private async Task SetClipWhenLoaded(SoundConfig config)
    {
        isLoading = true;
        try
        {
            var clip = await config.LoadReferencedClipAsync();
            if (!IsValid)
                return;
            source.Clip = clip;
            if (isPlaying && !source.IsPlaying)
                source.Play();
        }
        finally
        {
            isLoading = false;
        }
    }
}
