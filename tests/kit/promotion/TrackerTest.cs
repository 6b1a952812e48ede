using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General;

namespace Tests.Kit.Promotion;

public sealed class TrackerTest : EngineTest
{
    private readonly PromotionServer server = new();
    private readonly Library library = new();
    private readonly AppsFlyerCrossPromoTracker tracker = new();

    private readonly InterstitialAdData game = new(
        new PromotionModel { StoreId = "a/../b?c", MediaSource = "M&pid=X", CampaignName = "C", CampainId = "I", PromotionName = "P", CurrentAppId = "A", AppBundleId = "com.b" },
        null,
        null,
        null
    );

    public TrackerTest()
    {
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        ServerSettings.Instance.UseOne(server.Address);
        NativeHost.Start();
        NativeHost.Current!.Register("com.zorllibset.ZorlAppsFlyerManager.ZorlAppsFlyerManager", library);
        ZorlAppsFlyerManager.SetUserConsent(true);
    }

    [Fact]
    public void The_campaign_is_told_once_and_an_unknown_one_has_a_name()
    {
        int told = 0;
        tracker.OnConversionDataReceived += () => told++;
        Assert.Equal("", tracker.CampaignName);
        InGame(() =>
        {
            tracker.Initialize();
            return true;
        });
        library.ConversionData!.Invoke("OnCallback", [""]);
        library.ConversionData.Invoke("OnCallback", ["Spring"]);
        Assert.Equal((1, "Spring"), (told, tracker.CampaignName));
    }

    [Fact]
    public void Names_of_strangers_lead_nowhere_else()
    {
        Finish(async () =>
        {
            tracker.Initialize();
            tracker.TrackImpression(game, "L", "V");
            while (server.Requests.IsEmpty)
                await Task.Yield();
        });
        Assert.Matches(
            "^/seen/a%2F..%2Fb%3Fc\\?pid=M%26pid%3DX&c=C&af_c_id=I&af_ad=P&af_siteid=A&af_sub1=V&af_sub2=L&af_sub5=A&advertising_id=[^&]+$",
            server.Requests.First().Address
        );
    }

    [Fact]
    public void What_is_not_known_is_not_sent()
    {
        bool? isHeard = null;
        Finish(async () =>
        {
            ZorlAppsFlyerManager.TrackCrossPromoClick("b", new Dictionary<string, string> { ["pid"] = null!, ["c"] = "C" }, heard => isHeard = heard);
            while (isHeard is null)
                await Task.Yield();
        });
        Assert.Equal("/followed/b?c=C", server.Requests.Single().Address);
    }

    [Theory]
    [InlineData("True", "pid status ad advertising_id appname is_watched")]
    [InlineData("", "pid status ad advertising_id appname")]
    public void A_showing_is_told_to_the_library_alone(string isWatched, string keys)
    {
        InGame(() =>
        {
            tracker.Initialize();
            tracker.TrackAdShow("SHOW", "seen", game, isWatched);
            return true;
        });
        Assert.Equal(("SHOW", keys), library.Event);
    }

    protected override void CleanUp() => server.Dispose();

    public sealed class Library
    {
        public Modules.Corvex.Java.JavaProxy? ConversionData { get; private set; }

        public (string Name, string Keys) Event { get; private set; }

        public void ZorlAppsFlyerSetUserConsent(bool isConsentAvailable) { }

        public string ZorlAppsFlyerGetCampaignName() => "";

        public void ZorlAppsFlyerInit(string key, string device, bool isDebug, Modules.Corvex.Java.JavaProxy started, Modules.Corvex.Java.JavaProxy conversionData) =>
            ConversionData = conversionData;

        public void ZorlAppsFlyerLogRichEvent(string eventName, int count, string[] keys, string[] values) => Event = (eventName, string.Join(' ', keys));
    }
}
