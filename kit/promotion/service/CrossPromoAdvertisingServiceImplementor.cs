using Modules.Advertising;
using Modules.General;

namespace Modules.CrossPromo;

/// <summary>The makers' other games as a source of advertisements.</summary>
public sealed class CrossPromoAdvertisingServiceImplementor : IAdvertisingService
{
    private readonly IAdvertisingNecessaryInfo gameData;
    private readonly ICrossPromoAbTestData abTestData;
    private readonly ICrossPromoTracker tracker;

    public CrossPromoAdvertisingServiceImplementor(IAdvertisingNecessaryInfo gameData, ICrossPromoAbTestData abTestData, ICrossPromoTracker tracker)
    {
        (this.gameData, this.abTestData, this.tracker) = (gameData, abTestData, tracker);
        SupportedAdsModules = [new CrossPromoPluginModuleImplementor(this)];
    }

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public string ServiceName => "crosspromo";

    public bool IsSupportedByCurrentPlatform => true;

    public bool IsAsyncInitializationEnabled => false;

    public IReadOnlyList<IEventAds> SupportedAdsModules { get; }

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) { }

    public void Initialize()
    {
        var status = InitializationStatus.Success;
        try
        {
            CrossPromoService.Instance.Initialize(CrossPromoSettings.Instance, gameData, abTestData, tracker);
        }
        catch (Exception fault)
        {
            // The game waits for every back end, and starts as well without this one.
            Engine.Log.Warning($"There are no promotions: {fault.Message}");
            status = InitializationStatus.Warning;
        }
        OnServiceInitialized.Raise(this, status);
    }

    public void ShowAd(AdType adType, string placement, Action<AdImpressionResult>? callback) => CrossPromoService.Instance.ShowAd(adType, placement, callback);

    public void ShowAd(AdType adType, Action<AdImpressionResult>? callback) => CrossPromoService.Instance.ShowAd(adType, callback);
}

/// <summary>Tells the advertising manager what becomes of interstitials. The small window is none of its business.</summary>
public sealed class CrossPromoPluginModuleImplementor : CrossPromoModuleImplementor
{
    private const string Identifier = "Cross-promo";

    public CrossPromoPluginModuleImplementor(IAdvertisingService advertisingService)
        : base(advertisingService)
    {
        var service = CrossPromoService.Instance;
        service.AdAvailable += Service_AdAvailable;
        service.AdStarted += Service_AdStarted;
        service.AdClosed += Service_AdClosed;
    }

    public override bool IsInterstitialAvailable
    {
        get => CrossPromoService.Instance.IsAdAvailable(AdType.Interstitial);
        set => throw new NotImplementedException("Whether a promotion is ready is for its source to say.");
    }

    public override void ShowInterstitial() => CrossPromoService.Instance.ShowAd(AdType.Interstitial, null);

    private void Service_AdAvailable(AdType adType)
    {
        if (adType == AdType.Interstitial)
            Invoke_OnAdRespond(0, AdActionResultType.Success, "", "");
    }

    private void Service_AdStarted(AdType adType)
    {
        if (adType == AdType.Interstitial)
            Invoke_OnAdShow(AdActionResultType.Success, 0, "", "");
    }

    private void Service_AdClosed(AdType adType, AdImpressionResult result)
    {
        if (adType != AdType.Interstitial)
            return;
        (AdActionResultType Type, string Error)? report = result.Status switch
        {
            AdImpressionStatus.NotAvailable => (AdActionResultType.NotAvailable, "Not Available"),
            AdImpressionStatus.NotSupported => (AdActionResultType.Error, "Not Supported"),
            AdImpressionStatus.Busy => (AdActionResultType.Error, "Busy"),
            AdImpressionStatus.Ok => (AdActionResultType.Success, ""),
            _ => null,
        };
        if (report is var (type, error))
            Invoke_OnAdHide(type, error, Identifier);
        if (result.IsClicked)
            Invoke_OnAdClick("");
    }
}
