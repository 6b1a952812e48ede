namespace Modules.General;

/// <summary>What the engine would add to a report of a crash: on a desktop, lines in the log.</summary>
public static class CrashReport
{
    public static void SetMetadata(string key, string value) => CustomDebug.Log($"Crash report: {key} is {value}");
}
