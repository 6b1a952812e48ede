using Kvor.Services;

namespace Tests.Game;

public sealed class TimeTest : EngineTest
{
    [Fact]
    public void Moments_are_whole_seconds_since_1970()
    {
        Assert.Equal(1, DateTimeExtension.EpochTime.AddSeconds(1.9).ToUnixTimestamp());
        Assert.Equal(86400, new DateTime(1970, 1, 2).ToUnixTimestamp());
        Assert.Equal(DateTimeKind.Utc, DateTimeExtension.FromUnixTimestamp(0).Kind);
    }

    [Fact]
    public void Slow_motion_slows_itself_and_comes_back()
    {
        var slow = new SlowMotionHelper(ServicesHub.Instance.TimeService);
        slow.Run();
        Frames(40, 0.02);
        Assert.Equal((0.3f, 0.006f), (Time.Scale, Time.StepLength));
        Frames(150, 0.02);
        Assert.Equal((1, 0.02f), (Time.Scale, Time.StepLength));

        slow.Run();
        Frames(20, 0.02);
        slow.Clear();
        Frame();
        Assert.Equal((1, 0.02f), (Time.Scale, Time.StepLength));
    }
}
