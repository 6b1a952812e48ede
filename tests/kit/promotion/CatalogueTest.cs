using Modules.CrossPromo;
using Modules.General;

namespace Tests.Kit.Promotion;

public sealed class CatalogueTest : EngineTest
{
    [Theory]
    [InlineData("""{ "xPromo_Cord": [{ "Arts": [{ "ContentType": "VIDEO" }] }] }""", "", "")]
    [InlineData("""{ "xPromo_Inter": [null, { "AppName": "A" }, { "AppName": "B", "Arts": [null, { "ContentType": "video" }] }], "new": 1 }""", "", "")]
    [InlineData("""{ "xPromo_Window": [{ "AppName": "A", "Arts": [{ "ContentType": "VIDEO" }] }] }""", "", "A")]
    [InlineData(
        """
        {
          "xPromo_Window": [{ "AppName": "A", "Arts": [{ "ContentType": "IMAGE" }, { "ContentType": "VIDEO" }] }],
          "xPromo_Inter": [{ "AppName": "B", "Arts": [{ "ContentType": "PLAYABLE" }] }]
        }
        """,
        "B",
        ""
    )]
    [InlineData(
        """
        { "xPromo_Inter": [
          { "AppName": "A", "Priority": 5, "Arts": [{ "ContentType": "IMAGE" }] },
          { "AppName": "B", "Priority": 1, "Arts": [{ "ContentType": "IMAGE" }] },
          { "AppName": "C", "Priority": 5, "Arts": [{ "ContentType": "IMAGE" }] }
        ] }
        """,
        "B A C",
        ""
    )]
    public void Only_what_can_be_shown_comes_and_the_most_important_first(string json, string interstitials, string windows)
    {
        var catalogue = new AdSourcesConfiguration(json);
        Assert.Equal(interstitials, Names(catalogue.Interstitial?.CreateAdImpressionQueue().Queue));
        Assert.Equal(windows, Names(catalogue.InGameVideo?.CreateAdImpressionQueue().Queue));
        Assert.Equal(interstitials.Length > 0, catalogue.AffectedAdTypes.Contains(AdType.Interstitial));
        Assert.Equal(windows.Length > 0, catalogue.AffectedAdTypes.Contains(AdType.InGameVideo));
    }

    [Fact]
    public void Games_that_the_player_has_lose_their_turn()
    {
        var store = new Store();
        NativeHost.Start();
        NativeHost.Current!.Register("com.vantorel.crosspromo.CrossPromoUtils", store);
        var queue = Waterfall("A", "B", "");

        store.Installed = ["A"];
        Assert.Equal(["B", "", "B", ""], Take(queue, 4));
        store.Installed = ["A", "B"];
        Assert.Equal(["", ""], Take(queue, 2));

        var owned = Waterfall("A", "B");
        Assert.Equal(["none", "none"], Take(owned, 2));
        store.Installed = ["B"];
        Assert.Equal(["A", "A"], Take(owned, 2));
    }

    [Fact]
    public void A_new_catalogue_goes_on_where_the_old_one_was()
    {
        var queue = Waterfall("A", "B", "C", "D", "E");
        Take(queue, 4);
        queue.RefreshQueue(Waterfall("F", "G"));
        Assert.Equal(["F", "G"], Take(queue, 2));
        queue.RefreshQueue(new AdImpressionWaterfall<IInterstitialAdData>(null));
        Assert.Null(queue.GetNextItem());
        queue.RefreshQueue(Waterfall("H", "I"));
        Assert.Equal(["H"], Take(queue, 1));
    }

    private static AdImpressionWaterfall<IInterstitialAdData> Waterfall(params string[] links) =>
        new(links.Select(static link => new InterstitialAdData(new PromotionModel { AppDeepLink = link }, null, null, null)));

    private static string[] Take(AdImpressionWaterfall<IInterstitialAdData> queue, int count) =>
        [.. Enumerable.Range(0, count).Select(_ => queue.GetNextItem()?.DeepLink ?? "none")];

    private static string Names(IEnumerable<ICrossPromoAdData>? promotions) => string.Join(' ', promotions?.Select(static one => one.AppName) ?? []);

    private sealed class Store
    {
        public string[] Installed { get; set; } = [];

        public bool isApplicationInstalled(string identifier) => Installed.Contains(identifier);
    }
}
