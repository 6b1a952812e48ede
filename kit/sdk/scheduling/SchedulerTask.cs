namespace Modules.General;

/// <summary>One scheduled call.</summary>
public sealed class SchedulerTask(object target, Action method, float interval, bool unscaled, bool autoRemove)
{
    public SchedulerTask(object target, Action method, float interval, bool unscaled)
        : this(target, method, interval, unscaled, autoRemove: false) { }

    /// <summary>Whom the call belongs to: tasks are found, paused and removed by it.</summary>
    public object Target { get; } = target;

    public Action Method { get; } = method;

    public float Interval { get; internal set; } = interval;

    public float Elapsed { get; internal set; }

    /// <summary>A one-shot: it leaves when it fires.</summary>
    public bool AutoRemove { get; } = autoRemove;

    public bool Paused { get; set; }

    public bool IsNeedUnscaledDeltaTime { get; } = unscaled;

    internal bool IsRemoved { get; set; }

    public float GetRemainingTime() => Math.Max(0, Math.Min(Interval - Elapsed, Interval));

    internal bool Matches(object target, Action? method) => ReferenceEquals(Target, target) && (method is null || Method == method);

    /// <summary>True when the call is due. Surplus time carries over to the next period.</summary>
    internal bool Advance(float seconds)
    {
        if (Target is null || Method is null || Paused)
            return false;
        Elapsed += seconds;
        if (Elapsed < Interval)
            return false;
        Elapsed -= Interval;
        return true;
    }
}
