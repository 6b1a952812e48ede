namespace Engine;

/// <summary>From the start again, or there and back.</summary>
public enum LoopKind
{
    FromStart,
    ThereAndBack,
}

/// <summary>
/// Something that takes time: a value on its way, a call to come, or a sequence of such. It needs no start: it begins with the next
/// tween update, and until then everything about it can still be set. Nothing ever happens inside the call that makes it.
/// </summary>
/// <remarks>
/// Each tween has a time of its own, which counts from its start and includes its delay. At some moments of it something is due: it begins,
/// a part of it ends, it is over. Whoever moves the time runs these moments one by one, in order, and then shows what is between them.
/// </remarks>
public abstract partial class Tween
{
    /// <summary>As a number of loops: until somebody ends it.</summary>
    public const int Endless = -1;

    private Stage stage;
    private int endings;

    private protected Tween() => Tweens.Add(this);

    private enum Stage
    {
        Waiting,
        Running,
        Over,
    }

    // ---- what the options set

    internal double Delay { get; set; }
    internal int LoopCount { get; set; } = 1;
    internal LoopKind LoopKind { get; set; }
    internal Easing Easing { get; set; }
    internal TweenPhase Phase { get; set; }
    internal bool IsUnscaled { get; set; }

    /// <summary>What it animates. It ends with it.</summary>
    internal object? Target { get; set; }
    internal object? Tag { get; set; }
    internal EngineObject? Owner { get; set; }

    internal Action? Started { get; set; }
    internal Action? Updated { get; set; }
    internal Action? Completed { get; set; }
    internal Action? Killed { get; set; }

    // ---- where it stands

    internal bool IsWaiting => stage == Stage.Waiting;
    internal bool IsOver => stage == Stage.Over;
    internal bool IsEndless => LoopCount < 0;

    /// <summary>Seconds of one loop.</summary>
    internal abstract double Length { get; }

    /// <summary>Seconds from the start to the end, with delay and all loops.</summary>
    internal double FullLength => IsEndless ? double.PositiveInfinity : Delay + Length * LoopCount;

    /// <summary>Loops that are behind it, where it has moments of its own in each of them.</summary>
    internal virtual int LoopsDone => 0;

    /// <summary>The time at which something happens next.</summary>
    internal double Due =>
        stage switch
        {
            Stage.Waiting => Delay,
            Stage.Running => Delay + NextMoment,
            _ => double.PositiveInfinity,
        };

    /// <summary>Lets happen what is due next.</summary>
    internal void RunDue()
    {
        if (IsOrphan)
        {
            stage = Stage.Over;
        }
        else if (stage == Stage.Waiting)
        {
            stage = Stage.Running;
            Begin();
            Act(Started);
        }
        else
        {
            RunMoment();
        }
    }

    /// <summary>Shows how things are at a time between two moments.</summary>
    internal void Show(double time)
    {
        if (stage != Stage.Running || IsOrphan)
            return;
        Display(Math.Max(0, time - Delay));
        Act(Updated);
    }

    /// <summary>Goes to any time without a word to anybody.</summary>
    internal void Put(double time)
    {
        if (time < Delay)
        {
            Reset();
            return;
        }
        if (IsOrphan)
            return;
        if (stage == Stage.Waiting)
            Begin();
        stage = time >= FullLength ? Stage.Over : Stage.Running;
        Jump(Math.Min(time, FullLength) - Delay);
    }

    /// <summary>Goes back to the values from which it began, and waits to begin anew.</summary>
    internal void Reset()
    {
        if (stage == Stage.Waiting)
            return;
        stage = Stage.Waiting;
        if (!IsOrphan)
            TakeBack();
    }

    /// <summary>The last moment. Whoever is called may still restart or kill it, and then the rest does not hear of an end.</summary>
    private protected void Finish(Action? own = null)
    {
        stage = Stage.Over;
        endings++;
        Act(own);
        if (IsOver && IsAlive)
            Act(Updated);
        if (IsOver && IsAlive)
            Act(Completed);
    }

    private protected void Act(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
        }
    }

    // ---- what each kind knows. Times count from the end of the delay.

    /// <summary>The next moment after the beginning.</summary>
    private protected abstract double NextMoment { get; }

    private protected abstract void RunMoment();

    private protected virtual void Begin() { }

    private protected virtual void Display(double time) { }

    private protected abstract void Jump(double time);

    private protected virtual void TakeBack() { }

    public override string ToString() => Target is null ? GetType().Name : $"{GetType().Name} of {Target}";
}
