using Modules.General;

namespace Modules.Analytics;

// The members stand in the preferences as they are written here.

/// <summary>What somebody told the statistics before they were up.</summary>
/// <param name="type">The full name of the back end that it is for; nothing means all of them.</param>
internal abstract record CachedCall(string? type)
{
    public void Deliver(IAnalyticsProcessor processor)
    {
        if (type is null)
            DeliverToAll(processor);
        // A stored name is only compared: it must not decide which class is loaded.
        else if (Services.AnalyticsManagerSettings?.Services.FirstOrDefault(service => service.GetType().FullName == type) is { } service)
            DeliverTo(processor, service.GetType());
        else
            CustomDebug.LogWarning($"Something that waited for the statistics is dropped: there is no back end {type}.");
    }

    protected abstract void DeliverToAll(IAnalyticsProcessor processor);

    protected abstract void DeliverTo(IAnalyticsProcessor processor, Type backEnd);
}

internal sealed record CachedEvent(string? type, string eventName, IReadOnlyDictionary<string, string>? parameters) : CachedCall(type)
{
    protected override void DeliverToAll(IAnalyticsProcessor processor) => processor.SendEvent(eventName, parameters);

    protected override void DeliverTo(IAnalyticsProcessor processor, Type backEnd) => processor.SendEvent(backEnd, eventName, parameters);
}

internal sealed record CachedUserProperty(string? type, string name, string value) : CachedCall(type)
{
    protected override void DeliverToAll(IAnalyticsProcessor processor) => processor.SetUserProperty(name, value);

    protected override void DeliverTo(IAnalyticsProcessor processor, Type backEnd) => processor.SetUserProperty(backEnd, name, value);
}
