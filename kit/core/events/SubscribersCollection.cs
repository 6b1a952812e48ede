using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Ioc;

/// <summary>The forms in which a subscriber can come: each becomes a descriptor, and equal descriptors are one subscription.</summary>
public abstract class SubscribersCollection : ISubscribersCollection
{
    public abstract int SubscribersCount { get; }

    [return: NotNullIfNotNull(nameof(subscriber))]
    public ISubscriptionToken? AddSubscriber<T>(IEventSubscriber<T>? subscriber)
        where T : IEvent => subscriber is null ? null : Add(new SimpleSubscriberDescriptor<T>(subscriber));

    [return: NotNullIfNotNull(nameof(subscriber))]
    public ISubscriptionToken? AddSubscriber<T>(Func<T, Task>? subscriber)
        where T : IEvent => subscriber is null ? null : Add(new DelegateSubscriberDescriptor<T>(subscriber));

    [return: NotNullIfNotNull(nameof(subscriber))]
    public ISubscriptionToken? AddSubscriber(object? subscriber) => subscriber is null ? null : Add(new ComplexSubscriberDescriptor(subscriber));

    public abstract bool RemoveSubscriber(ISubscriptionToken? token);

    public bool RemoveSubscriber<T>(IEventSubscriber<T>? subscriber)
        where T : IEvent => subscriber is not null && Remove(new SimpleSubscriberDescriptor<T>(subscriber));

    public bool RemoveSubscriber<T>(Func<T, Task>? subscriber)
        where T : IEvent => subscriber is not null && Remove(new DelegateSubscriberDescriptor<T>(subscriber));

    public bool RemoveSubscriber(object? subscriber) => subscriber is not null && Remove(new ComplexSubscriberDescriptor(subscriber));

    internal abstract ISubscriptionToken Add(ISubscriberDescriptor descriptor);

    internal abstract bool Remove(ISubscriberDescriptor descriptor);
}
