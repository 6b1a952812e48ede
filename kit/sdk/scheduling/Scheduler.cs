namespace Modules.General;

/// <summary>
/// Ticks once a frame. What callbacks add or remove takes effect at the next tick; only removal of a task that is not yet due holds at once.
/// </summary>
[InitQueueService(-250, typeof(IScheduler))]
public sealed class Scheduler : Component, IScheduler
{
    private static IScheduler? instance;

    static Scheduler() => Runtime.AlsoReset(static () => instance = null);

    private readonly List<SchedulerTask> schedulers = [];
    private readonly List<SchedulerTask> addList = [];
    private readonly Lock addGate = new();

    /// <summary>The scheduler of the registry, or one of its own when there is none. The first answer holds for the whole run.</summary>
    public static IScheduler Instance
    {
        get
        {
            if (instance.Exists())
                return instance;
            instance = Services.GetService<IScheduler>();
            if (instance.Exists())
                return instance;
            var owner = new SceneObject(nameof(Scheduler));
            owner.SurviveSceneChanges();
            return instance = owner.Add<Scheduler>();
        }
    }

    public static IScheduler? InstanceIfExist => instance.OrNone();

    public void ScheduleMethod(object target, Action method) => ScheduleMethod(target, method, 0);

    public void ScheduleMethod(object target, Action method, float interval, bool unscaled = false)
    {
        bool isScheduled = false;
        ForEach(
            target,
            method,
            task =>
            {
                CustomDebug.Log($"Scheduler: update interval for method {method.Method.Name} from: {task.Interval} to: {interval}");
                task.Elapsed = 0;
                task.Interval = interval;
                isScheduled = true;
            }
        );
        if (!isScheduled)
            Add(new SchedulerTask(target, method, interval, unscaled));
    }

    public SchedulerTask CallMethodWithDelay(object target, Action method, float delay, bool unscaled = false)
    {
        var task = new SchedulerTask(target, method, delay, unscaled, autoRemove: true);
        Add(task);
        return task;
    }

    public void UnscheduleAllMethodForTarget(object target) => ForEach(target, null, static task => task.IsRemoved = true);

    public void UnscheduleMethod(object target, Action method) => ForEach(target, method, static task => task.IsRemoved = true);

    public void UnscheduleTask(SchedulerTask task) => task.IsRemoved = true;

    public void PauseMethod(object target, Action method) => ForEach(target, method, static task => task.Paused = true);

    public void UnpauseMethod(object target, Action method) => ForEach(target, method, static task => task.Paused = false);

    public void PauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = true);

    public void UnpauseAllMethodForTarget(object target) => ForEach(target, null, static task => task.Paused = false);

    /// <summary>The start-up queue makes its scheduler before any service starts: whoever needs one early gets the same.</summary>
    protected override void Created() => instance = instance.OrNone() ?? this;

    protected override void Update()
    {
        lock (addGate)
        {
            schedulers.AddRange(addList);
            addList.Clear();
        }
        schedulers.RemoveAll(static task => task.IsRemoved);
        var (scaled, unscaled) = (Time.Frame, Time.UnscaledFrame);
        foreach (var task in schedulers)
        {
            if (task.IsRemoved || !task.Advance(task.IsNeedUnscaledDeltaTime ? unscaled : scaled))
                continue;
            task.IsRemoved = task.AutoRemove;
            try
            {
                task.Method();
            }
            catch (Exception fault)
            {
                Engine.Log.Exception(fault, task.Target);
            }
        }
    }

    private void Add(SchedulerTask task)
    {
        lock (addGate)
            addList.Add(task);
    }

    private void ForEach(object target, Action? method, Action<SchedulerTask> change)
    {
        foreach (var task in schedulers)
            if (!task.IsRemoved && task.Matches(target, method))
                change(task);
        lock (addGate)
            foreach (var task in addList)
                if (!task.IsRemoved && task.Matches(target, method))
                    change(task);
    }
}
