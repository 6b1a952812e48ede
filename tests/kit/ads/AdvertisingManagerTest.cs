using Modules.Advertising;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;

namespace Tests.Kit.Ads;

/// <summary>Who may be interrupted when, who is paid, and what each level offers.</summary>
public sealed class AdvertisingManagerTest : EngineTest
{
    private readonly AdvertisingManager manager = new();
    private readonly BackEnd backEnd = new();
    private readonly Player player = new() { CurrentPlayerLevel = 5 };
    private readonly Rules rules = new();
    private readonly List<AdActionResultType> answers = [];

    public AdvertisingManagerTest()
    {
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        manager.Initialize([backEnd], player, [rules, new Offers()]);
        Frame();
    }

    [Fact]
    public void Each_request_is_answered_with_what_became_of_it()
    {
        Ask(AdModule.RewardedVideo, "Default");
        Assert.Empty(answers);
        // Whoever comes second is refused, and the first still hears of his own.
        Ask(AdModule.RewardedVideo, "Default");
        Ask(AdModule.Interstitial, "Default");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Skip, "", "");
        Ask(AdModule.RewardedVideo, "Default");
        backEnd.Video.Invoke_OnAdShow(AdActionResultType.Error, 0, "broken", "");
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.NotReachable);
        Ask(AdModule.RewardedVideo, "Default");
        Assert.Equal([AdActionResultType.NotAvailable, AdActionResultType.NotAvailable, AdActionResultType.Skip, AdActionResultType.Error, AdActionResultType.NoInternet], answers);
    }

    [Fact]
    public void An_interruption_needs_all_rules_of_its_moment()
    {
        Assert.True(Is("Default"));
        Assert.True(Is("BeforeResult"));
        // Its own switch is off.
        Assert.False(Is("SettingsOpen"));
        // Nobody has added it: the usual rules hold.
        Assert.True(Is("SomethingNew"));
        player.CurrentPlayerLevel = 2;
        Assert.False(Is("Default"));
        Assert.True(Is("9ChestInterstitial"));
        player.CurrentPlayerLevel = 3;
        manager.LockAd(AdModule.Interstitial, "one");
        manager.LockAd(AdModule.Interstitial, "one");
        manager.UnlockAd(AdModule.Interstitial, "one");
        Assert.False(Is("Default"));
        manager.UnlockAd(AdModule.Interstitial, "one");
        Assert.True(Is("Default"));
        player.IsPersonalDataDeleted = true;
        Assert.False(Is("Default"));
        player.IsPersonalDataDeleted = false;

        Ask(AdModule.Interstitial, "Default");
        backEnd.Full.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        // Nobody is interrupted twice within half a minute.
        Ask(AdModule.Interstitial, "9ChestInterstitial");
        Assert.Equal([AdActionResultType.Success, AdActionResultType.NotAvailable], answers);

        bool Is(string moment) => manager.IsAdModuleByPlacementAvailable(AdModule.Interstitial, moment);
    }

    [Fact]
    public void The_statistics_hear_what_becomes_of_each_request()
    {
        var heard = new Recorder();
        Services.CreateServiceSingleton<IAnalyticsManager, Recorder>(heard);
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.NotReachable);
        Ask(AdModule.RewardedVideo, "Chest");
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        backEnd.Video.IsVideoAvailable = false;
        Ask(AdModule.RewardedVideo, "Chest");
        backEnd.Video.Invoke_OnAdRespond(3, AdActionResultType.Success, "", "u");
        backEnd.Video.IsVideoAvailable = true;
        Ask(AdModule.RewardedVideo, "Chest");
        backEnd.Video.Invoke_OnAdShow(AdActionResultType.Success, 5, "", "u");
        backEnd.Video.Invoke_OnAdClick("u");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Skip, "", "u");
        Assert.Equal(
            [
                "test_video_availability_check ad_availability_status=False session_id= placement=Chest error_description=NoInternet",
                "test_video_availability_check ad_availability_status=False session_id= placement=Chest error_description=NoAdAvailable",
                "test_video_answer delay=3 unit_id=u status=Success error_description= session_id=",
                "test_video_availability_check ad_availability_status=True session_id= placement=Chest error_description=",
                "test_video_show delay=5 placement=Chest unit_id=u status=Success error_description= session_id=",
                "test_video_click placement=Chest unit_id=u session_id=",
            ],
            heard.Events.Select(static one => one.Split(" eventId")[0])
        );
    }

    [Fact]
    public void Who_does_nothing_is_looked_after_without_litter()
    {
        rules.isNeedShowInactivityInterstitial = true;
        rules.delayBetweenInactivityInterstitials = 60;
        Assert.Equal(0, BytesInHundred(() => manager.IsAdModuleByPlacementAvailable(AdModule.Interstitial, "Inactivity")));
        rules.delayBetweenInactivityInterstitials = 0;
        backEnd.Full.IsInterstitialAvailable = false;
        Assert.Equal(0, BytesInHundred(() => manager.IsAdModuleByPlacementAvailable(AdModule.Interstitial, "Inactivity")));
    }

    /// <summary>A level waits for the answer before it goes on.</summary>
    [Fact]
    public void A_broken_rule_and_a_broken_back_end_are_answers_too()
    {
        manager.Initialize(
            [],
            player,
            [rules, new Offers()],
            [new(AdModule.Interstitial, "Broken", static _ => throw new DivideByZeroException())],
            [new(AdModule.Interstitial, "Moment", "Default", ["Broken"])]
        );
        Ask(AdModule.Interstitial, "Moment");
        backEnd.Video.IsBroken = true;
        Ask(AdModule.RewardedVideo, "Default");
        Assert.Equal([AdActionResultType.NotAvailable, AdActionResultType.Error], answers);
        Assert.False(manager.IsFullScreenAdShowing);
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void Everybody_has_one_answer_whoever_fails_and_however_often_the_end_is_told()
    {
        manager.OnAdHide += static (_, _) => throw new InvalidOperationException("deaf");
        Ask(AdModule.RewardedVideo, "Default");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        Assert.Equal([AdActionResultType.Success], answers);
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void Whoever_asks_for_the_next_film_at_the_end_of_one_has_an_answer_of_his_own()
    {
        var sounds = new SceneObject("sounds").Add<SoundManager>();
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        var told = new List<string>();
        manager.OnAdHide += (_, _) =>
        {
            if (told.Count > 0)
                return;
            manager.TryShowAdByModule(AdModule.RewardedVideo, "Default", result => told.Add($"second {result}"));
            backEnd.Video.Invoke_OnAdShow(AdActionResultType.Success, 0, "", "");
        };
        manager.TryShowAdByModule(AdModule.RewardedVideo, "Default", result => told.Add($"first {result}"));
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        Assert.Equal(["first Success"], told);
        Assert.False(sounds.IsSoundEnabled, "The game is heard over the second film.");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Skip, "", "");
        Assert.Equal(["first Success", "second Skip"], told);
        Assert.True(sounds.IsSoundEnabled);
    }

    /// <summary>Some networks report it a moment after the film has gone.</summary>
    [Fact]
    public void A_reward_that_follows_a_closed_film_is_paid_once()
    {
        Ask(AdModule.RewardedVideo, "Default");
        foreach (var told in (AdActionResultType[])[AdActionResultType.Skip, AdActionResultType.Success, AdActionResultType.Success])
            backEnd.Video.Invoke_OnAdHide(told, "", "");
        Assert.Equal([AdActionResultType.Skip, AdActionResultType.Success], answers);

        // Whoever has begun another film since waits for that one's.
        Ask(AdModule.RewardedVideo, "Default");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Skip, "", "");
        manager.TryShowAdByModule(AdModule.RewardedVideo, "Default");
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        Assert.Equal([AdActionResultType.Skip, AdActionResultType.Success, AdActionResultType.Skip], answers);

        // What interrupts pays nobody, and the game has gone on.
        Ask(AdModule.Interstitial, "Default");
        backEnd.Full.Invoke_OnAdHide(AdActionResultType.Skip, "", "");
        backEnd.Full.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        Assert.Equal(4, answers.Count);
    }

    /// <summary>What it offered may have been declined meanwhile, and when it comes back it may offer something better.</summary>
    [Theory]
    [InlineData("", "Skip Success")]
    [InlineData("lock", "Skip")]
    [InlineData("go", "Skip")]
    [InlineData("go return", "Skip")]
    [InlineData("end", "Skip")]
    public void A_button_takes_a_late_reward_while_its_offer_stands(string meanwhile, string expected)
    {
        using var content = new ContentFixture();
        content.Write("Film.yaml", """
            CanvasRect:
            Button:
            SingleRewardedVideoButton: { rewardButton: ., videoImageComponent: Film, advertisingLoaderComponent: Loader, counter: Counter }
            children: { Film: , Loader: , Counter: { Label: } }
            """);
        Services.CreateServiceSingleton<IAdvertisingManager, AdvertisingManager>(manager);
        var button = Assets.Load<SingleRewardedVideoButton>("Film")!.Copy();
        List<AdActionResultType> heard = [];
        button.OnRewardedVideoShown += heard.Add;
        button.Initialize("Default");
        button.Get<Button>()!.Click();
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Skip, "", "");
        foreach (string step in meanwhile.Split(' '))
        {
            if (step == "lock")
                button.SetInteractable(false);
            else if (step == "end")
                button.Owner.DestroyNow();
            else if (step.Length > 0)
                button.Owner.IsActive = step == "return";
        }
        backEnd.Video.Invoke_OnAdHide(AdActionResultType.Success, "", "");
        Assert.Equal(expected, string.Join(' ', heard));
    }

    /// <summary>First come the main offers, then the others in turns.</summary>
    [Theory]
    [InlineData(1, RewardedVideoShowingAdsState.None)]
    [InlineData(2, RewardedVideoShowingAdsState.FreeReward)]
    [InlineData(3, RewardedVideoShowingAdsState.Rewarded)]
    [InlineData(4, RewardedVideoShowingAdsState.None)]
    [InlineData(5, RewardedVideoShowingAdsState.Rewarded)]
    public void Each_level_has_its_offer(int level, RewardedVideoShowingAdsState offer)
    {
        player.CurrentPlayerLevel = level;
        Assert.Equal((offer, 70), (manager.GetPlacementSettings("Chest").showAdsState, manager.GetPlacementSettings("Chest").reward));
        Assert.Contains("Nowhere is not valid", Assert.Throws<ArgumentException>(() => manager.GetPlacementSettings("Nowhere")).Message);
    }

    private void Ask(AdModule module, string moment) => manager.TryShowAdByModule(module, moment, answers.Add);

    private sealed class Player : IAdvertisingNecessaryInfo
    {
        public event Action? OnPersonalDataDeletingDetect { add { } remove { } }
        public event Action<int>? OnPlayerLevelUpdate { add { } remove { } }

        public bool IsPersonalDataDeleted { get; set; }

        public int CurrentPlayerLevel { get; set; }
    }

    private sealed class Rules : IInGameAdvertisingAbTestData
    {
        public Dictionary<AdModule, float> advertisingAvailabilityEventInfo { get; set; } = [];
        public int minLevelForBannerShowing { get; set; }
        public int minLevelForInterstitialShowing { get; set; } = 2;
        public float delayBetweenInterstitials { get; set; } = 30;
        public bool isNeedShowInterstitialBeforeResult { get; set; } = true;
        public bool isNeedShowInterstitialAfterResult { get; set; }
        public bool isNeedShowInterstitialAfterBackground { get; set; }
        public bool isNeedShowInactivityInterstitial { get; set; }
        public float delayBetweenInactivityInterstitials { get; set; }
        public bool isNeedShowSettingsOpenInterstitials { get; set; }
        public bool isNeedShowSettingsCloseInterstitials { get; set; }
        public bool isNeedShowGalleryOpenInterstitials { get; set; }
        public bool isNeedShowGalleryCloseInterstitials { get; set; }
        public bool isNeedShowInGameRestartInterstitial { get; set; }
        public bool isNeedShow9ChestInterstitial { get; set; } = true;
        public bool isNeedShowInterstitialAfterSegment { get; set; }
    }

    private sealed class Offers : IAbTestRewardSettingsData
    {
        public IReadOnlyList<RvPlacementAbTestData> GetRewardsSettings() =>
        [
            new("Chest", new AbTestRvSettings
            {
                RewardedMain = [RewardedVideoShowingAdsState.None, RewardedVideoShowingAdsState.FreeReward],
                RewardedLoop = [RewardedVideoShowingAdsState.Rewarded, RewardedVideoShowingAdsState.None],
                RewardValue = 70,
            }),
        ];
    }

    /// <summary>It always has one, and shows it until the test says otherwise.</summary>
    private sealed class BackEnd : IAdvertisingService
    {
        public BackEnd() => SupportedAdsModules = [Video = new Film(this), Full = new Interruption(this)];

        public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

        public Film Video { get; }

        public Interruption Full { get; }

        public bool IsSupportedByCurrentPlatform => true;

        public string ServiceName => "test";

        public IReadOnlyList<IEventAds> SupportedAdsModules { get; }

        public bool IsAsyncInitializationEnabled => false;

        public void PreInitialize() { }

        public void SetUserConsent(bool isConsentAvailable) { }

        public void Initialize() => OnServiceInitialized?.Invoke(this, InitializationStatus.Success);
    }

    private sealed class Film(IAdvertisingService service) : RewardedVideoModuleImplementor(service)
    {
        public override bool IsVideoAvailable { get; set; } = true;

        public bool IsBroken { get; set; }

        public override void ShowVideo(string placementName)
        {
            if (IsBroken)
                throw new TimeoutException();
        }
    }

    private sealed class Interruption(IAdvertisingService service) : InterstitialModuleImplementor(service)
    {
        public override bool IsInterstitialAvailable { get; set; } = true;

        public override void ShowInterstitial(string placementName) { }
    }
}
