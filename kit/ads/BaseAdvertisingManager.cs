using System.Collections.Specialized;
using Modules.General;

namespace Modules.Advertising;

/// <summary>The core of advertising: back ends, placements and their rules, locks, and who shows what.</summary>
public abstract class BaseAdvertisingManager : ServicesInitializer
{
    protected readonly AdAvailabilityParametersLib availabilityParametersLib = new();
    protected readonly AdPlacementsController adPlacementsController = new();
    protected readonly CrossPromoController crossPromoController = new();
    protected readonly BannerController bannerController = new();
    protected readonly InterstitialController interstitialController = new();
    protected readonly RewardedVideoController rewardedVideoController = new();

    private readonly AdAnalyticsTracker analyticsTracker = new();
    private readonly Dictionary<Type, IAdvertisingService> availableAdvertisingServices = [];
    private readonly Dictionary<AdModule, List<string>> lockAdReasons = new() { [AdModule.Banner] = [], [AdModule.Interstitial] = [], [AdModule.RewardedVideo] = [] };

    /// <summary>Somebody wants a banner, and nobody has sent it away since.</summary>
    private bool isNeedShowBanner;

    protected BaseAdvertisingManager()
    {
        Listen(interstitialController);
        Listen(rewardedVideoController);
        Listen(bannerController);
        Listen(crossPromoController);
    }

    public event Action<AdModule, AdActionResultType>? OnAdRespond;
    public event Action<AdModule, AdActionResultType>? OnAdShow;
    public event Action<AdModule, AdActionResultType>? OnAdHide;
    public event Action<AdModule>? OnAdClick;

    public virtual bool IsFullScreenAdShowing => interstitialController.IsShowing || rewardedVideoController.IsShowing || crossPromoController.IsShowing;

    public bool IsBannerShowing => bannerController.IsShowing;

    public virtual T? GetService<T>()
        where T : class
    {
        if (availableAdvertisingServices.GetValueOrDefault(typeof(T)) is T service)
            return service;
        CustomDebug.LogError($"Service with type {typeof(T)} is empty");
        return null;
    }

    public virtual bool IsAdModuleByPlacementAvailable(AdModule module, string placementName)
    {
        if (module is AdModule.RewardedVideo or AdModule.Interstitial or AdModule.Banner)
            return !IsFullScreenAdShowing && adPlacementsController.IsAdModuleByPlacementAvailable(module, placementName);
        CustomDebug.LogError($"{module} is not implemented!");
        return false;
    }

    public virtual void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        if (module == AdModule.Banner)
        {
            isNeedShowBanner = true;
            bannerController.AdvertisingPlacement = adShowingPlacement;
            UpdateBannerVisibility(adShowingPlacement, callback);
        }
        else if (ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable)
            Refuse(AdActionResultType.NoInternet, AdAvailabilityErrorType.NoInternet);
        else if (IsAdModuleByPlacementAvailable(module, adShowingPlacement))
            ShowFullScreen(module, adShowingPlacement, callback);
        else
            Refuse(AdActionResultType.NotAvailable, AdAvailabilityErrorType.NoAdAvailable);

