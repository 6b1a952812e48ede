using Modules.Corvex.Pipeline;

namespace Tests.Kit;

public sealed class PipelineTest : EngineTest
{
    private readonly List<string> ran = [];
    private readonly List<string> prepared = [];

    private sealed class Step(PipelineTest test, string name, PipelineTaskRunCase runCase, Func<IPipeline, Task<PipelineTaskStatus>> work)
        : IPipelineTask<IPipelineContext>
    {
        public PipelineTaskRunCase RunCase => runCase;
        public PipelineTaskStatus Status => PipelineTaskStatus.None;

        public void Prepare(IPipeline pipeline) => test.prepared.Add(name);

        public Task<PipelineTaskStatus> ExecuteAsync(IPipeline pipeline, IPipelineContext context)
        {
            test.ran.Add(name);
            return work(pipeline);
        }
    }

    private Step Do(string name, PipelineTaskRunCase runCase = PipelineTaskRunCase.None, PipelineTaskStatus result = PipelineTaskStatus.Succeeded) =>
        new(this, name, runCase, _ => Task.FromResult(result));

    private Step Break(string name) => new(this, name, PipelineTaskRunCase.None, _ => throw new TimeoutException());

    [Fact]
    public async Task After_a_failure_only_the_willing_run()
    {
        var pipeline = PipelineBuilder
            .Create()
            .AddTask(Do("first"))
            .AddTask(Break("broken"))
            .AddTask(Do("skipped", PipelineTaskRunCase.OnSuccess))
            .AddTask(Do("cleans up", PipelineTaskRunCase.OnFailure))
            .AddTask(Do("always", PipelineTaskRunCase.Always))
            .Build();
        Assert.Equal(PipelineStatus.Failed, await pipeline.ExecuteAsync());
        Assert.Equal(["first", "broken", "cleans up", "always"], ran);
        Assert.Equal(5, prepared.Count);
        Assert.IsType<TimeoutException>(Assert.Single(pipeline.Exceptions.InnerExceptions));
        Assert.Single(TakeErrors());
        await Assert.ThrowsAsync<InvalidOperationException>(pipeline.ExecuteAsync);
    }

    [Fact]
    public async Task A_cancelled_pipeline_runs_only_what_wants_it()
    {
        var builder = PipelineBuilder.Create().AddTask(Do("skipped", PipelineTaskRunCase.OnFailure)).AddTask(Do("last", PipelineTaskRunCase.OnCancel));
        var pipeline = builder.Build();
        pipeline.Cancel();
        builder.AddTask(Do("added later", PipelineTaskRunCase.Always));
        Assert.Equal(PipelineStatus.Canceled, await pipeline.ExecuteAsync());
        Assert.Equal(["last", "added later"], ran);
        // One task that calls itself cancelled changes nothing.
        Assert.Equal(PipelineStatus.Succeeded, await builder.AddTask(Do("gave up", result: PipelineTaskStatus.Canceled)).Build().ExecuteAsync());
    }

    [Fact]
    public void Submitted_pipelines_take_turns()
    {
        List<string> lines = [];
        Log.Written += line => lines.Add(line.Text);
        var wait = new TaskCompletionSource<PipelineTaskStatus>();
        var executor = new PipelineExecutor();
        var quick = InGame(() => PipelineBuilder.Create().SetExecutor(executor).AddTask(Do("quick")).BuildAndSubmit());
        var slow = InGame(() => PipelineBuilder.Create().SetExecutor(executor).AddTask(new Step(this, "slow", default, _ => wait.Task)).BuildAndSubmit());
        var last = InGame(() => PipelineBuilder.Create().SetExecutor(executor).AddTask(Do("last")).BuildAndSubmit());
        Assert.Equal(PipelineStatus.Succeeded, quick.Status);
        Assert.Throws<InvalidOperationException>(() => executor.Add(last));

        Frames(3);
        Assert.Equal(["quick", "slow"], ran);
        Assert.Equal(PipelineStatus.WaitingToRun, last.Status);
        wait.SetResult(PipelineTaskStatus.Succeeded);
        Frames(5);
        Assert.Equal((PipelineStatus.Succeeded, PipelineStatus.Succeeded), (slow.Status, last.Status));
        Assert.False(executor.IsRunning);
        Assert.Equal(["Executor: Started.", "Executor: Finished."], lines);
    }
}
