namespace Engine;

/// <summary>How the frame's clock moves a tween that stands in no sequence.</summary>
public partial class Tween
{
    /// <summary>Rounding must not bring a call one frame too late.</summary>
    internal const double Hair = 1e-6;

    private double now;
    private double shown = -1;
    private bool isPaused;
    private bool isDropped;

    /// <summary>Time flows from this frame's clock on.</summary>
    private int flowsFrom = Time.FrameCount;

    /// <summary>What is made or restarted during a tween update waits for the next frame's.</summary>
    private int firstFrame = Tweens.NextFrame;

    internal Sequence? Sequence { get; set; }

    internal long Number { get; set; }

    /// <summary>Neither it nor a sequence above it was ended.</summary>
    internal bool IsAlive => Sequence is null ? !isDropped : Sequence.IsAlive;

    internal bool IsPaused => Sequence is null ? isPaused : Sequence.IsPaused;

    /// <summary>What it animates or belongs to is gone.</summary>
    private bool IsOrphan => Owner is { IsDestroyed: true } || Target is EngineObject { IsDestroyed: true };

    /// <summary>True while it is this frame's turn and nobody has stopped it.</summary>
    private bool IsRunning => !isDropped && !isPaused && Sequence is null && Time.FrameCount >= firstFrame;

    internal bool IsDue => IsRunning && Due <= now + Hair;

    /// <summary>Real seconds since it should have happened, rounded: 0.1 + 0.2 is as late as 0.3.</summary>
    internal double Lateness =>
        Math.Round(IsUnscaled || Time.PreciseFrame == 0 ? now - Due : (now - Due) * Time.PreciseUnscaledFrame / Time.PreciseFrame, 5);

    /// <summary>Lets the frame's time pass.</summary>
    internal void Tick()
    {
        // A paused one, too: it would hold what is gone for ever.
        if (IsOrphan)
            Drop();
        else if (IsRunning && flowsFrom != Time.FrameCount)
            now += IsUnscaled ? Time.PreciseUnscaledFrame : Time.PreciseFrame;
    }

    /// <summary>Lets happen what is due; true when there is more of it in this frame.</summary>
    internal bool RunNext()
    {
        int loops = LoopsDone;
        RunDue();
        if (IsOver)
            Drop();
        // An endless loop of no length would keep this frame for ever.
        return IsDue && !(loops != LoopsDone && IsEndless && Length < Hair);
    }

    internal void ShowNow()
    {
        if (!IsRunning || now == shown)
            return;
        shown = now;
        Show(now);
    }

    /// <summary>Ended, or taken over by a sequence.</summary>
    internal bool IsGone => isDropped || Sequence is not null;

    internal bool IsOf(object? thing) => thing is not null && !IsGone && (Equals(Target, thing) || Equals(Tag, thing));

    internal void Drop() => isDropped = true;

    internal void End()
    {
        Drop();
        Act(Killed);
    }

    // ---- what the controls do

    internal void SetPause(bool pause)
    {
        if (isPaused && !pause)
            flowsFrom = Time.FrameCount;
        isPaused = pause;
    }

    internal void GoBack()
    {
        Reset();
        now = 0;
        shown = -1;
        flowsFrom = Time.FrameCount;
        firstFrame = Tweens.NextFrame;
    }

    internal void GoTo(double time)
    {
        now = time;
        shown = -1;
        Put(time);
    }

    /// <summary>Lets all happen that is still to come, in order, up to its own completion.</summary>
    internal void Hurry()
    {
        int before = endings;
        while (before == endings && !IsOver && !isDropped)
            RunDue();
    }
}
