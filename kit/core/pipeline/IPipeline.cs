namespace Modules.Corvex.Pipeline;

public enum PipelineStatus
{
    None = 0,
    WaitingToRun = 1,
    Running = 2,
    Succeeded = 3,
    Failed = 4,
    Canceled = 5,
}

/// <summary>What all tasks of a pipeline work on.</summary>
public interface IPipelineContext;

/// <summary>For tasks that share nothing.</summary>
public sealed class NullPipelineContext : IPipelineContext;

/// <summary>A pipeline as its tasks see it.</summary>
public interface IPipeline
{
    PipelineStatus Status { get; }

    bool IsCompleted { get; }

    bool IsCancellationRequested { get; }

    bool HasFailedTasks { get; }

    void RegisterException(Exception error);

    /// <summary>Lets the running task end; later ones run only if they want to after a cancellation.</summary>
    void Cancel();
}

public interface IPipeline<out T> : IPipeline
    where T : IPipelineContext
{
    T Context { get; }
}

public interface IExecutablePipeline : IPipeline
{
    Task<PipelineStatus> ExecuteAsync();
}

public interface IPipelineExecutor<in T>
{
    bool IsRunning { get; }

    void Add(T pipeline);
}
