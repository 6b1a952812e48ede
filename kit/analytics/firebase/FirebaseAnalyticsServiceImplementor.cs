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
