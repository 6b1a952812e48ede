using Modules.General;

namespace Tests.Kit;

/// <summary>Statistics that a test reads: one line for each event.</summary>
internal sealed class Recorder : IAnalyticsManager
{
    public List<string> Events { get; } = [];

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        Events.Add(string.Join(' ', [eventName, .. (parameters ?? new Dictionary<string, string>()).Select(static one => $"{one.Key}={one.Value}")]));

    public void SendEvent(Type type, string eventName, IReadOnlyDictionary<string, string>? parameters = null) => SendEvent(eventName, parameters);

    public void SendEvent(IReadOnlyList<Type>? types, string eventName, IReadOnlyDictionary<string, string>? parameters = null) => SendEvent(eventName, parameters);

    public void SetUserProperty(string name, string value) { }

    public void SetUserProperty(Type type, string name, string value) { }

    public void SetUserProperty(IReadOnlyList<Type>? types, string name, string value) { }
}
