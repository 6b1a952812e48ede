using Modules.Analytics;
using Modules.General;

namespace Modules.AppsFlyer;

// Remote tests and stored draws know this class by its full name.

/// <summary>Gives the statistics to the attribution library.</summary>
public sealed class AppsFlyerAnalyticsServiceImplementor(AppsFlyerSettings appsFlyerSettings) : IAnalyticsService
{
    private string deviceId = "";

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public bool IsAsyncInitializationEnabled => false;

    public bool IsAsyncWorkAvailable => true;

    public void PreInitialize() { }

    public void SetDeviceId(string deviceId) => this.deviceId = deviceId;

    public void SetUserConsent(bool isConsentAvailable) => ZorlAppsFlyerManager.SetUserConsent(isConsentAvailable);

    public void Initialize()
    {
        ZorlAppsFlyerManager.OnAppsFlyerInit += Manager_OnInit;
        ZorlAppsFlyerManager.Initialize(appsFlyerSettings, deviceId);
    }

    /// <summary>Nobody waits for the library.</summary>
    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        Delivery.Begin(() => ZorlAppsFlyerManager.LogRichEvent(eventName, parameters));

    /// <summary>The library knows no such thing.</summary>
    public void SetUserProperty(string name, string value) { }

    /// <inheritdoc cref="ZorlAppsFlyerManager.ZorlAppsFlyerGetAppsFlyerUID"/>
    public string ZorlAppsFlyerGetAppsFlyerUID() => ZorlAppsFlyerManager.ZorlAppsFlyerGetAppsFlyerUID();

    /// <inheritdoc cref="ZorlAppsFlyerManager.TrackCrossPromoImpression"/>
    public void TrackCrossPromoImpression(string appId, IReadOnlyDictionary<string, string> parameters, Action<bool>? callback) =>
        ZorlAppsFlyerManager.TrackCrossPromoImpression(appId, parameters, callback);

    /// <inheritdoc cref="ZorlAppsFlyerManager.TrackCrossPromoClick"/>
    public void TrackCrossPromoClick(string appId, IReadOnlyDictionary<string, string> parameters) => ZorlAppsFlyerManager.TrackCrossPromoClick(appId, parameters, callback: null);

    private void Manager_OnInit(ZorlAppsFlyerManager.InitializationStatus status)
    {
        ZorlAppsFlyerManager.OnAppsFlyerInit -= Manager_OnInit;
        OnServiceInitialized.Raise(
            this,
            status switch
            {
                ZorlAppsFlyerManager.InitializationStatus.Success => InitializationStatus.Success,
                ZorlAppsFlyerManager.InitializationStatus.None or ZorlAppsFlyerManager.InitializationStatus.Failed => InitializationStatus.Failed,
                ZorlAppsFlyerManager.InitializationStatus.Warning => InitializationStatus.Warning,
                _ => InitializationStatus.None,
            }
        );
    }
}
