using Modules.General;

namespace Modules.Firebase;

/// <summary>What the kit calls of the library itself.</summary>
public interface IFirebaseSdk
{
    bool IsAnalyticsCollectionEnabled { set; }

    /// <summary>More lines in the log.</summary>
    bool IsVerbose { set; }

    /// <summary>Answers "Available", or what is wrong.</summary>
    Task<string> CheckAndFixDependencies();

    /// <param name="parameters">Texts, and numbers as long or double.</param>
    void LogEvent(string eventName, IReadOnlyDictionary<string, object> parameters);

    void SetUserProperty(string name, string value);

    void SetCurrentScreen(string screenName, string screenClass);

    void SetUserId(string userId);

    void SetCrashKey(string key, string value);

    void SetCrashUserId(string userId);

    void RecordException(Exception exception);
}

/// <summary>The desktop's: it is always there, and tells nobody anything.</summary>
public sealed class DesktopFirebaseSdk : IFirebaseSdk
{
    public bool IsAnalyticsCollectionEnabled { private get; set; }

    public bool IsVerbose { private get; set; }

    public Task<string> CheckAndFixDependencies() => Task.FromResult(FirebaseInitializationImplementation.Available);

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object> parameters) { }

    public void SetUserProperty(string name, string value) { }

    public void SetCurrentScreen(string screenName, string screenClass) { }

    public void SetUserId(string userId) { }

    public void SetCrashKey(string key, string value) { }

    public void SetCrashUserId(string userId) { }

    public void RecordException(Exception exception) => CustomDebug.LogWarning($"Recorded: {exception}");
}
