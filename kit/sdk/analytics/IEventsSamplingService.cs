namespace Modules.General;

/// <summary>Which events a back end of the statistics does not get from this player. A back end is named by the full name of its class.</summary>
public interface IEventsSamplingService
{
    bool IsBlockingEventsEnabledForModule(string moduleName);

    IReadOnlyList<string> FindBlockedEventsListForModule(string moduleName);
}
