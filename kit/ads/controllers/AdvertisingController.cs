using Modules.General;

namespace Modules.Advertising;

/// <summary>Looks after one kind of advertisement: which back ends have it, whether one is on the screen, and who waits for its end.</summary>
public abstract class AdvertisingController<T>
    where T : EventAdsImplementor
{
    protected readonly List<AdvertisingServiceInfo<T>> advertisingServiceInfos = [];
    protected Action<AdActionResultType>? advertisingHideCallback;

    public event Action<AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    public event Action<AdModule, AdActionResultType, int, string, string, string>? OnAdShow;
    public event Action<AdModule, AdActionResultType, string, string>? OnAdHide;
    public event Action<AdModule, string, string>? OnAdClick;

    /// <summary>Of the current or last request.</summary>
    public string AdvertisingPlacement { get; set; } = "EMPTY_PLACEMENT";

    public bool IsShowing { get; protected set; }

    /// <param name="advertisingServices">Those that run here. They have not started yet.</param>
    public void Initialize(IReadOnlyList<IAdvertisingService> advertisingServices)
    {
        foreach (var service in advertisingServices)
        {
            if (service.SupportedAdsModules.OfType<T>().FirstOrDefault() is not { } module)
                continue;
            service.OnServiceInitialized += Service_OnServiceInitialized;
            SubscribeOnServiceEvents(module);
        }
    }

    protected virtual void SubscribeOnServiceEvents(T module)
    {
        module.OnAdClick += AdvertisingService_OnAdClick;
        module.OnAdShow += AdvertisingService_OnAdShow;
        module.OnAdHide += AdvertisingService_OnAdHide;
        module.OnAdRespond += AdvertisingService_OnAdRespond;
    }

    protected virtual void AdvertisingService_OnAdShow(
        IAdvertisingService service,
        AdModule module,
        AdActionResultType result,
        int delay,
        string errorDescription,
        string adIdentifier
    )
    {
        if (result == AdActionResultType.Error)
        {
            IsShowing = false;
            advertisingHideCallback?.Invoke(AdActionResultType.Error);
        }
        OnAdShow?.Invoke(module, result, delay, errorDescription, adIdentifier, AdvertisingPlacement);
    }

    /// <summary>The first back end that has one ready; without any, the last that was asked.</summary>
    protected bool Find(Predicate<T> isReady, out AdvertisingServiceInfo<T>? info)
    {
        info = advertisingServiceInfos.Find(one => isReady(one.ControlledElement));
        bool isFound = info is not null;
        info ??= advertisingServiceInfos.LastOrDefault();
        return isFound;
    }

    /// <summary>Begins a full screen. Whoever asks while another one is shown is refused, and the first keeps his answer.</summary>
    protected void Show(Predicate<T> isReady, string placement, Action<AdActionResultType>? callback, Action<T> show)
    {
        bool isFound = Find(isReady, out var info);
        if (!IsShowing && info is not null)
            (AdvertisingPlacement, advertisingHideCallback) = (placement, callback);
        if (IsShowing || !isFound)
        {
            callback?.Invoke(AdActionResultType.NotAvailable);
            return;
        }
        IsShowing = true;
        show(info!.ControlledElement);
    }

    /// <summary>A full screen ends when its back end says so, and not before.</summary>
    protected void RefuseToHide(string what, Action<AdActionResultType>? callback)
    {
        IsShowing = false;
        callback?.Invoke(AdActionResultType.Error);
        throw new NotSupportedException($"Hide{what} method for I{what} not implemented");
    }

    private void Service_OnServiceInitialized(IInitializable service, InitializationStatus status)
    {
        if (status != InitializationStatus.Success || service is not IAdvertisingService started)
            return;
        service.OnServiceInitialized -= Service_OnServiceInitialized;
        advertisingServiceInfos.Add(new AdvertisingServiceInfo<T>(started, started.SupportedAdsModules.OfType<T>().First()));
    }

    private void AdvertisingService_OnAdRespond(
        IAdvertisingService service,
        AdModule module,
        int delay,
        AdActionResultType result,
        string errorDescription,
        string adIdentifier
    )
    {
        if (result == AdActionResultType.Success && advertisingServiceInfos.Find(info => info.AdvertisingService == service) is { } info)
            info.UnitId = adIdentifier;
        OnAdRespond?.Invoke(module, delay, result, errorDescription, adIdentifier);
    }

    private void AdvertisingService_OnAdHide(IAdvertisingService service, AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        IsShowing = false;
        OnAdHide?.Invoke(module, result, errorDescription, adIdentifier);
        advertisingHideCallback?.Invoke(result);
    }

    private void AdvertisingService_OnAdClick(IAdvertisingService service, AdModule module, string adIdentifier) =>
        OnAdClick?.Invoke(module, adIdentifier, AdvertisingPlacement);
}

public sealed class InterstitialController : AdvertisingController<InterstitialModuleImplementor>
{
    public bool IsInterstitialAvailable(out AdvertisingServiceInfo<InterstitialModuleImplementor>? info) => Find(static module => module.IsInterstitialAvailable, out info);

    public void ShowInterstitial(string placement, Action<AdActionResultType>? callback) =>
        Show(static module => module.IsInterstitialAvailable, placement, callback, module => module.ShowInterstitial(placement));

    public void HideInterstitial(Action<AdActionResultType>? callback) => RefuseToHide("Interstitial", callback);
}

public sealed class RewardedVideoController : AdvertisingController<RewardedVideoModuleImplementor>
{
    public bool IsRewardedVideoAvailable(out AdvertisingServiceInfo<RewardedVideoModuleImplementor>? info) => Find(static module => module.IsVideoAvailable, out info);

    public void ShowVideo(string placement, Action<AdActionResultType>? callback) =>
        Show(static module => module.IsVideoAvailable, placement, callback, module => module.ShowVideo(placement));

    public void HideRewardedVideo(Action<AdActionResultType>? callback) => RefuseToHide("RewardedVideo", callback);
}
