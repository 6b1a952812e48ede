using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Ioc;

/// <summary>Who hears the events. Subscribing the same object or function twice for one kind of event is one subscription.</summary>
public interface ISubscribersCollection
{
    int SubscribersCount { get; }

    [return: NotNullIfNotNull(nameof(subscriber))]
    ISubscriptionToken? AddSubscriber<T>(IEventSubscriber<T>? subscriber)
        where T : IEvent;

    [return: NotNullIfNotNull(nameof(subscriber))]
    ISubscriptionToken? AddSubscriber<T>(Func<T, Task>? subscriber)
        where T : IEvent;

    /// <summary>Subscribes an object for every kind of event that it is an <see cref="IEventSubscriber{T}"/> of.</summary>
    [return: NotNullIfNotNull(nameof(subscriber))]
    ISubscriptionToken? AddSubscriber(object? subscriber);

    bool RemoveSubscriber(ISubscriptionToken? token);

    bool RemoveSubscriber<T>(IEventSubscriber<T>? subscriber)
        where T : IEvent;

    bool RemoveSubscriber<T>(Func<T, Task>? subscriber)
        where T : IEvent;

    bool RemoveSubscriber(object? subscriber);
}

/// <summary>Brings events to their subscribers, which the publisher need not know.</summary>
public interface IEventAggregator : ISubscribersCollection
{
    /// <summary>
    /// Calls the subscribers of <typeparamref name="T"/>, one after another, on this thread. The task ends when all of them are done.
    /// </summary>
    Task PublishEventAsync<T>(T? evt)
        where T : IEvent;

    /// <summary>Subscriptions that end together.</summary>
    IEventAggregatorScope CreateScope();
}

public interface IEventAggregatorScope : ISubscribersCollection, IDisposable;
