namespace Modules.Corvex.Pipeline;

/// <summary>Runs tasks one after another over one context. A failed task does not end it, but those behind it can choose not to run.</summary>
public class Pipeline<T> : PipelineBase, IPipeline<T>
    where T : IPipelineContext
{
    private readonly Queue<IPipelineTask<T>> tasks;

    public Pipeline(T context, IEnumerable<IPipelineTask<T>> tasks)
        : this(context, new Queue<IPipelineTask<T>>(tasks)) { }

    /// <param name="tasks">Used as it is: what is added to it later runs too.</param>
    public Pipeline(T context, Queue<IPipelineTask<T>> tasks)
    {
        Context = context;
        this.tasks = tasks;
    }

    public T Context { get; }

    public override async Task<PipelineStatus> ExecuteAsync()
    {
        if (Status is not (PipelineStatus.None or PipelineStatus.WaitingToRun))
            throw new InvalidOperationException("The pipeline is already awaiting execution.");
        Status = PipelineStatus.Running;
        foreach (var task in tasks.ToArray())
            task.Prepare(this);
        while (tasks.TryDequeue(out var task))
            if (await PipelineUtilities.ExecuteTaskAsync(this, task, Context) == PipelineTaskStatus.Failed)
                HasFailedTasks = true;
        return Status =
            IsCancellationRequested ? PipelineStatus.Canceled
            : HasFailedTasks ? PipelineStatus.Failed
            : PipelineStatus.Succeeded;
    }
}
