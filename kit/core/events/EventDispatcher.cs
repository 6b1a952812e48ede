using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Ioc;

/// <summary>
/// The application's own event bus. Subscribe when a component is enabled, and give the token back when it is disabled:
/// <c>token = EventDispatcher.Subscribe&lt;PopupShown&gt;(evt => dim.Show());</c>
/// </summary>
public static class EventDispatcher
{
    private static readonly EventAggregator aggregator = new();

    static EventDispatcher() => Runtime.AlsoReset(aggregator.Clear);

    /// <summary>Each call is a subscription of its own, also with the same callback.</summary>
    [return: NotNullIfNotNull(nameof(callback))]
    public static ISubscriptionToken? Subscribe<T>(Action<T>? callback)
        where T : IEvent
    {
        if (callback is null)
            return null;
        return aggregator.AddSubscriber<T>(evt =>
        {
            callback(evt);
            return Task.CompletedTask;
        });
    }

    [return: NotNullIfNotNull(nameof(callback))]
    public static ISubscriptionToken? Subscribe<T>(Func<T, Task>? callback)
        where T : IEvent => aggregator.AddSubscriber(callback);

    public static void Unsubscribe(ISubscriptionToken? token) => aggregator.RemoveSubscriber(token);

    /// <summary>
    /// Calls whoever subscribed to <typeparamref name="T"/>, the type as written at the call. An error of a handler ends the delivery and comes out here.
    /// </summary>
    public static void Dispatch<T>(T? evt)
        where T : IEvent => aggregator.PublishEventAsync(evt);
}
