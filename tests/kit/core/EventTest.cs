using Modules.Corvex.Ioc;

namespace Tests.Kit;

public sealed class EventTest : EngineTest
{
    private readonly EventAggregator bus = new();
    private readonly List<string> heard = [];

    private record Knock : IEvent;

    private sealed record LoudKnock : Knock;

    private sealed class Porter(List<string> heard) : IEventSubscriber<Knock>
    {
        public Task OnHandleEventAsync(Knock evt)
        {
            heard.Add(evt.GetType().Name);
            return Task.CompletedTask;
        }
    }

    private Func<Knock, Task> Hears(string name, Action? then = null) =>
        _ =>
        {
            heard.Add(name);
            then?.Invoke();
            return Task.CompletedTask;
        };

    [Fact]
    public void The_type_at_the_call_decides_who_hears()
    {
        EventDispatcher.Subscribe<Knock>(_ => heard.Add("callback"));
        EventDispatcher.Dispatch<Knock>(null);
        EventDispatcher.Dispatch(new LoudKnock());
        Assert.Empty(heard);
        EventDispatcher.Dispatch<Knock>(new LoudKnock());
        Assert.Equal(["callback"], heard);
    }

    [Fact]
    public void An_object_hears_what_its_interfaces_say()
    {
        var porter = new Porter(heard);
        bus.AddSubscriber<Knock>(porter);
        bus.PublishEventAsync(new LoudKnock());
        Assert.Empty(heard);
        bus.AddSubscriber((object)porter);
        bus.PublishEventAsync(new LoudKnock());
        Assert.Equal(["LoudKnock"], heard);
        Assert.True(bus.RemoveSubscriber((object)porter));
        Assert.True(bus.RemoveSubscriber<Knock>(porter));
        Assert.Equal(0, bus.SubscribersCount);
    }

    [Fact]
    public void The_dispatcher_keeps_equal_callbacks_apart_and_the_bus_does_not()
    {
        Action<Knock> callback = _ => heard.Add("knock");
        var first = EventDispatcher.Subscribe(callback);
        EventDispatcher.Subscribe(callback);
        EventDispatcher.Dispatch(new Knock());
        Assert.Equal(2, heard.Count);
        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Unsubscribe(first);
        EventDispatcher.Unsubscribe(null);
        EventDispatcher.Dispatch(new Knock());
        Assert.Equal(3, heard.Count);

        var function = Hears("once");
        var token = bus.AddSubscriber(function);
        bus.AddSubscriber(function);
        Assert.Equal(1, bus.SubscribersCount);
        Assert.True(bus.RemoveSubscriber(token));
        Assert.False(bus.RemoveSubscriber(function));
    }

    [Fact]
    public void Changes_during_a_delivery_count_from_the_next_one_on()
    {
        ISubscriptionToken? second = null;
        bus.AddSubscriber(Hears("first", () =>
        {
            bus.RemoveSubscriber(second);
            bus.AddSubscriber(Hears("new"));
        }));
        second = bus.AddSubscriber(Hears("second"));
        bus.PublishEventAsync(new Knock());
        Assert.Equal(["first", "second"], heard);
        heard.Clear();
        bus.PublishEventAsync(new Knock());
        Assert.Equal(["first", "new"], heard);
    }

    [Fact]
    public void Handlers_may_publish_and_an_error_ends_only_its_own_delivery()
    {
        void KnockLouder() => bus.PublishEventAsync(new LoudKnock());
        bus.AddSubscriber(Hears("outer", () => Assert.Throws<TimeoutException>(KnockLouder)));
        bus.AddSubscriber<LoudKnock>(_ => throw new TimeoutException());
        bus.AddSubscriber<LoudKnock>(_ => throw new InvalidOperationException("must not be reached"));
        bus.AddSubscriber(Hears("after"));
        bus.PublishEventAsync(new Knock());
        Assert.Equal(["outer", "after"], heard);
    }

    [Fact]
    public async Task The_publication_ends_with_its_last_handler()
    {
        var slow = new TaskCompletionSource();
        bus.AddSubscriber<Knock>(_ => slow.Task);
        bus.AddSubscriber(Hears("quick"));
        var all = bus.PublishEventAsync(new Knock());
        Assert.False(all.IsCompleted);
        slow.SetException(new TimeoutException());
        await Assert.ThrowsAsync<TimeoutException>(() => all);
        Assert.Contains("TimeoutException", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_scope_ends_its_own_subscriptions()
    {
        bus.AddSubscriber(Hears("outside"));
        var scope = bus.CreateScope();
        scope.AddSubscriber(Hears("inside"));
        var removed = scope.AddSubscriber(Hears("removed"));
        Assert.True(scope.RemoveSubscriber(removed));
        Assert.Equal(1, scope.SubscribersCount);
        scope.Dispose();
        bus.PublishEventAsync(new Knock());
        Assert.Equal(["outside"], heard);
        scope.AddSubscriber(Hears("again"));
        Assert.Equal(2, bus.SubscribersCount);
    }

    [Fact]
    public void Publishing_allocates_nothing()
    {
        int calls = 0;
        for (int i = 0; i < 10; i++)
            EventDispatcher.Subscribe<Knock>(_ => calls++);
        var knock = new Knock();
        EventDispatcher.Dispatch(knock);
        Assert.Equal(0, EngineTest.BytesInHundred(() => EventDispatcher.Dispatch(knock)));
        Assert.True(calls > 1000);
    }
}
