namespace Modules.Corvex.Ioc;

/// <inheritdoc cref="IEventAggregator"/>
public sealed class EventAggregator : SubscribersCollection, IEventAggregator
{
    /// <summary>In the order of subscription, which is the order of delivery. Also the lock: one publication runs at a time, with all its handlers.</summary>
    private readonly List<ISubscriberDescriptor> subscribers = [];

    /// <summary>
    /// Who hears the running publication. A handler that publishes puts its own receivers behind these, so no publication needs a list of its own.
    /// </summary>
    private readonly List<ISubscriberDescriptor> receivers = [];

    public override int SubscribersCount => subscribers.Count;

    public Task PublishEventAsync<T>(T? evt)
        where T : IEvent
    {
        if (evt is null)
            return Task.CompletedTask;
        lock (subscribers)
        {
            int first = receivers.Count;
            foreach (var subscriber in subscribers)
                if (subscriber.HandlesEvent<T>())
                    receivers.Add(subscriber);
            int end = receivers.Count;
            try
            {
                return Deliver(evt, first, end);
            }
            finally
            {
                receivers.RemoveRange(first, end - first);
            }
        }
    }

    public IEventAggregatorScope CreateScope() => new EventAggregatorScope(this);

    public override bool RemoveSubscriber(ISubscriptionToken? token) => token is ISubscriberDescriptor descriptor && Remove(descriptor);

    internal override ISubscriptionToken Add(ISubscriberDescriptor descriptor)
    {
        lock (subscribers)
            if (!subscribers.Contains(descriptor))
                subscribers.Add(descriptor);
        return descriptor;
    }

    internal override bool Remove(ISubscriberDescriptor descriptor)
    {
        lock (subscribers)
            return subscribers.Remove(descriptor);
    }

    internal void Clear()
    {
        lock (subscribers)
            subscribers.Clear();
    }

    private Task Deliver<T>(T evt, int first, int end)
        where T : IEvent
    {
        List<Task>? unfinished = null;
        for (int i = first; i < end; i++)
            if (Deliver(evt, receivers[i]) is { IsCompletedSuccessfully: false } task)
            {
                // Hardly anybody waits for a publication: without this a handler would fail in silence.
                task.ContinueWith(
                    static failed => Log.Exception(failed.Exception!.InnerException!),
                    TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously
                );
                (unfinished ??= []).Add(task);
            }
        return unfinished is null ? Task.CompletedTask : Task.WhenAll(unfinished);
    }

    private static Task? Deliver<T>(T evt, ISubscriberDescriptor subscriber)
        where T : IEvent =>
        subscriber switch
        {
            ISingleEventSubscriberDescriptor<T> single => single.PublishEventAsync(evt),
            IMultiEventsSubscriberDescriptor multi => multi.PublishEventAsync(evt),
            _ => null,
        };
}
