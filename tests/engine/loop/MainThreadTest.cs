namespace Tests.Loop;

public sealed class MainThreadTest : EngineTest
{
    private readonly List<string> story = [];

    [Fact]
    public void Awaited_work_comes_back_in_the_next_frame()
    {
        Finish(Work);
        Assert.Equal(["elsewhere", "back"], story);

        async Task Work()
        {
            await Task.Run(() => story.Add(MainThread.IsCurrent ? "here" : "elsewhere"));
            story.Add(MainThread.IsCurrent ? "back" : "lost");
        }
    }

    [Fact]
    public void Posted_work_runs_in_order_before_steps_and_one_fault_stops_nothing()
    {
        new SceneObject("teller").Add<StepTeller>().Story = story;
        MainThread.Post(() => story.Add("first"));
        MainThread.Post(() => throw new InvalidOperationException("broken"));
        MainThread.Post(() => MainThread.Post(() => story.Add("third")));
        MainThread.Post(() => story.Add("second"));
        Frame(0.02);
        Frame(0.001);
        Assert.Equal(["first", "second", "step", "third"], story);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void The_program_hears_of_focus_and_background_once_per_change_and_before_its_end()
    {
        Application.FocusChanged += focused => story.Add($"focus {focused}");
        Application.FocusChanged += _ => Application.ReportBackground(true);
        Application.BackgroundChanged += background => story.Add($"background {background}");
        Application.Quitting += () => story.Add("quitting");
        Application.ReportFocus(true);
        Application.ReportFocus(false);
        Assert.Empty(story);
        Frame();
        Application.End();
        Assert.Equal(["focus False", "background True", "quitting"], story);
    }

    [Fact]
    public void A_minimised_game_hears_of_it_in_one_more_frame_and_rests()
    {
        Application.BackgroundChanged += background => story.Add(background ? "rests" : "is back");
        foreach (bool isMinimized in (bool[])[false, true, true, true, false, false])
            if (Application.Runs(isMinimized))
            {
                story.Add("frame");
                Frame();
            }
        Assert.Equal(["frame", "frame", "rests", "frame", "is back", "frame"], story);
    }

    private sealed class StepTeller : Component
    {
        public List<string> Story { get; set; } = [];

        protected internal override void Step() => Story.Add("step");
    }
}
