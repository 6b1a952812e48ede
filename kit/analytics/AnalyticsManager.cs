using Modules.General;

namespace Modules.Analytics;

/// <inheritdoc cref="IAnalyticsManager"/>
[InitQueueService(-999, typeof(IAnalyticsManager))]
public sealed class AnalyticsManager : IAnalyticsManager
{
    private readonly UnsentCalls<CachedEvent> cachedEvents = new("analytics_event_cache");
    private readonly UnsentCalls<CachedUserProperty> cachedUserProperties = new("analytics_property_cache");

    public static IAnalyticsManager? Instance => Services.AnalyticsManager;

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (cachedEvents.Replay() is { } processor)
            processor.SendEvent(eventName, parameters);
        else
            cachedEvents.Add(new CachedEvent(null, eventName, parameters));
    }

    public void SendEvent(Type type, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (cachedEvents.Replay() is { } processor)
            processor.SendEvent(type, eventName, parameters);
        else
            cachedEvents.Add(new CachedEvent(type.FullName, eventName, parameters));
    }

    public void SendEvent(IReadOnlyList<Type>? types, string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        foreach (var type in types ?? [])
            SendEvent(type, eventName, parameters);
    }

    public void SetUserProperty(string name, string value)
    {
        if (cachedUserProperties.Replay() is { } processor)
            processor.SetUserProperty(name, value);
        else
            cachedUserProperties.Add(new CachedUserProperty(null, name, value));
    }

    public void SetUserProperty(Type type, string name, string value)
    {
        if (cachedUserProperties.Replay() is { } processor)
            processor.SetUserProperty(type, name, value);
        else
            cachedUserProperties.Add(new CachedUserProperty(type.FullName, name, value));
    }

    public void SetUserProperty(IReadOnlyList<Type>? types, string name, string value)
    {
        foreach (var type in types ?? [])
            SetUserProperty(type, name, value);
    }
}
