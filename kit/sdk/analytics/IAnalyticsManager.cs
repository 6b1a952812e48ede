namespace Modules.General;

/// <summary>Takes events for all back ends of the statistics.</summary>
public interface IEventLogger
{
    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null);
}

/// <summary>Takes events for one back end, by its class.</summary>
public interface ITypedEventLogger
{
    void SendEvent(Type type, string eventName, IReadOnlyDictionary<string, string>? parameters = null);
}

public interface IMultipleTypedEventLogger
{
    void SendEvent(IReadOnlyList<Type>? types, string eventName, IReadOnlyDictionary<string, string>? parameters = null);
}

/// <summary>Takes facts about the player for all back ends of the statistics.</summary>
public interface IUserPropertySetter
{
    void SetUserProperty(string name, string value);
}

/// <summary>Takes facts about the player for one back end, by its class.</summary>
public interface ITypedUserPropertySetter
{
    void SetUserProperty(Type type, string name, string value);
}

public interface IMultipleTypedUserPropertySetter
{
    void SetUserProperty(IReadOnlyList<Type>? types, string name, string value);
}

/// <summary>The front door of the statistics: whatever comes before the back ends are up is kept for them.</summary>
public interface IAnalyticsManager
    : IEventLogger,
        ITypedEventLogger,
        IMultipleTypedEventLogger,
        IUserPropertySetter,
        ITypedUserPropertySetter,
        IMultipleTypedUserPropertySetter;
