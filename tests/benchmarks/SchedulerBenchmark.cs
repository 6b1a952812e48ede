using Modules.General;

namespace Benchmarks;

/// <summary>What scheduled calls cost when all are due at once.</summary>
internal static class SchedulerBenchmark
{
    public static void Run()
    {
        int calls = 0;
        var owner = new object();
        for (int i = 0; i < 1000; i++)
        {
            int number = i;
            Scheduler.Instance.ScheduleMethod(owner, () => calls += number & 1);
        }
        Measure.Print("1,000 scheduled calls in one frame", Measure.Nanoseconds(static () => FrameLoop.Run(1 / 60.0), 2000) / 1e6, 0.1, "ms");
        Measure.Print("their memory", Measure.Bytes(static () => FrameLoop.Run(1 / 60.0)), 0, "bytes per frame");
        Runtime.Reset();
    }
}
