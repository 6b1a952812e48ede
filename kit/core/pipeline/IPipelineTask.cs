namespace Modules.Corvex.Pipeline;

public enum PipelineTaskStatus
{
    None = 0,
    Succeeded = 1,
    Failed = 2,
    Canceled = 3,
}

/// <summary>What may have happened before, so that a task still runs. While all is well every task does.</summary>
[Flags]
public enum PipelineTaskRunCase
{
    None = 0,
    OnSuccess = 1,
    OnFailure = 2,
    OnCancel = 4,
    Always = OnSuccess | OnFailure | OnCancel,
}

/// <summary>One piece of a pipeline's work.</summary>
public interface IPipelineTask<in TPipeline, in TContext>
    where TPipeline : IPipeline
    where TContext : IPipelineContext
{
    PipelineTaskRunCase RunCase { get; }

    PipelineTaskStatus Status { get; }

    /// <summary>Called for all tasks before the first one runs.</summary>
    void Prepare(TPipeline pipeline);

    Task<PipelineTaskStatus> ExecuteAsync(TPipeline pipeline, TContext context);
}

public interface IPipelineTask<in TContext> : IPipelineTask<IPipeline, TContext>
    where TContext : IPipelineContext;
