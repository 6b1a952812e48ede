using Modules.Advertising;
using Modules.AppsFlyer;
using Modules.CrossPromo;
using Modules.General;

namespace Tests;

/// <summary>Whatever is wrong with a promotion's files, the player gets back to his game.</summary>
public sealed class PromotionViewTest : EngineTest
{
    [Theory]
    [InlineData("", "Close")]
    [InlineData("broken film", "Close")]
    [InlineData("missing film", "Close")]
    [InlineData("missing film, picture", "Skip, Close")]
    [InlineData("missing page", "Close")]
    [InlineData("missing page, picture", "Close")]
    [InlineData("film, broken page, picture", "Skip, Close")]
    [InlineData("page", "Close")]
    public void There_is_always_a_way_out(string files, string buttons)
    {
        AdImpressionResult? result = null;
        var content = new InterstitialAdContent(new InterstitialAdData(new PromotionModel(), null, null, null), Make("film"), Make("page"), Make("picture"));
        content.AddImpressionCallback(static _ => throw new InvalidOperationException("deaf"));
        content.AddImpressionCallback(seen => result = seen);
        Assets.Load<InterstitialViewController>("InterstitialPromo/InterstitialView")!.Copy().ShowAd(content);
        foreach (string button in buttons.Split(", "))
        {
            FramesUntil(() => Find(button) is not null);
            Find(button)!.Click();
        }
        Frames(30);
        Assert.Equal(AdImpressionStatus.Ok, result?.Status);
        Assert.Null(World.First<InterstitialViewController>());
        Assert.Single(TakeErrors());

        ContentFileDescriptor? Make(string kind)
        {
            if (files.Split(", ").FirstOrDefault(file => file.EndsWith(kind, StringComparison.Ordinal)) is not { } wanted)
                return null;
            string path = Path.Combine(Directory.CreateDirectory(Folder).FullName, kind);
            string name = kind switch { "film" => "Pots.webp", "page" => "Pots-page.html", _ => "Pots-card.jpg" };
            if (wanted == kind)
                File.Copy(Path.Combine(Folders.StreamedFiles, "Promotions", name), path);
            else if (wanted.StartsWith("broken", StringComparison.Ordinal))
                File.WriteAllText(path, "?");
            return new ContentFileDescriptor(path, null);
        }
    }

    /// <summary>Remote tests may let the promotion stay when its store opens.</summary>
    [Fact]
    public void A_film_can_be_left_after_a_look_at_the_store()
    {
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        ZorlAppsFlyerManager.SetUserConsent(true);
        var data = new CrossPromoAbTestData { xPromoInterstitialCloseOnCLick = false, xPromoInterstitialIsVideoLooped = true };
        CrossPromoService.Instance.Initialize(CrossPromoSettings.Instance, new AdsNecessaryInfoServiceImplementation(), data, new AppsFlyerCrossPromoTracker());
        var film = new ContentFileDescriptor(Path.Combine(Folders.StreamedFiles, "Promotions", "Pots.webp"), null);
        var content = new InterstitialAdContent(new InterstitialAdData(new PromotionModel(), null, null, null), film, null, null);
        Assets.Load<InterstitialViewController>("InterstitialPromo/InterstitialView")!.Copy().ShowAd(content);
        Frames(2);
        Find("Play")!.Click();
        Frames(30, seconds: 0.1);
        Assert.NotNull(Find("Close"));
    }

    private static Button? Find(string name)
    {
        var all = new List<Button>();
        World.All(all);
        return all.Find(one => one.Owner.Name == name && one.CanBeUsed);
    }
}
