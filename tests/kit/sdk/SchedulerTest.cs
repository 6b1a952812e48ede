using Modules.General;

namespace Tests.Kit;

public sealed class SchedulerTest : EngineTest
{
    private readonly IScheduler scheduler;
    private int calls;

    public SchedulerTest() => scheduler = Scheduler.Instance;

    [Fact]
    public void A_delay_of_zero_means_the_next_tick_from_any_thread_and_while_time_stands_still()
    {
        Time.Scale = 0;
        var other = new Thread(() => scheduler.CallMethodWithDelay(this, Count, 0));
        other.Start();
        other.Join();
        Frame();
        Assert.Equal(1, calls);
        Frame();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Surplus_time_carries_over_one_call_a_tick()
    {
        scheduler.ScheduleMethod(this, Count, 0.1f);
        Frame(0.35);
        Assert.Equal(1, calls);
        Frames(4, 0);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void A_task_that_an_earlier_one_unscheduled_does_not_fire_in_the_same_tick()
    {
        SchedulerTask? later = null;
        scheduler.CallMethodWithDelay(this, () => scheduler.UnscheduleTask(later!), 0);
        later = scheduler.CallMethodWithDelay(this, Count, 0);
        Frame();
        Assert.Equal(0, calls);
    }

    [Fact]
    public void Scheduling_again_restarts_the_interval_and_pausing_stops_it()
    {
        scheduler.ScheduleMethod(this, Count, 1);
        Frame(0.6);
        scheduler.ScheduleMethod(this, Count, 0.5f);
        Frame(0.4);
        Assert.Equal(0, calls);
        scheduler.PauseAllMethodForTarget(this);
        Frame(5);
        scheduler.UnpauseAllMethodForTarget(this);
        Assert.Equal(0, calls);
        Frame(0.1);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_failing_call_does_not_keep_the_others_from_theirs()
    {
        scheduler.CallMethodWithDelay(this, () => throw new InvalidOperationException("broken"), 0);
        scheduler.CallMethodWithDelay(this, Count, 0);
        Frame();
        Assert.Equal(1, calls);
        Assert.Single(TakeErrors());
    }

    private void Count() => calls++;
}
