namespace Modules.Corvex.Pipeline;

/// <summary>The state of a pipeline, whatever it runs.</summary>
public abstract class PipelineBase : IExecutablePipeline
{
    private readonly List<Exception> exceptions = [];

    public virtual PipelineStatus Status { get; protected set; }

    public virtual bool IsCompleted => Status is PipelineStatus.Succeeded or PipelineStatus.Failed or PipelineStatus.Canceled;

    public virtual bool IsCancellationRequested { get; private set; }

    public virtual bool HasFailedTasks { get; protected set; }

    /// <summary>All that was registered until now, in order.</summary>
    public AggregateException Exceptions => new(exceptions);

    public virtual void RegisterException(Exception error) => exceptions.Add(error);

    public virtual void Cancel() => IsCancellationRequested = true;

    public abstract Task<PipelineStatus> ExecuteAsync();

    /// <summary>Claims the pipeline for an executor: only one can have it.</summary>
    public bool TrySetWaitingToRun()
    {
        if (Status != PipelineStatus.None)
            return false;
        Status = PipelineStatus.WaitingToRun;
        return true;
    }
}
