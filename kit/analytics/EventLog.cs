using Modules.General;

namespace Modules.Analytics;

/// <summary>Tells a developer who plays what each back end of the statistics hears. Nothing in it leads to a player or an account.</summary>
internal static class EventLog
{
    /// <param name="isSent">False where this player leaves the event out.</param>
    public static void Tell(Type backEnd, string eventName, IReadOnlyDictionary<string, string>? parameters, bool isSent)
    {
        if (!CustomDebug.Enable)
            return;
        var words = parameters?.Where(static one => IsPublic(one.Key)).Select(static one => $" {one.Key}={one.Value}") ?? [];
        string name = backEnd.Name.Replace("AnalyticsServiceImplementor", "", StringComparison.Ordinal);
        CustomDebug.Log($"Event for {name}{(isSent ? "" : ", left out")}: {eventName}{string.Concat(words)}");
    }

    private static bool IsPublic(string name) =>
        name == "level_id" || !(name.EndsWith("id", StringComparison.OrdinalIgnoreCase) || name.Contains("json", StringComparison.OrdinalIgnoreCase));
}
