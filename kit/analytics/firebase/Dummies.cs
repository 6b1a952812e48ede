namespace Modules.Firebase;

// Facilities that this game does not use. Whoever asks gets a neutral answer.

public interface IFirebaseAuthentication : IFirebaseModule
{
    bool IsLoggedIn { get; }

    void SignIn(string token, Action<bool>? callback);
}

public interface IFirebaseDatabase : IFirebaseModule
{
    void SetUserData(string data, Action<bool>? callback);

    void GetUserData(Action<string>? callback);
}

public interface IFirebaseRemoteConfig : IFirebaseModule
{
    event Action<bool>? OnRemoteConfigFetch;

    bool IsDataFetched { get; }

    float GetRemoteSettingsFloat(string key);

    int GetRemoteSettingsInt(string key);

    bool GetRemoteSettingsBool(string key);

    string GetRemoteSettingsString(string key);
}

public interface IFirebaseInstallations : IFirebaseModule
{
    void FetchInstanceId(Action<string>? callback);
}

public sealed class FirebaseAuthenticationDummy : IFirebaseAuthentication
{
    public bool IsLoggedIn => false;

    public void SignIn(string token, Action<bool>? callback) => callback?.Invoke(false);
}

public sealed class FirebaseDatabaseDummy : IFirebaseDatabase
{
    public void SetUserData(string data, Action<bool>? callback) => callback?.Invoke(false);

    public void GetUserData(Action<string>? callback) => callback?.Invoke("");
}

public sealed class FirebaseRemoteConfigDummy : IFirebaseRemoteConfig
{
    public event Action<bool>? OnRemoteConfigFetch;

    public bool IsDataFetched => false;

    public Task Initialize(ZorlFirebaseSettings? settings)
    {
        OnRemoteConfigFetch.Raise(false);
        return Task.CompletedTask;
    }

    public float GetRemoteSettingsFloat(string key) => 0;

    public int GetRemoteSettingsInt(string key) => 0;

    public bool GetRemoteSettingsBool(string key) => false;

    public string GetRemoteSettingsString(string key) => "";
}

public sealed class FirebaseInstallationsDummy : IFirebaseInstallations
{
    public void FetchInstanceId(Action<string>? callback) => callback?.Invoke("");
}

/// <summary>For games that take only some of the library's facilities.</summary>
public sealed class FirebaseAnalyticsDummy : IFirebaseAnalytics
{
    public void SetUserConsent(bool isConsentAvailable) { }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) { }

    public void SetUserProperty(string propertyName, string propertyValue) { }

    public void SetScreenName(string screenName, string screenClass) { }

    public void SetUserId(string userId) { }
}

/// <summary>Nobody collects crashes, so they are not hidden either.</summary>
public sealed class FirebaseCrashlyticsDummy : IFirebaseCrashlytics
{
    public void SetUserMetadata(string dataKey, string dataValue) { }

    public void SetUserId(string userId) { }

    public void LogException(Exception exception) => throw new InvalidOperationException(exception.Message, exception);
}

/// <inheritdoc cref="FirebaseAnalyticsDummy"/>
public sealed class FirebaseInitializationDummy : IFirebaseInitialization;
