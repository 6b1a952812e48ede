namespace Tests.Loop;

public sealed class RoutineTest : EngineTest
{
    private readonly List<string> story = [];
    private readonly Worker worker = new SceneObject("worker").Add<Worker>();

    [Fact]
    public void The_first_part_runs_at_once_and_then_one_in_each_frame()
    {
        worker.Run(Work());
        Assert.Equal(["begin"], story);
        Frame(0.1);
        Assert.Equal(["begin", "next frame"], story);
        Time.Scale = 0.5f;
        Frames(3, 0.1);
        Assert.Equal(["begin", "next frame"], story);
        Frames(5, 0.1);
        Assert.Equal(["begin", "next frame", "waited"], story);

        IEnumerator<Wait> Work()
        {
            story.Add("begin");
            yield return Wait.Frame;
            story.Add("next frame");
            yield return Wait.Seconds(0.2f);
            story.Add("waited");
        }
    }

    [Theory]
    [InlineData("disabled")]
    [InlineData("deactivated")]
    [InlineData("destroyed")]
    [InlineData("stopped")]
    [InlineData("stopped by hand")]
    public void It_ends_with_its_component(string how)
    {
        var routine = worker.Run(Tick());
        Frame();
        switch (how)
        {
            case "disabled":
                worker.IsEnabled = false;
                worker.IsEnabled = true;
                break;
            case "deactivated":
                worker.Owner.IsActive = false;
                worker.Owner.IsActive = true;
                break;
            case "destroyed":
                worker.DestroyNow();
                break;
            case "stopped":
                worker.StopRoutines();
                break;
            default:
                routine.Stop();
                break;
        }
        story.Clear();
        Frames(3);
        Assert.Empty(story);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void A_component_may_start_one_when_it_is_created_and_a_fault_ends_only_it()
    {
        Worker.AtBirth = it =>
        {
            it.Run(Tick());
            it.Run(Fail());
        };
        new SceneObject("early").Add<Worker>();
        Frame();
        Assert.Equal(["tick", "tick"], story);
        Assert.Single(TakeErrors());

        static IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("broken");
        }
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            story.Add("tick");
            yield return Wait.Frame;
        }
    }

    protected override void CleanUp() => Worker.AtBirth = null;

    private sealed class Worker : Component
    {
        public static Action<Worker>? AtBirth { get; set; }

        protected internal override void Created() => AtBirth?.Invoke(this);
    }
}
