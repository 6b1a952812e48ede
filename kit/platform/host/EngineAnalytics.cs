namespace Modules.General;

/// <summary>The statistics that the engine itself keeps: on a desktop, lines in the log. They begin switched off.</summary>
public static class EngineAnalytics
{
    static EngineAnalytics() => Runtime.AlsoReset(static () => IsEnabled = false);

    public static bool IsEnabled { get; set; }

    public static void CustomEvent(string eventName)
    {
        if (IsEnabled)
            CustomDebug.Log($"Engine analytics: {eventName}");
    }
}
