namespace Engine;

/// <summary>Plays one clip on its object, where an <see cref="Animator"/> with its states would be too much.</summary>
public sealed class ClipPlayer : Component, Animators.IPlayer
{
    private readonly Playhead head = new();
    private Rig? rig;

    [Authored] private AnimationClip clip = null!;

    [field: Authored] public float Speed { get; set; } = 1;

    /// <summary>Begins by itself whenever its object is switched on.</summary>
    [field: Authored] public bool PlaysAtOnce { get; set; } = true;

    public bool IsPlaying { get; private set; }

    IEnumerable<AnimationClip> Animators.IPlayer.Clips => [clip];

    protected internal override void Enabled()
    {
        Animators.Join(this);
        if (!PlaysAtOnce)
            return;
        Rewind();
        Play();
    }

    protected internal override void Disabled() => Stop();

    /// <summary>From the beginning, or on from where it was stopped.</summary>
    public void Play()
    {
        if (!clip.Loops && head.HasPlayed(clip, 1))
            Rewind();
        IsPlaying = true;
    }

    /// <summary>Leaves things as they are at this moment.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Goes on from the beginning.</summary>
    public void Rewind() => head.Restart();

    /// <summary>Puts things at once where the clip wants them.</summary>
    public void Pose() => Pose(0);

    /// <summary>Puts things where the clip wants them at some moment: for a clip that is no film but a scale, such as that of a gauge.</summary>
    public void PoseAt(float seconds)
    {
        head.Restart();
        head.Advance(seconds);
        Pose();
    }

    public void Advance(float seconds)
    {
        if (!IsPlaying)
            return;
        head.Advance(seconds * Speed);
        Pose(seconds);
        head.RaiseEvents(clip, Owner);
        if (!clip.Loops && head.HasPlayed(clip, 1))
            IsPlaying = false;
    }

    private void Pose(float passed)
    {
        if (rig is null)
        {
            rig = new Rig(Owner);
            rig.Take(clip, 0);
        }
        rig.Pose(head.In(clip), passed);
    }
}
