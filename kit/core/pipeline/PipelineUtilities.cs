namespace Modules.Corvex.Pipeline;

public static class PipelineUtilities
{
    /// <summary>Runs a task unless its run case forbids it: then it answers None. An error counts as a failed task.</summary>
    public static async Task<PipelineTaskStatus> ExecuteTaskAsync<TPipeline, TContext>(
        TPipeline pipeline,
        IPipelineTask<TPipeline, TContext> task,
        TContext context
    )
        where TPipeline : IPipeline
        where TContext : IPipelineContext
    {
        if (pipeline.HasFailedTasks && !task.RunCase.HasFlag(PipelineTaskRunCase.OnFailure))
            return PipelineTaskStatus.None;
        if (pipeline.IsCancellationRequested && !task.RunCase.HasFlag(PipelineTaskRunCase.OnCancel))
            return PipelineTaskStatus.None;
        try
        {
            return await task.ExecuteAsync(pipeline, context);
        }
        catch (Exception error)
        {
            Log.Exception(error, task);
            pipeline.RegisterException(error);
            return PipelineTaskStatus.Failed;
        }
    }
}
