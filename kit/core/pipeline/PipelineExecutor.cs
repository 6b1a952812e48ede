namespace Modules.Corvex.Pipeline;

/// <summary>Runs whole pipelines one after another, in the order they came, on the thread of the first one.</summary>
public sealed class PipelineExecutor : IPipelineExecutor<PipelineBase>
{
    private static PipelineExecutor? instance;

    private readonly Queue<PipelineBase> pipelines = [];

    static PipelineExecutor() => Runtime.AlsoReset(static () => instance = null);

    public static PipelineExecutor Instance => instance ??= new PipelineExecutor();

    public bool IsRunning { get; private set; }

    public void Add(PipelineBase pipeline)
    {
        if (!pipeline.TrySetWaitingToRun())
            throw new InvalidOperationException("The pipeline is already added to another pipeline executor");
        pipelines.Enqueue(pipeline);
        Execute();
    }

    public void Execute()
    {
        if (IsRunning || pipelines.Count == 0)
            return;
        Log.Info("Executor: Started.");
        IsRunning = true;
        _ = RunAsync();
    }

    private async Task RunAsync()
    {
        // Each begins in a call of its own, also when the one before had nothing to wait for: so those that are added together run in one go.
        while (pipelines.TryDequeue(out var pipeline))
            await RunAsync(pipeline).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
        Log.Info("Executor: Finished.");
        IsRunning = false;
    }

    private static async Task RunAsync(PipelineBase pipeline)
    {
        try
        {
            await pipeline.ExecuteAsync();
        }
        catch (Exception error)
        {
            // The next pipeline starts all the same.
            Log.Exception(error, pipeline);
        }
    }
}
