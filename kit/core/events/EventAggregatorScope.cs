namespace Modules.Corvex.Ioc;

/// <summary>Remembers the subscriptions made through it, to end them together. It can be used again afterwards.</summary>
internal sealed class EventAggregatorScope(EventAggregator eventAggregator) : SubscribersCollection, IEventAggregatorScope
{
    private readonly HashSet<ISubscriptionToken> tokens = [];

    public override int SubscribersCount => tokens.Count;

    public override bool RemoveSubscriber(ISubscriptionToken? token)
    {
        bool removed = eventAggregator.RemoveSubscriber(token);
        if (token is not null)
            Forget(token);
        return removed;
    }

    public void Dispose()
    {
        // The aggregator's lock is never taken inside this one: a handler that subscribes through the scope takes them the other way round.
        ISubscriptionToken[] ended;
        lock (tokens)
        {
            ended = [.. tokens];
            tokens.Clear();
        }
        foreach (var token in ended)
            eventAggregator.RemoveSubscriber(token);
    }

    internal override ISubscriptionToken Add(ISubscriberDescriptor descriptor)
    {
        var token = eventAggregator.Add(descriptor);
        lock (tokens)
            tokens.Add(token);
        return token;
    }

    internal override bool Remove(ISubscriberDescriptor descriptor)
    {
        bool removed = eventAggregator.Remove(descriptor);
        if (removed)
            Forget(descriptor);
        return removed;
    }

    private void Forget(ISubscriptionToken token)
    {
        lock (tokens)
            tokens.Remove(token);
    }
}