        void Refuse(AdActionResultType result, string reason)
        {
            SendAdAvailabilityCheckByModule(module, false, adShowingPlacement, reason);
            callback?.Invoke(result);
        }
    }

    /// <summary>Only banners can be taken away.</summary>
    public virtual void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null)
    {
        switch (module)
        {
            case AdModule.Banner:
                isNeedShowBanner = false;
                bannerController.HideBanner(callback);
                break;
            case AdModule.RewardedVideo:
                rewardedVideoController.HideRewardedVideo(callback);
                break;
            case AdModule.Interstitial:
                interstitialController.HideInterstitial(callback);
                break;
            default:
                CustomDebug.LogError($"{module} is not implemented!");
                break;
        }
    }

    public virtual void LockAd(AdModule adModule, string reason)
    {
        lockAdReasons[adModule].Add(reason);
        UpdateBannerAfterLock(adModule);
    }

    public virtual void UnlockAd(AdModule adModule, string reason)
    {
        lockAdReasons[adModule].Remove(reason);
        UpdateBannerAfterLock(adModule);
    }

    protected bool IsInterstitialAvailable => IsFree(AdModule.Interstitial) && interstitialController.IsInterstitialAvailable(out _);

    protected bool IsRewardedVideoAvailable => IsFree(AdModule.RewardedVideo) && rewardedVideoController.IsRewardedVideoAvailable(out _);

    protected bool IsBannerAvailable => IsFree(AdModule.Banner) && bannerController.IsBannerAvailable(out _);

    protected virtual bool IsCrossPromoInterstitialAvailable => IsFree(AdModule.Interstitial) && crossPromoController.IsInterstitialAvailable(out _);

    protected void Begin(
        IReadOnlyList<IAdvertisingService> adServices,
        IReadOnlyList<AdAvailabilityParameter>? adAvailabilityParameters,
        IReadOnlyList<AdPlacementModel>? advertisingPlacements
    )
    {
        var here = adServices.Where(static service => service.IsSupportedByCurrentPlatform).ToList();
        interstitialController.Initialize(here, analyticsTracker);
        bannerController.Initialize(here, analyticsTracker);
        rewardedVideoController.Initialize(here, analyticsTracker);
        crossPromoController.Initialize(here, analyticsTracker);

        FillPreDefinedAvailabilityParameters();
        FillCustomAdAvailabilityParameters(adAvailabilityParameters ?? []);
        FillPreDefinedPlacements();
        FillCustomPlacements(advertisingPlacements ?? []);
        Initialize(here);
    }

    /// <summary>The game's own rules. One under the name of a usual rule takes its place.</summary>
    protected void FillCustomAdAvailabilityParameters(IReadOnlyList<AdAvailabilityParameter> adAvailabilityParameters) =>
        availabilityParametersLib.Add(adAvailabilityParameters);

    /// <summary>The game's own moments.</summary>
    protected void FillCustomPlacements(IReadOnlyList<AdPlacementModel> advertisingPlacements)
    {
        var builder = new AdPlacementBuilder(availabilityParametersLib, adPlacementsController);
        foreach (var model in advertisingPlacements)
            adPlacementsController.AddPlacement(builder.CreatePlacementSpec(model));
    }

    protected virtual void FillPreDefinedAvailabilityParameters() =>
        availabilityParametersLib.Add(
            new(AdModule.Interstitial, AdAvailabilityParameterType.DefaultParameter, _ => IsInterstitialAvailable, int.MaxValue),
            new(AdModule.Banner, AdAvailabilityParameterType.DefaultParameter, _ => IsBannerAvailable, int.MaxValue),
            new(AdModule.RewardedVideo, AdAvailabilityParameterType.DefaultParameter, _ => IsRewardedVideoAvailable, int.MaxValue),
            new(AdModule.Interstitial, AdAvailabilityParameterType.DefaultCrossPromoAvailability, _ => IsCrossPromoInterstitialAvailable, int.MaxValue)
        );

    protected virtual void FillPreDefinedPlacements()
    {
        foreach (var module in (AdModule[])[AdModule.Interstitial, AdModule.Banner, AdModule.RewardedVideo])
        {
            var rule = availabilityParametersLib.GetAdAvailabilityParameter(module, AdAvailabilityParameterType.DefaultParameter);
            adPlacementsController.AddPlacement(new AdPlacementSpec(module, AdPlacementType.DefaultPlacement, [rule], null));
        }
    }

    protected override void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs e)
    {
        foreach (var gone in e.OldItems?.OfType<IAdvertisingService>() ?? [])
            availableAdvertisingServices.Remove(gone.GetType());
        foreach (var come in e.NewItems?.OfType<IAdvertisingService>() ?? [])
            availableAdvertisingServices[come.GetType()] = come;
    }

    protected virtual void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (module == AdModule.Banner && result == AdActionResultType.Success)
            UpdateBannerVisibility(bannerController.AdvertisingPlacement, null);
        OnAdRespond.Raise(module, result);
    }

    protected virtual void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, string errorDescription, string adIdentifier, string placement) =>
        OnAdShow.Raise(module, result);

    protected virtual void Controller_OnAdHide(AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (module != AdModule.Banner)
            UpdateBannerVisibility(bannerController.AdvertisingPlacement, null);
        OnAdHide.Raise(module, result);
    }

    private void Listen<T>(AdvertisingController<T> controller)
        where T : EventAdsImplementor
    {
        controller.OnAdRespond += Controller_OnAdRespond;
        controller.OnAdShow += Controller_OnAdShow;
        controller.OnAdHide += Controller_OnAdHide;
        controller.OnAdClick += (module, _, _) => OnAdClick.Raise(module);
    }

    private bool IsFree(AdModule module) => !IsFullScreenAdShowing && lockAdReasons[module].Count == 0;

    private void ShowFullScreen(AdModule module, string placement, Action<AdActionResultType>? callback)
    {
        bannerController.HideBanner(null);
        if (module == AdModule.RewardedVideo)
            rewardedVideoController.ShowVideo(placement, callback);
        else
            interstitialController.ShowInterstitial(placement, callback);
    }

    private void SendAdAvailabilityCheckByModule(AdModule module, bool isAdAvailable, string placement, string errorDescription)
    {
        if (module == AdModule.RewardedVideo)
        {
            rewardedVideoController.IsRewardedVideoAvailable(out var info);
            rewardedVideoController.SendAdAvailabilityCheck(placement, isAdAvailable, info, errorDescription);
        }
        else if (module == AdModule.Interstitial)
        {
            interstitialController.IsInterstitialAvailable(out var info);
            interstitialController.SendAdAvailabilityCheck(placement, isAdAvailable, info, errorDescription);
        }
    }

    private void UpdateBannerAfterLock(AdModule module)
    {
        if (module == AdModule.Banner)
            UpdateBannerVisibility(bannerController.AdvertisingPlacement, null);
    }

    private void UpdateBannerVisibility(string placement, Action<AdActionResultType>? callback)
    {
        if (isNeedShowBanner && IsAdModuleByPlacementAvailable(AdModule.Banner, placement))
            bannerController.ShowBanner(placement, callback);
        else
            bannerController.HideBanner(null);
    }
}
