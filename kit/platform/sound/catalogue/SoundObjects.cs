using Modules.General;

namespace Modules.Sound.Catalogue;

/// <summary>Plays a recording that is there.</summary>
public class SingleSoundObject : SoundObject
{
    private protected AudioSource Source => field ??= Get<AudioSource>() ?? Owner.Add<AudioSource>();

    public override void StopSound()
    {
        Source.Stop();
        Source.Clip = null;
        base.StopSound();
    }

    protected override void ApplySubItem() => Source.Clip = SubItem?.SubItemType == SoundClipType.Clip ? SubItem.Clip : null;

    protected override void ApplyPause()
    {
        if (IsPaused)
            Source.Pause();
        else
            Source.Resume();
        // At the end of this frame a sound that goes on must not count as over.
        FollowSource();
    }

    protected override void ApplyMuteChange() => Source.IsMuted = Mute;

    protected override void ApplyLoopChange() => Source.IsLooping = Loop;

    protected override void ApplyPriorityChange() => Source.Placement.Priority = Priority;

    protected override void ApplyVolumeChange() => Source.Volume = TotalVolume;

    protected override void ApplyPitchChange() => Source.Pitch = Pitch;

    protected override void ApplyPanChange() => Source.Pan = Pan;

    protected override void ApplySpatialBlendChange() => Source.Placement.SpatialBlend = SpatialBlend;

    protected override void ApplySpreadChange() => Source.Placement.Spread = (int)Spread;

    protected override void ApplyMinDistanceChange() => Source.Placement.NearDistance = MinDistance;

    protected override void ApplyMaxDistanceChange() => Source.Placement.FarDistance = MaxDistance;

    protected override void OnPlay()
    {
        ApplyPriorityChange();
        Source.Play();
    }

    /// <summary>What the template says is no change, and the source must know it, too.</summary>
    protected override void Created()
    {
        base.Created();
        ApplyMuteChange();
        ApplyLoopChange();
        ApplyPitchChange();
        ApplyPanChange();
        ApplySpatialBlendChange();
        ApplySpreadChange();
        ApplyMinDistanceChange();
        ApplyMaxDistanceChange();
    }

    protected override void Update()
    {
        FollowSource();
        base.Update();
    }

    private void FollowSource() => IsPlaying = IsWaiting || Source.IsPlaying;
}

/// <summary>Reads its recording first.</summary>
public sealed class StreamingSoundObject : SingleSoundObject
{
    public override void Play(float delay, float fadeIn)
    {
        if (SubItem is not { Clipref: { } file } subItem || SoundsManager.Instance is not { } manager)
            return;
        Wait(float.PositiveInfinity);
        manager.StreamingAudioBuffer.LoadClip(file.Name, file.FullPath, subItem.AndroidIsStreaming, clip => Take(clip, file.Name, delay, fadeIn));
    }

    public override bool IsFinish()
    {
        if (!base.IsFinish())
            return false;
        Callback.Raise(this);
        return true;
    }

    private void Take(AudioClip? clip, string name, float delay, float fadeIn)
    {
        // Meanwhile it may have been stopped, and be another sound by now.
        if (!this.Exists() || !IsWaiting || SubItem?.Clipref?.Name != name)
            return;
        if (clip is null)
        {
            CustomDebug.LogWarning("Loaded audio clip is null. Name : " + name);
            Stop(0);
            return;
        }
        Source.Clip = clip;
        base.Play(delay, fadeIn);
    }
}

/// <summary>Leaves the playing to a library of the device, which a desktop lacks.</summary>
public sealed class NativeSoundObject : SoundObject
{
    private static readonly Dictionary<string, NativeSoundObject> playingSounds = [];
    private static int globalCounter;

    private string uniqueID = "";
    private Vector3 lastPosition;

    static NativeSoundObject()
    {
        ZorlSoundManager.OnStoppedSound += ZorlCallback;
        Runtime.AlsoReset(static () =>
        {
            playingSounds.Clear();
            globalCounter = 0;
        });
    }

    private Vector3 Place => OverrideZAxis ? Transform.Position with { Z = ZAxisPosition } : Transform.Position;

    public static void Register(NativeSoundObject sound, string uniqueID)
    {
        if (!playingSounds.TryAdd(uniqueID, sound))
            CustomDebug.LogError("register Native Sound Object twice : " + sound);
    }

    public static void Unregister(NativeSoundObject sound, string uniqueID) => playingSounds.Remove(uniqueID);

    public static void ZorlCallback(string uid)
    {
        if (!playingSounds.TryGetValue(uid, out var sound))
            return;
        sound.IsPlaying = false;
        sound.Callback.Raise(sound);
    }

    public override void StopSound()
    {
        base.StopSound();
        ZorlSoundManager.StopSound(uniqueID);
        Unregister(this, uniqueID);
    }

    protected override void ApplyPause() => ZorlSoundManager.PauseSound(uniqueID, IsPaused);

    protected override void OnPlay()
    {
        uniqueID = $"{SubItem?.Clipref?.FullPath}__{++globalCounter}";
        ZorlSoundManager.PlaySound(uniqueID, SubItem?.Clipref?.StreamingAssetPath ?? "", TotalVolume, Pitch, Loop, Place, MinDistance, MaxDistance, 1);
        Register(this, uniqueID);
    }

    protected override void LateUpdate()
    {
        if (Transform.Position != lastPosition)
            (IsDirty, lastPosition) = (true, Transform.Position);
        if (IsDirty)
            ZorlSoundManager.UpdateSound(uniqueID, TotalVolume, Pitch, Loop, Place, MinDistance, MaxDistance, 1);
        base.LateUpdate();
    }
}
