namespace Tests.Loop;

public sealed class ClockTest : EngineTest
{
    private readonly StepCounter counter = new SceneObject("counter").Add<StepCounter>();

    [Theory]
    [InlineData(1 / 60.0, 600, 1, 500)]
    [InlineData(1 / 144.0, 1440, 1, 500)]
    [InlineData(1 / 7.0, 70, 1, 500)]
    [InlineData(0.02, 500, 1, 500)]
    [InlineData(1 / 60.0, 600, 0.3f, 150)]
    [InlineData(1 / 60.0, 600, 0, 0)]
    public void Steps_keep_their_pace_at_every_frame_rate(double frame, int frames, float scale, int steps)
    {
        Time.Scale = scale;
        Frames(frames, frame);
        Assert.Equal(steps, counter.Steps);
        Assert.Equal(frames, counter.Updates);
        Assert.Equal(10 * scale, Time.Now, 1e-3f);
        Assert.Equal(10, Time.UnscaledNow, 1e-6);
    }

    [Fact]
    public void A_step_sees_its_own_time()
    {
        Frame(0.05);
        Assert.Equal([(0.02f, 0.02f), (0.02f, 0.04f)], counter.Times);
        Assert.Equal((0.05f, 0.05f), (Time.Frame, Time.Now));
    }

    [Fact]
    public void A_very_long_frame_is_not_made_up_for()
    {
        Frame(60);
        Assert.Equal(25, counter.Steps);
        Frame(0.02);
        Assert.Equal(26, counter.Steps);
        Assert.Throws<ArgumentOutOfRangeException>(() => Time.Scale = -1);
    }

    /// <summary>What uncovers a new screen begins when that has been drawn, and a computer that slept has hardly slept.</summary>
    [Fact]
    public void The_time_in_which_something_large_is_made_does_not_count()
    {
        FrameLoop.BeginAnew();
        Assert.All(Enumerable.Range(0, 5), static _ => Assert.Equal(1 / 30.0, FrameLoop.Count(0.4)));
        Assert.Equal((0.4, 0.5), (FrameLoop.Count(0.4), FrameLoop.Count(3600)));
    }

    private sealed class StepCounter : Component
    {
        public int Steps { get; private set; }
        public int Updates { get; private set; }
        public List<(float Frame, float Now)> Times { get; } = [];

        protected internal override void Step()
        {
            Steps++;
            Times.Add((Time.Frame, Time.Now));
        }

        protected internal override void Update() => Updates++;
    }
}
