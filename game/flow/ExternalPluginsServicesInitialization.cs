using Kvor.Services;
using Kvor.Town;
using Modules.AbTest;
using Modules.Advertising;
using Modules.Analytics;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.Firebase;
using Modules.General;
using Modules.Max;
using Modules.Notification;
using Modules.Privacy;
using Modules.Sound;
using Modules.UiKit;

/// <summary>
/// The one place where the kit's services are chosen. The queue makes all of them in the order in which they are added,
/// and then starts them by the numbers that they declare; these stand behind each line.
/// </summary>
public sealed class ExternalPluginsServicesInitialization : Component
{
    [Service] private IPlayerDataService player;
    [Service] private IShopService shop;
    [Service] private IGameEventService events;

    [Authored] private SceneObject uiManagerTemplate;
    [Authored] private SceneObject soundManagerTemplate;
    [Authored] private CustomContentDatabase contentDatabaseTemplate;
    [Authored] private CustomRewardsPool rewardsPoolTemplate;
    [Authored] private SceneObject builderServiceTemplate;

    public void Initialize(Action onComplete)
    {
        ThreadDispatcher.Initialize();
        KitServices.CreateServiceSingleton<IAnalyticsManagerSettings, AnalyticsManagerSettings>(
            new AnalyticsManagerSettings
            {
                Services = [new AppsFlyerAnalyticsServiceImplementor(ZorlAppsFlyerSettings.GetAppsFlyerSettings()), new FirebaseAnalyticsServiceImplementor()],
            }
        );
        var (game, advertising, rewards, crossPromo) = (AbTestData.FromSettings(), new AdvertisingTestData(), new RewardedVideoAbTestData(), new CrossPromoAbTestData());
        if (StartOptions.HasCrossPromotion)
            SwitchPromotionsOn(game, crossPromo);
        KitServices.CreateServiceSingleton<IAbTestServiceSettings, AbTestServiceSettings>(
            new AbTestServiceSettings
            {
                ProjectName = "skarnel",
                ManifestRequestingTimeout = (int)Answer.Limit,
                // The first begins with what the settings say, so that they hold where no test says otherwise.
                TestData = [game, advertising, rewards, crossPromo, new CustomBuilderAbTestData(), new SamplingAbTestData(), new AbTestPopupData()],
            }
        );
        var info = new AdvertisingNecessaryInfoImpl(player);
        List<IAdvertisingService> advertisers = [new EditorAdvertisingServiceImplementor(AdvertisingEditorSettings.Instance), new MaxAdvertisingServiceImplementor()];
        if (game.isNeedShowCrossPromo)
            advertisers.Add(new CrossPromoAdvertisingServiceImplementor(info, crossPromo, new AppsFlyerCrossPromoTracker()));
        KitServices.CreateServiceSingleton<IAdvertisingManagerSettings, AdvertisingManagerSettings>(
            new AdvertisingManagerSettings
            {
                AdServices = advertisers,
                AdvertisingInfo = info,
                AbTestData = [advertising, rewards, crossPromo],
                AdAvailabilityParameters = CreateAvailabilityParameters(game),
                AdvertisingPlacements = CreateCustomAdvertisingPlacements(),
            }
        );
        KitServices.CreateServiceSingleton<INotificationManager, NotificationManager>(NotificationManager.Instance);
        InitializationQueue
            .Instance.AddService<AdvertisingIdentifierService>()                // -20000
            .AddService<CheckServerTimeService>()                               // -10000
            .AddService<AnalyticsManager>()                                     // -999
            .AddService<DataStateService>()                                     // -667
            .AddService<SystemPopupService>()                                   // -300
            .AddService<Scheduler>()                                            // -250
            .AddService<AbTestService>()                                        // -202
            .AddService<AtTrackingManager>()                                    // -101
            .AddService<ZorlPrivacyManager>()                                   // -100
            .AddService<StatisticsManager>()                                    // -10
            .AddService<AnalyticsProcessor>()                                   // 1
            .AddService<SamplingService>()                                      // 3
            .AddService<AdvertisingManager>()                                   // 4
            .AddService<UiAdsController>()                                      // 5
            .AddService<UiManager>(uiManagerTemplate)                           // 23
            .AddService<SoundManager>(soundManagerTemplate)                     // 21
            .AddService<CustomContentDatabase>(contentDatabaseTemplate)         // 690
            .AddService<CustomRewardsPool>(rewardsPoolTemplate.JoinTo(shop, events.ShopEvents)) // 700
            .AddService<CustomBuilderService>(builderServiceTemplate)           // 999
            .SetOnComplete(() =>
            {
                AddPluginsComponents();
                onComplete();
            })
            .SetOnError(InitializationQueue_OnError)
            .Apply();
    }

    /// <summary>Each interruption is one of them: there are no others.</summary>
    private static void SwitchPromotionsOn(AbTestData game, CrossPromoAbTestData promotions)
    {
        game.isNeedShowCrossPromo = true;
        promotions.xPromoFirstInterstitialShowNumber = promotions.xPromoIntersititalPresentationOffset = 1;
        PromotionLook.Instance.PutOn(promotions);
    }

    /// <summary>From now on the statistics hear of levels.</summary>
    private void AddPluginsComponents() => Owner.Add<AnalyticsController>();

    private static List<AdAvailabilityParameter> CreateAvailabilityParameters(AbTestData abTestData) =>
    [
        new(AdModule.Interstitial, CustomAdParametersType.BeforeFailInterstitialAvailable, _ => abTestData.isNeedShowInterstitialBeforeFail),
        new(AdModule.Interstitial, CustomAdParametersType.AfterFailInterstitialAvailable, _ => abTestData.isNeedShowInterstitialAfterFail),
        new(AdModule.Interstitial, CustomAdParametersType.BeforeSegmentInterstitialAvailable, _ => abTestData.isNeedShowInterstitialBeforeSegment),
        new(AdModule.Interstitial, CustomAdParametersType.AfterSegmentInterstitialAvailable, _ => abTestData.isNeedShowInterstitialAfterSegment),
    ];

    private static List<AdPlacementModel> CreateCustomAdvertisingPlacements() =>
    [
        Placement(CustomAdPlacementType.BeforeFail, CustomAdParametersType.BeforeFailInterstitialAvailable),
        Placement(CustomAdPlacementType.AfterFail, CustomAdParametersType.AfterFailInterstitialAvailable),
        Placement(CustomAdPlacementType.BeforeSegment, CustomAdParametersType.BeforeSegmentInterstitialAvailable),
        Placement(CustomAdPlacementType.AfterSegment, CustomAdParametersType.AfterSegmentInterstitialAvailable),
    ];

    /// <summary>A moment of the game's own, with its own switch beside the usual rules.</summary>
    private static AdPlacementModel Placement(string name, string condition) => new(AdModule.Interstitial, name, AdPlacementType.DefaultPlacement, [condition]);

    private void InitializationQueue_OnError(object service, InitializationStatus status) =>
        CustomDebug.Log($"[InitializationQueue] error: {service.GetType().Name}");
}
