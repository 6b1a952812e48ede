namespace Modules.Builder;

/// <summary>One thing in the story of something new.</summary>
public abstract class BuilderSequenceStepBase
{
    public event Action<BuilderSequenceStepBase>? Completed;

    protected static BuilderEvents Events => BuilderService.Service!.Events;

    /// <summary>May complete before it returns.</summary>
    public abstract void Run();

    /// <summary>Nothing that it waits for happens any more. Comes for every step, also for one that never ran.</summary>
    public virtual void Dispose() { }

    protected void FireCompletedEvent() => Completed.Raise(this);
}
