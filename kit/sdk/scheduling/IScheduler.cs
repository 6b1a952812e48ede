namespace Modules.General;

/// <summary>Timers on the main thread, on scaled or unscaled time.</summary>
public interface IScheduler
{
    /// <summary>Repeats a call. A call that is scheduled already starts its interval anew.</summary>
    void ScheduleMethod(object target, Action method, float interval, bool unscaled = false);

    /// <summary>Calls on every tick.</summary>
    void ScheduleMethod(object target, Action method);

    /// <summary>Calls once. From any thread; a delay of zero means the next tick of the main thread.</summary>
    SchedulerTask CallMethodWithDelay(object target, Action method, float delay, bool unscaled = false);

    void UnscheduleAllMethodForTarget(object target);

    void UnscheduleMethod(object target, Action method);

    void UnscheduleTask(SchedulerTask task);

    void PauseMethod(object target, Action method);

    void UnpauseMethod(object target, Action method);

    void PauseAllMethodForTarget(object target);

    void UnpauseAllMethodForTarget(object target);
}
