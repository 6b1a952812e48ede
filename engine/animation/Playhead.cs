namespace Engine;

/// <summary>Where one is in a clip, and which of its events have been raised.</summary>
internal sealed class Playhead
{
    // Frames add up with a little error; an end that is a hair away has come.
    private const double Hair = 1e-4;

    private double time;
    private double raised = -1;

    /// <summary>Grows with every new beginning.</summary>
    public int Beginnings { get; private set; }

    public void Restart()
    {
        (time, raised) = (0, -1);
        Beginnings++;
    }

    public void Advance(float seconds) => time += seconds;

    /// <summary>Seconds from the beginning of the clip.</summary>
    public float In(AnimationClip clip) => (float)(clip.Loops && clip.Length > 0 ? time % clip.Length : Math.Min(time, clip.Length));

    /// <summary>Whether the clip was played so often. Nothing is over at once.</summary>
    public bool HasPlayed(AnimationClip? clip, float times) => time + Hair >= times * (clip?.Length ?? 0);

    /// <summary>Raises what has come since the last time. A receiver that begins something else ends it.</summary>
    public void RaiseEvents(AnimationClip clip, SceneObject target)
    {
        var (from, to) = (raised, time + Hair);
        raised = to;
        if (clip.Events.Length == 0)
            return;
        int beginning = Beginnings;
        bool loops = clip.Loops && clip.Length > 0;
        int last = loops ? (int)(to / clip.Length) : 0;
        for (int round = loops ? (int)(Math.Max(from, 0) / clip.Length) : 0; round <= last; round++)
            foreach (var (moment, call) in clip.Events)
            {
                double at = round * (double)clip.Length + moment;
                if (at <= from || at > to)
                    continue;
                call.Raise(target);
                if (beginning != Beginnings || target.IsDestroyed)
                    return;
            }
    }
}
