using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>
/// One sound that is being heard. It waits for its delay, fades, pauses for as long as anybody has a reason, and goes back to the pool when it is over.
/// What changes is passed on at once, and only then.
/// </summary>
public class SoundObject : RegisteredComponent
{
    private readonly HashSet<string> pauseSources = [];
    private readonly SoundFader fader = new();
    private bool isStopped;
    private bool isPaused;
    private bool scheduledNextItem;
    private float delayLeft;
    private float firstFade;
    private float totalPlayingTime;

    [Authored] private bool mute;
    [Authored] private bool loop;
    [Authored] private int priority = 128;
    [Authored] private float volume = 1;
    [Authored] private float pitch = 1;
    [Authored] private float pan;
    [Authored] private float spatialBlend;
    [Authored] private float spread;
    [Authored] private float minDistance = 1;
    [Authored] private float maxDistance = 500;
    [Authored] private bool overrideZAxis;
    [Authored] private float zAxisPosition;

    private float masterVolume = 1;

    /// <summary>Heard when a native or a streamed sound is over.</summary>
    public Action? Callback { get; set; }

    public bool IsMusic { get; set; }

    /// <summary>The one with the smallest makes room for others.</summary>
    public float StartPlayingTime { get; set; }

    /// <summary>Something has changed in this frame.</summary>
    public bool IsDirty { get; set; }

    /// <summary>Also before it is heard, while it waits for its delay or its file.</summary>
    public bool IsPlaying { get; protected set; } = true;

    private protected bool IsWaiting { get; private set; }

    /// <summary>Seconds since the last start, also while the game stands still.</summary>
    public float PlayingTime { get; private set; }

    /// <summary>It ends after so many seconds; 0 for when it is over.</summary>
    public float PlayingDuration { get; set; }

    public Transform CachedTransfrom => Transform;

    public string SoundID => SubItem?.Item?.Name ?? "";

    public float TotalVolume => masterVolume * volume * fader.Fade;

    public SoundSubItem? SubItem
    {
        get;
        set
        {
            field = value;
            ApplySubItem();
        }
    }

    public bool Mute { get => mute; set => Set(ref mute, value, ApplyMuteChange); }
    public bool Loop { get => loop; set => Set(ref loop, value, ApplyLoopChange); }

    /// <summary>Counts from the next start on.</summary>
    public int Priority { get => priority; set => priority = value; }

    public float Volume { get => volume; set => Set(ref volume, value, ApplyVolumeChange); }
    public float MasterVolume { get => masterVolume; set => Set(ref masterVolume, value, ApplyVolumeChange); }
    public float Pitch { get => pitch; set => Set(ref pitch, value, ApplyPitchChange); }
    public float Pan { get => pan; set => Set(ref pan, value, ApplyPanChange); }
    public float SpatialBlend { get => spatialBlend; set => Set(ref spatialBlend, value, ApplySpatialBlendChange); }
    public float Spread { get => spread; set => Set(ref spread, value, ApplySpreadChange); }
    public float MinDistance { get => minDistance; set => Set(ref minDistance, value, ApplyMinDistanceChange); }
    public float MaxDistance { get => maxDistance; set => Set(ref maxDistance, value, ApplyMaxDistanceChange); }
    public bool OverrideZAxis { get => overrideZAxis; set => Set(ref overrideZAxis, value, ApplyOverrideZAxisChange); }
    public float ZAxisPosition { get => zAxisPosition; set => Set(ref zAxisPosition, value, ApplyZAxisPositionChange); }

    public bool IsPaused
    {
        get => isPaused;
        set
        {
            if (value == isPaused)
                return;
            isPaused = value;
            ApplyPause();
        }
    }

    /// <summary>Everything but whether it loops.</summary>
    public static void CopyParameters(SoundObject source, SoundObject target)
    {
        (target.Mute, target.Priority, target.Volume, target.masterVolume) = (source.Mute, source.Priority, source.Volume, source.MasterVolume);
        (target.Pitch, target.Pan, target.SpatialBlend, target.Spread) = (source.Pitch, source.Pan, source.SpatialBlend, source.Spread);
        (target.MinDistance, target.MaxDistance) = (source.MinDistance, source.MaxDistance);
        (target.OverrideZAxis, target.ZAxisPosition) = (source.OverrideZAxis, source.ZAxisPosition);
    }

    public virtual void ApplySettings(SoundObject source) => CopyParameters(source, this);

    /// <summary>Begins after a delay in real time.</summary>
    public virtual void Play(float delay, float fadeIn)
    {
        StopRoutines();
        if (!Owner.IsActiveInHierarchy)
            return;
        firstFade = fadeIn;
        Wait(delay);
        BeginWhenDue();
    }

    /// <summary>Goes silent for a reason, or is heard again when no other reason is left.</summary>
    public void Pause(bool pause, string pauseSource, float fadeTime)
    {
        if (isStopped)
            return;
        if (pause)
            pauseSources.Add(pauseSource);
        else if (!pauseSources.Remove(pauseSource) || pauseSources.Count > 0)
            return;
        if (IsWaiting)
        {
            IsPaused = pause;
            return;
        }
        StopRoutines();
        if (pause)
            fader.FadeOut(fadeTime);
        else
            fader.FadeIn(fadeTime);
        RunFader(fadeTime, () => IsPaused = pause);
    }

