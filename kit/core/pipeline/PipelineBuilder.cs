namespace Modules.Corvex.Pipeline;

/// <summary>Begins a pipeline: <c>PipelineBuilder.Create(level).AddTask(load).AddTask(show).BuildAndSubmit()</c>.</summary>
public static class PipelineBuilder
{
    public static PipelineBuilder<IPipelineContext> Create() => new(new NullPipelineContext());

    public static PipelineBuilder<T> Create<T>()
        where T : IPipelineContext, new() => new(new T());

    public static PipelineBuilder<T> Create<T>(T context)
        where T : IPipelineContext => new(context);
}

/// <summary>Shares its queue with the pipelines that it builds, so tasks can still be added to them.</summary>
public sealed class PipelineBuilder<T>(T context)
    where T : IPipelineContext
{
    private readonly Queue<IPipelineTask<T>> tasks = [];

    /// <summary>Who runs the pipeline; the executor of the whole process if nobody is set.</summary>
    public PipelineExecutor? Executor { get; private set; }

    public PipelineBuilder<T> SetExecutor(PipelineExecutor? executor)
    {
        Executor = executor;
        return this;
    }

    public PipelineBuilder<T> AddTask(IPipelineTask<T> task)
    {
        tasks.Enqueue(task);
        return this;
    }

    public Pipeline<T> Build() => new(context, tasks);

    public Pipeline<T> BuildAndSubmit()
    {
        var pipeline = Build();
        (Executor ?? PipelineExecutor.Instance).Add(pipeline);
        return pipeline;
    }
}
