using Modules.Advertising;
using Modules.General;

namespace Tests;

/// <summary>The desktop's own advertisements, as their back end tells of them.</summary>
public sealed class PretendAdvertsTest : EngineTest
{
    /// <summary>Pressed once more when it has gone, the key must not pay twice.</summary>
    [Theory]
    [InlineData(AdModule.Banner)]
    [InlineData(AdModule.Interstitial)]
    [InlineData(AdModule.RewardedVideo)]
    public void A_key_closes_what_is_shown_and_nothing_else(AdModule kind)
    {
        var told = new List<string>();
        var service = new EditorAdvertisingServiceImplementor(new AdvertisingEditorSettings());
        service.Initialize();
        var module = service.SupportedAdsModules.Single(one => ((EventAdsImplementor)one).AdModule == kind);
        module.OnAdShow += (_, _, result, _, _, _) => told.Add($"shown {result}");
        module.OnAdHide += (_, _, result, _, _) => told.Add($"hidden {result}");
        switch (module)
        {
            case IBanner banner:
                banner.ShowBanner("here");
                break;
            case IInterstitial interstitial:
                interstitial.ShowInterstitial("here");
                break;
            case IRewardedVideo film:
                film.ShowVideo("here");
                break;
        }
        Frames(2);
        for (int i = 0; i < 3; i++)
        {
            Keys.Report(Key.Escape);
            Frames(2);
        }
        Assert.Equal(["shown Success", "hidden Success"], told);
    }

    /// <summary>Whoever closes the game on a film that has run down has earned what it promised.</summary>
    [Theory]
    [InlineData(2, "")]
    [InlineData(6, "Success")]
    public void The_end_of_the_game_is_the_end_of_a_film(double seconds, string expected)
    {
        string told = "";
        var settings = Assets.Load<AdvertisingEditorSettings>("AdvertisingEditorSettings")!;
        var service = new EditorAdvertisingServiceImplementor(settings);
        service.Initialize();
        var film = service.SupportedAdsModules.OfType<IRewardedVideo>().Single();
        ((EventAdsImplementor)film).OnAdHide += (_, _, result, _, _) => told += result;
        film.ShowVideo("here");
        Frames(2);
        Frame(seconds);
        Application.End();
        Assert.Equal(expected, told);
    }
}
