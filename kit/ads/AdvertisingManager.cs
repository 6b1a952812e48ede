using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Advertising;

/// <inheritdoc cref="IAdvertisingManager"/>
[InitQueueService(4, typeof(IAdvertisingManager))]
public partial class AdvertisingManager : BaseAdvertisingManager, IAdvertisingManager, IInitializableService
{
    private static readonly string muteReason = typeof(AdvertisingManager).FullName!;

    /// <summary>When the last one that covered the screen came to its end.</summary>
    private DateTime lastInterstitialShowDateTime = DateTime.MinValue;

    private int interstitialTimesShown;
    private IAdvertisingNecessaryInfo? advertisingNecessaryInfo;
    private IInGameAdvertisingAbTestData? inGameAdvertisingAbTestData;
    private ICrossPromoAdvertisingAbTestData? crossPromoAdvertisingAbTestData;
    private AdsRewardedVideoPlacementsController adsRewardedVideoPlacementsController = new(new Dictionary<string, AbTestRvSettings>());

    public static IAdvertisingManager? Instance => Services.GetService<IAdvertisingManager>();

    private IAdvertisingNecessaryInfo Info =>
        advertisingNecessaryInfo ?? throw new InvalidOperationException("Empty value for advertisingNecessaryInfo. You should call Initialize before use them.");

    private IInGameAdvertisingAbTestData Data => inGameAdvertisingAbTestData ?? throw new InvalidOperationException("Empty value for inGameAdvertisingAbTestData.");

    private ICrossPromoAdvertisingAbTestData CrossPromoData =>
        crossPromoAdvertisingAbTestData ?? throw new InvalidOperationException("Empty value for advertisingAbTestData.");

    protected bool IsInterstitialDelayEnded => (Time.LocalNow - lastInterstitialShowDateTime).TotalSeconds >= Data.delayBetweenInterstitials;

    /// <summary>Seconds without a touch; none as long as nobody counts them.</summary>
    protected static float InactivityTime => InactivityTimer.InstanceIfExist?.InactivityTime ?? 0;

    protected bool IsCrossPromoAvailable => adPlacementsController.GetPlacement(AdModule.Interstitial, AdPlacementType.DefaultCrossPromoPlacement) is { IsAvailable: true };

    public virtual void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        if (container.GetService<IAdvertisingManagerSettings>() is not { } settings)
        {
            onError(this, InitializationStatus.Failed);
            return;
        }
        ReportTo(onComplete, onError);
        Initialize(settings.AdServices, settings.AdvertisingInfo, settings.AbTestData, settings.AdAvailabilityParameters, settings.AdvertisingPlacements);
    }

    public virtual void Initialize(
        IReadOnlyList<IAdvertisingService> adServices,
        IAdvertisingNecessaryInfo advertisingInfo,
        IReadOnlyList<IAdvertisingAbTestData> abTestData,
        IReadOnlyList<AdAvailabilityParameter>? adAvailabilityParameters = null,
        IReadOnlyList<AdPlacementModel>? advertisingPlacements = null
    )
    {
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += Application_OnEnteredBackground;
        advertisingNecessaryInfo = advertisingInfo;
        advertisingInfo.OnPersonalDataDeletingDetect += () => TryHideAdByModule(AdModule.Banner);
        advertisingInfo.OnPlayerLevelUpdate += _ => TryShowAdByModule(AdModule.Banner, AdPlacementType.DefaultPlacement);
        inGameAdvertisingAbTestData = abTestData.OfType<IInGameAdvertisingAbTestData>().LastOrDefault();
        crossPromoAdvertisingAbTestData = abTestData.OfType<ICrossPromoAdvertisingAbTestData>().LastOrDefault();
        var rewards = new Dictionary<string, AbTestRvSettings>();
        foreach (var placement in abTestData.OfType<IAbTestRewardSettingsData>().SelectMany(static data => data.GetRewardsSettings()))
            rewards[placement.PlacementName] = placement.RvSettings;
        adsRewardedVideoPlacementsController = new AdsRewardedVideoPlacementsController(rewards);
        Begin(adServices, adAvailabilityParameters, advertisingPlacements);
    }

    public virtual RewardedVideoPlacementSettings GetPlacementSettings(string placement) =>
        adsRewardedVideoPlacementsController.GetPlacementSettings(placement, Info.CurrentPlayerLevel);

    public override void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null)
    {
        if (module != AdModule.Interstitial)
        {
            base.TryShowAdByModule(module, adShowingPlacement, callback);
        }
        else if (IsCrossPromoAvailable)
        {
            if (IsAdModuleByPlacementAvailable(module, adShowingPlacement))
            {
                bannerController.HideBanner(null);
                crossPromoController.ShowInterstitial(adShowingPlacement, callback);
            }
            else
                callback?.Invoke(AdActionResultType.NotAvailable);
        }
        else if (IsInterstitialDelayEnded)
            base.TryShowAdByModule(module, adShowingPlacement, callback);
        else
            callback?.Invoke(AdActionResultType.NotAvailable);
    }

    public virtual void CreateInactivityTimer(Func<bool>? condition = null)
    {
        var timer = InactivityTimer.Instance!;
        timer.OnUpdateInactivityTimer += InactivityTimer_OnUpdate;
        timer.UpdateTimerCondition = condition;
    }

    protected override void Controller_OnAdRespond(AdModule module, int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        base.Controller_OnAdRespond(module, delay, result, errorDescription, adIdentifier);
        if (module == AdModule.Banner && result == AdActionResultType.Success)
            TryShowAdByModule(AdModule.Banner, AdPlacementType.DefaultPlacement);
    }

    protected override void Controller_OnAdShow(AdModule module, AdActionResultType result, int delay, string errorDescription, string adIdentifier, string placement)
    {
        base.Controller_OnAdShow(module, result, delay, errorDescription, adIdentifier, placement);
        if (result != AdActionResultType.Success || module == AdModule.Banner)
            return;
        if (module == AdModule.Interstitial)
            interstitialTimesShown++;
        Services.SoundManager?.SetBlocked(true, muteReason);
    }

    protected override void Controller_OnAdHide(AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (module != AdModule.Banner)
        {
            lastInterstitialShowDateTime = Time.LocalNow;
            Services.SoundManager?.SetBlocked(false, muteReason);
        }
        // Afterwards: whoever hears of the end may begin the next one, which is to be heard alone.
        base.Controller_OnAdHide(module, result, errorDescription, adIdentifier);
    }

    private void Application_OnEnteredBackground(bool isEntered)
    {
        if (!isEntered)
            Scheduler.Instance.CallMethodWithDelay(this, () => TryShowAdByModule(AdModule.Interstitial, AdPlacementType.Background), 0);
    }

    private void InactivityTimer_OnUpdate()
    {
        if (IsAdModuleByPlacementAvailable(AdModule.Interstitial, AdPlacementType.Inactivity))
            TryShowAdByModule(AdModule.Interstitial, AdPlacementType.Inactivity, static _ => InactivityTimer.InstanceIfExist?.ResetInactivityTimer());
    }
}