    public void Pause() => IsPaused = true;

    public virtual void Stop(float fadeOut)
    {
        if (isStopped)
            return;
        isStopped = true;
        StopRoutines();
        fader.FadeOut(fadeOut);
        if (fadeOut > 0 && Owner.IsActiveInHierarchy && !isPaused && !IsWaiting)
            RunFader(fadeOut, StopSound);
        else
            StopSound();
    }

    public virtual void StopSound()
    {
        (PlayingTime, isPaused, IsPlaying, IsWaiting, scheduledNextItem) = (0, false, false, false, false);
        pauseSources.Clear();
    }

    public void FadeIn(float fadeTime) => fader.FadeIn(fadeTime);

    public void FadeOut(float fadeTime) => fader.FadeOut(fadeTime);

    public bool DoesBelongToCategory(string categoryName) => SubItem?.Item?.Category?.IsWithin(categoryName) == true;

    public virtual void DestroyAudioObject()
    {
        StopRoutines();
        ObjectPoolController.Destroy(Owner);
    }

    public virtual bool IsFinish() => !IsPlaying && !isPaused;

    /// <summary>As good as new, when it comes out of the pool.</summary>
    internal void Renew()
    {
        (isStopped, IsMusic, isPaused, IsPlaying, IsWaiting, scheduledNextItem) = (false, false, false, true, false, false);
        (PlayingTime, totalPlayingTime, PlayingDuration, Callback) = (0, 0, 0, null);
        pauseSources.Clear();
        fader.Reset();
    }

    protected virtual void ApplySubItem() { }

    protected virtual void ApplyPause() { }

    protected virtual void ApplyMuteChange() { }

    protected virtual void ApplyLoopChange() { }

    protected virtual void ApplyPriorityChange() { }

    protected virtual void ApplyVolumeChange() { }

    protected virtual void ApplyPitchChange() { }

    protected virtual void ApplyPanChange() { }

    protected virtual void ApplySpatialBlendChange() { }

    protected virtual void ApplySpreadChange() { }

    protected virtual void ApplyMinDistanceChange() { }

    protected virtual void ApplyMaxDistanceChange() { }

    protected virtual void ApplyOverrideZAxisChange() { }

    protected virtual void ApplyZAxisPositionChange() { }

    protected virtual void OnPlay() { }

    protected override void Disabled()
    {
        Stop(0);
        DestroyAudioObject();
    }

    protected override void Destroyed()
    {
        Stop(0);
        base.Destroyed();
    }

    protected override void Update()
    {
        if (!IsPlaying || isPaused)
            return;
        if (IsWaiting)
        {
            delayLeft -= Time.UnscaledFrame;
            BeginWhenDue();
            return;
        }
        if (SubItem?.Item is { Category: { } category } item)
            MasterVolume = (SoundsManager.InstanceIfExist?.Volume ?? 1) * item.Volume * category.VolumeTotal;
        PlayingTime += Time.UnscaledFrame;
        totalPlayingTime += Time.UnscaledFrame;
        if (PlayingDuration > 0 && totalPlayingTime > PlayingDuration)
            DestroyAudioObject();
    }

    protected override void LateUpdate()
    {
        if (SubItem?.Item is { OverlapTime: > 0 } item && !isStopped && !scheduledNextItem && PlayingTime > item.OverlapTime)
            GoOnWith(item);
        if (IsFinish())
            DestroyAudioObject();
        IsDirty = false;
    }

    /// <summary>A start ends every pause; one that comes while it waits holds the start.</summary>
    private protected void Wait(float seconds)
    {
        if (!IsWaiting)
        {
            isPaused = false;
            pauseSources.Clear();
        }
        (IsPlaying, IsWaiting, delayLeft) = (true, true, seconds);
    }

    private void BeginWhenDue()
    {
        if (delayLeft > 0 || isPaused)
            return;
        (PlayingTime, IsWaiting) = (0, false);
        fader.Reset();
        fader.FadeIn(firstFade);
        ApplyVolumeChange();
        OnPlay();
        RunFader(firstFade, null);
    }

    /// <summary>The next one begins while this one fades.</summary>
    private void GoOnWith(SoundItem item)
    {
        scheduledNextItem = true;
        if (IsMusic)
            SoundsManager.PlayMusic(item.Name);
        else
            SoundsManager.Play(item.Name, Transform.Parent);
        Stop(SubItem!.FadeOut);
    }

    private void RunFader(float seconds, Action? finished)
    {
        seconds = Math.Max(0, seconds);
        Tween.To(this, static _ => 0f, static (sound, elapsed) => sound.ShowFade(elapsed), seconds, seconds, Ease.Linear).OnComplete(finished).EndsWith(this);
    }

    private void ShowFade(float elapsed)
    {
        fader.Elapsed = elapsed;
        IsDirty = true;
        ApplyVolumeChange();
    }

    private void StopRoutines() => Tweens.Kill(this);

    private void Set<T>(ref T kept, T value, Action apply)
        where T : IEquatable<T>
    {
        if (kept.Equals(value))
            return;
        kept = value;
        IsDirty = true;
        apply();
    }
}

/// <summary>Is never heard: others take its parameters.</summary>
public sealed class SoundSettings : SoundObject
{
    protected override void Update() { }

    protected override void LateUpdate() { }
}
