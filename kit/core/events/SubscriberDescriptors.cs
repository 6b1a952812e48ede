namespace Modules.Corvex.Ioc;

/// <summary>One subscription. Equal descriptors are the same subscription.</summary>
internal interface ISubscriberDescriptor : ISubscriptionToken
{
    bool HandlesEvent<T>()
        where T : IEvent;
}

internal interface ISingleEventSubscriberDescriptor<T> : ISubscriberDescriptor
    where T : IEvent
{
    Task? PublishEventAsync(T evt);
}

internal interface IMultiEventsSubscriberDescriptor : ISubscriberDescriptor
{
    Task? PublishEventAsync<T>(T evt)
        where T : IEvent;
}

internal sealed class SimpleSubscriberDescriptor<TEvent>(IEventSubscriber<TEvent> subscriber) : ISingleEventSubscriberDescriptor<TEvent>
    where TEvent : IEvent
{
    private readonly IEventSubscriber<TEvent> subscriber = subscriber;

    public override bool Equals(object? obj) => obj is SimpleSubscriberDescriptor<TEvent> other && Equals(subscriber, other.subscriber);

    public override int GetHashCode() => unchecked(17 * 31 * 31 + 31 * subscriber.GetHashCode() + typeof(TEvent).GetHashCode());

    public Task? PublishEventAsync(TEvent evt) => subscriber.OnHandleEventAsync(evt);

    public bool HandlesEvent<T>()
        where T : IEvent => typeof(T) == typeof(TEvent);
}

internal sealed class DelegateSubscriberDescriptor<TEvent>(Func<TEvent, Task> subscriber) : ISingleEventSubscriberDescriptor<TEvent>
    where TEvent : IEvent
{
    private readonly Func<TEvent, Task> subscriber = subscriber;

    public override bool Equals(object? obj) => obj is DelegateSubscriberDescriptor<TEvent> other && subscriber == other.subscriber;

    public override int GetHashCode() => subscriber.GetHashCode();

    public Task? PublishEventAsync(TEvent evt) => subscriber(evt);

    public bool HandlesEvent<T>()
        where T : IEvent => typeof(T) == typeof(TEvent);
}

/// <summary>Any object: it hears what its interfaces say.</summary>
internal sealed class ComplexSubscriberDescriptor(object subscriber) : IMultiEventsSubscriberDescriptor
{
    private readonly object subscriber = subscriber;

    public override bool Equals(object? obj) => obj is ComplexSubscriberDescriptor other && Equals(subscriber, other.subscriber);

    public override int GetHashCode() => subscriber.GetHashCode();

    public Task? PublishEventAsync<T>(T evt)
        where T : IEvent
    {
        if (subscriber is IEventSubscriber<T> willing)
            return willing.OnHandleEventAsync(evt);
        Log.Warning(
            $"Failed to pass an event of type '{typeof(T)}' to subscriber of type '{subscriber.GetType()}' "
                + "because the subscriber doesn't inherit interface IEventSubscriber"
        );
        return null;
    }

    public bool HandlesEvent<T>()
        where T : IEvent => subscriber is IEventSubscriber<T>;
}
