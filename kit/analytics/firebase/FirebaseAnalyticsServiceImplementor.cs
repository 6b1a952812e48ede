using Modules.Analytics;
using Modules.General;

namespace Modules.Firebase;

// Remote tests and stored draws know this class by its full name.

/// <summary>Gives the statistics to the analytics and crash-reporting library.</summary>
public sealed class FirebaseAnalyticsServiceImplementor(ZorlFirebaseSettings? firebaseSettings = null) : IAnalyticsService
{
    private bool isInitialized;
    private string savedDeviceId = "";

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public bool IsAsyncInitializationEnabled => false;

    public bool IsAsyncWorkAvailable => true;

    public void PreInitialize() { }

    /// <summary>The library learns it as soon as it runs.</summary>
    public void SetDeviceId(string deviceId)
    {
        savedDeviceId = deviceId;
        if (isInitialized)
            FirebaseManager.SetUserId(deviceId);
    }

    public void SetUserConsent(bool isConsentAvailable) => FirebaseManager.SetUserConsent(isConsentAvailable);

    public void Initialize()
    {
        FirebaseManager.OnInitialize += Manager_OnInitialize;
        FirebaseManager.Initialize(firebaseSettings);
    }

    /// <summary>Nobody waits for the library.</summary>
    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        var copy = parameters is null ? null : new OrderedDictionary<string, object>(parameters.Select(static one => KeyValuePair.Create<string, object>(one.Key, one.Value)));
        Delivery.Begin(() => FirebaseManager.LogEvent(eventName, copy));
    }

    public void SetUserProperty(string name, string value) => FirebaseManager.SetUserProperty(name, value);

    // The library's other facilities, for whoever holds this one.

    public static bool IsLoggedIn => FirebaseManager.IsLoggedIn;

    public static void SignIn(string token, Action<bool>? callback) => FirebaseManager.SignIn(token, callback);

    public static void SetUserData(string data, Action<bool>? callback) => FirebaseManager.SetUserData(data, callback);

    public static void GetUserData(Action<string>? callback) => FirebaseManager.GetUserData(callback);

    public void SetScreenName(string screenName, string screenClass) => FirebaseManager.SetScreenName(screenName, screenClass);

    public float GetRemoteSettingsFloat(string key) => FirebaseManager.GetRemoteSettingsFloat(key);

    public int GetRemoteSettingsInt(string key) => FirebaseManager.GetRemoteSettingsInt(key);

    public bool GetRemoteSettingsBool(string key) => FirebaseManager.GetRemoteSettingsBool(key);

    public string GetRemoteSettingsString(string key) => FirebaseManager.GetRemoteSettingsString(key);

    public void SetCrashlyticsUserMetadata(string dataKey, string dataValue) => FirebaseManager.SetCrashlyticsUserMetadata(dataKey, dataValue);

    public void SetCrashlyticsUserId(string userId) => FirebaseManager.SetCrashlyticsUserId(userId);

    public void LogException(Exception exception) => FirebaseManager.LogException(exception);

    /// <inheritdoc cref="FirebaseManager.FetchInstanceId"/>
    public void FetchInstanceId(Action<string>? callback) => FirebaseManager.FetchInstanceId(callback);

    private void Manager_OnInitialize()
    {
        FirebaseManager.OnInitialize -= Manager_OnInitialize;
        isInitialized = true;
        if (savedDeviceId.Length > 0)
            Complete(savedDeviceId);
        else
            DeviceInfo.RequestDeviceId(Complete);
    }

    private void Complete(string deviceId)
    {
        try
        {
            SetDeviceId(deviceId);
        }
        finally
        {
            OnServiceInitialized.Raise(this, InitializationStatus.Success);
        }
    }
}
