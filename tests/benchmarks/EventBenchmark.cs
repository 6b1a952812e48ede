using Modules.Corvex.Ioc;

namespace Benchmarks;

/// <summary>Events are published while the game runs, so they must cost no memory.</summary>
internal static class EventBenchmark
{
    private sealed record Opened : IEvent;

    private sealed record Closed : IEvent;

    public static void Run()
    {
        int heard = 0;
        var bus = new EventAggregator();
        for (int i = 0; i < 10; i++)
        {
            int number = i;
            bus.AddSubscriber<Opened>(_ =>
            {
                heard += number;
                return Task.CompletedTask;
            });
            bus.AddSubscriber<Closed>(_ => Task.CompletedTask);
        }
        var opened = new Opened();
        void Publish() => bus.PublishEventAsync(opened);
        Measure.Print("an event for 10 of 20 subscribers", Measure.Nanoseconds(Publish, 300_000), 1000, "ns");
        Measure.Print("memory for it", Measure.Bytes(Publish), 0, "bytes");
    }
}
