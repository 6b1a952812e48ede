namespace Engine;

/// <summary>How long a routine rests: <c>yield return Wait.Seconds(2);</c></summary>
public readonly record struct Wait(float ScaledSeconds)
{
    public static readonly Wait Frame = default;

    public static Wait Seconds(float scaled) => new(scaled);
}

/// <summary>Work spread over frames, owned by a component: it ends when the component is disabled or destroyed.</summary>
public sealed class Routine
{
    /// <summary>Rounding must not make it wait a frame longer.</summary>
    private const double Hair = 1e-6;

    private readonly Component owner;
    private readonly IEnumerator<Wait> parts;
    private double due;
    private int lastFrame;

    internal Routine(Component owner, IEnumerator<Wait> parts) => (this.owner, this.parts) = (owner, parts);

    public bool IsRunning { get; private set; } = true;

    public void Stop() => IsRunning = false;

    internal bool BelongsTo(Component component) => owner == component;

    internal void Continue()
    {
        if (!owner.CanRun)
            IsRunning = false;
        if (!IsRunning || lastFrame == Time.FrameCount || Time.PreciseNow < due - Hair)
            return;
        Advance();
    }

    /// <summary>Runs one part. The first runs inside the call that starts the routine.</summary>
    internal void Advance()
    {
        lastFrame = Time.FrameCount;
        try
        {
            if (!parts.MoveNext())
            {
                IsRunning = false;
                return;
            }
        }
        catch (Exception fault)
        {
            Log.Exception(fault, owner);
            IsRunning = false;
            return;
        }
        due = Time.PreciseNow + parts.Current.ScaledSeconds;
    }
}

/// <summary>Starts and continues routines.</summary>
public static class Routines
{
    private static readonly List<Routine> running = [];

    /// <summary>Runs the first part now and one part in each later frame, when its wait is over.</summary>
    public static Routine Run(this Component owner, IEnumerator<Wait> parts)
    {
        var routine = new Routine(owner, parts);
        if (!owner.CanRun)
        {
            Log.Warning("A routine was started on a component that is not running, and ends at once.", owner);
            routine.Stop();
            return routine;
        }
        running.Add(routine);
        routine.Advance();
        return routine;
    }

    public static void StopRoutines(this Component owner)
    {
        foreach (var routine in running)
            if (routine.BelongsTo(owner))
                routine.Stop();
    }

    internal static void Run()
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
            running[i].Continue();
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    internal static void Reset() => running.Clear();
}
