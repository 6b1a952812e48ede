using Http;
using Modules.General;

namespace Modules.AppsFlyer;

/// <summary>The native library that learns which advert a player came from. It starts only when he has said whether it may know him.</summary>
public sealed class ZorlAppsFlyerManager
{
    private const string DefaultCampaignName = "CommonxPromo";

    private static bool isConsentSpecified;
    private static string campaignName = "";

    static ZorlAppsFlyerManager() =>
        Runtime.AlsoReset(static () =>
        {
            (OnAppsFlyerInit, OnConversionDataReceived) = (null, null);
            (IsInitializationStarted, isConsentSpecified, campaignName) = (false, false, "");
        });

    /// <summary>A static class could not name its native one.</summary>
    private ZorlAppsFlyerManager() { }

    /// <summary>Raised on the thread that brings the answer.</summary>
    public static event Action<InitializationStatus>? OnAppsFlyerInit;

    /// <inheritdoc cref="OnAppsFlyerInit"/>
    public static event Action? OnConversionDataReceived;

    /// <summary>The numbers are the library's.</summary>
    public enum InitializationStatus
    {
        None = 0,
        Success = 1,
        Failed = 2,
        Warning = 3,
    }

    public static bool IsInitializationStarted { get; private set; }

    public static void SetUserConsent(bool isConsentAvailable)
    {
        CustomDebug.Log($"[AppsFlyer] Requested set user consent to {isConsentAvailable}");
        Call("ZorlAppsFlyerSetUserConsent", isConsentAvailable);
        isConsentSpecified = true;
        CustomDebug.Log($"[AppsFlyer] Set user consent to {isConsentAvailable}");
    }

    public static void Initialize(AppsFlyerSettings appsFlyerSettings, string deviceId)
    {
        if (IsInitializationStarted)
            return;
        IsInitializationStarted = true;
        if (!isConsentSpecified)
        {
            Log.Error("You should call SetUserConsent method before Initialize!");
            Application.Quit();
            return;
        }
        var started = new Answer<(int Status, string Description)>(
            static answer => OnTrackingStarted(answer.Status, answer.Description),
            ((int)InitializationStatus.Warning, "There was no answer.")
        );
        Call(
            "ZorlAppsFlyerInit",
            appsFlyerSettings.DeveloperKey,
            deviceId,
            appsFlyerSettings.IsDebugEnabled,
            ZorlAndroidJavaCallback.ProxyCallback((int status, string description) => started.Give((status, description)), -1),
            ZorlAndroidJavaCallback.ProxyCallback(OnGetConversionData, -1)
        );
    }

    public static void Initialize(bool? isDebug = null) =>
        DeviceInfo.RequestDeviceId(id => Initialize(ZorlAppsFlyerSettings.GetAppsFlyerSettings(isDebug), id));

    public static void LogRichEvent(string eventName, IReadOnlyDictionary<string, string>? parameters) =>
        Call("ZorlAppsFlyerLogRichEvent", eventName, parameters?.Count ?? 0, parameters?.Keys.ToArray(), parameters?.Values.ToArray());

    public static void LogEvent(string eventName, string? value) => LogRichEvent(eventName, new Dictionary<string, string> { ["af_param_1"] = value ?? "" });

    /// <summary>The library's own id of this installation.</summary>
    public static string ZorlAppsFlyerGetAppsFlyerUID() => ZorlAndroidJavaSingletone<ZorlAppsFlyerManager>.CallStatic<string>("ZorlAppsFlyerGetUserID") ?? "";

    public static void SetCustomerUserId(string customerUserId) => Call("ZorlAppsFlyerSetCustomerUserId", customerUserId);

    /// <summary>The campaign whose advert brought the player.</summary>
    public static string GetCampaignName()
    {
        if (campaignName.Length == 0)
            campaignName = ZorlAndroidJavaSingletone<ZorlAppsFlyerManager>.CallStatic<string>("ZorlAppsFlyerGetCampaignName") ?? "";
        return campaignName;
    }

    /// <param name="appId">Of the other game.</param>
    public static void TrackCrossPromoImpression(string appId, IReadOnlyDictionary<string, string> parameters, Action<bool>? callback) =>
        Track(ServerSettings.Instance.PromotionsSeen, appId, parameters, callback);

    /// <inheritdoc cref="TrackCrossPromoImpression"/>
    public static void TrackCrossPromoClick(string appId, IReadOnlyDictionary<string, string> parameters, Action<bool>? callback) =>
        Track(ServerSettings.Instance.PromotionsFollowed, appId, parameters, callback);

    /// <summary>One request, and no second one. Ids and names come from another server: none of them may lead elsewhere or add a parameter.</summary>
    private static async void Track(string endpoint, string appId, IReadOnlyDictionary<string, string> parameters, Action<bool>? callback)
    {
        bool isHeard = false;
        if (endpoint.Length > 0)
        {
            var request = new EngineHttpClient(endpoint).Get("/" + Uri.EscapeDataString(appId));
            foreach (var (name, value) in parameters)
                request.SetParameter(name, value is null ? null : Uri.EscapeDataString(value));
            isHeard = (await request.SendAsync(CancellationToken.None)).ResponseCode == HttpResponseCode.Ok;
        }
        callback.Raise(isHeard);
    }

    private static void OnGetConversionData(string? result)
    {
        campaignName = string.IsNullOrEmpty(result) ? DefaultCampaignName : result;
        OnConversionDataReceived.Raise();
    }

    private static void OnTrackingStarted(int result, string errorDescription)
    {
        var status = (InitializationStatus)result;
        if (status == InitializationStatus.None)
            CustomDebug.LogError($"AppsFlyer initialization status {status}. Something went wrong.");
        else if (status == InitializationStatus.Failed)
            CustomDebug.LogError($"AppsFlyer initialization fail {errorDescription}");
        else if (status == InitializationStatus.Warning)
            CustomDebug.LogWarning($"AppsFlyer initialization warning {errorDescription}");
        OnAppsFlyerInit.Raise(status);
    }

    private static void Call(string methodName, params object?[] arguments) => ZorlAndroidJavaSingletone<ZorlAppsFlyerManager>.CallStatic(methodName, arguments);
}
