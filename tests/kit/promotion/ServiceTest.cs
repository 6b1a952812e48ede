using Modules.CrossPromo;
using Modules.General;

namespace Tests.Kit.Promotion;

public sealed class ServiceTest : EngineTest
{
    private readonly CrossPromoService service = CrossPromoService.Instance;
    private readonly Tracker tracker = new();

    [Fact]
    public void Nobody_asks_before_the_campaign_is_known_and_then_one_is_always_ready()
    {
        Begin("""{ "xPromo_Window": [{ "PromotionName": "A", "Arts": [{ "ContentType": "VIDEO", "PortraitUrl": "film" }] }] }""");
        Frames(10);
        Assert.Equal(ConnectionStatus.Disconnected, service.ConnectionStatus);

        int ready = 0;
        service.AdAvailable += _ => ready++;
        tracker.Learn("spring");
        Frames(10);
        var source = (InGameVideoAdSource)service.GetAdSource(AdType.InGameVideo)!;
        Assert.Equal((true, false, 1), (service.IsAdAvailable(AdType.InGameVideo), service.IsAdAvailable(AdType.Interstitial), ready));

        var shown = source.CheckoutAdContentToShowInternal("Menu")!;
        Assert.Null(source.CheckoutAdContentToShowInternal("Menu"));
        Frames(3, seconds: 1);
        Assert.Equal((true, true, 2), (source.IsShowing, source.IsAdAvailable, ready));
        shown.SetImpressionResult(new AdImpressionResult(AdImpressionStatus.Ok, "Menu"));
        Assert.False(source.IsShowing);

        File.Delete(Path.Combine(Folder, "xpromo-cache", "context.json"));
        InGame(() =>
        {
            service.Disconnect();
            return true;
        });
        Frames(5);
        Assert.True(File.Exists(Path.Combine(Folder, "xpromo-cache", "context.json")));
        Assert.False(source.IsAdAvailable);
    }

    [Theory]
    [InlineData(AdImpressionStatus.Ok, false, "hide Success")]
    [InlineData(AdImpressionStatus.Ok, true, "hide Success, click")]
    [InlineData(AdImpressionStatus.Busy, false, "hide Error")]
    [InlineData(AdImpressionStatus.NotAvailable, false, "hide NotAvailable")]
    [InlineData(AdImpressionStatus.None, false, "")]
    public void The_advertising_manager_hears_how_it_ended(AdImpressionStatus status, bool isClicked, string reports)
    {
        var module = new CrossPromoAdvertisingServiceImplementor(new Facts(), new CrossPromoAbTestData(), tracker).SupportedAdsModules[0];
        var heard = new List<string>();
        module.OnAdHide += (_, _, result, _, _) => heard.Add($"hide {result}");
        module.OnAdClick += (_, _, _) => heard.Add("click");
        InGame(() =>
        {
            service.RaiseAdClosedEvent(AdType.InGameVideo, new AdImpressionResult(AdImpressionStatus.Ok, ""));
            service.RaiseAdClosedEvent(AdType.Interstitial, new AdImpressionResult(status, "") { IsClicked = isClicked });
            return true;
        });
        Assert.Empty(heard);
        Frame();
        Assert.Equal(reports, string.Join(", ", heard));
    }

    private void Begin(string catalogue)
    {
        Network.Pretended = true;
        string folder = Directory.CreateDirectory(Path.Combine(Folder, "server")).FullName;
        File.WriteAllText(Path.Combine(folder, "catalogue.json"), catalogue);
        File.WriteAllText(Path.Combine(folder, "film"), "film");
        service.Initialize(new Settings(folder), new Facts(), new CrossPromoAbTestData(), tracker);
    }

    private sealed class Settings(string folder) : ICrossPromoSettings
    {
        public IApiClient CreateApiClient() => new FolderApiClient(folder);
    }

    private sealed class Facts : IAdvertisingNecessaryInfo
    {
        public event Action? OnPersonalDataDeletingDetect { add { } remove { } }
        public event Action<int>? OnPlayerLevelUpdate { add { } remove { } }

        public bool IsPersonalDataDeleted => false;

        public int CurrentPlayerLevel => 1;
    }

    private sealed class Tracker : ICrossPromoTracker
    {
        public event Action? OnConversionDataReceived;

        public string CampaignName { get; private set; } = "";

        public void Learn(string campaign)
        {
            CampaignName = campaign;
            MainThread.Post(() => OnConversionDataReceived?.Invoke());
        }

        public void Initialize() { }

        public void TrackImpression(ICrossPromoAdData data, string placement, string version) { }

        public void TrackClickAndOpenStore(ICrossPromoAdData data, string placement, string version) { }

        public void TrackAdShow(string eventName, string status, ICrossPromoAdData data, string? isWatched) { }
    }
}
