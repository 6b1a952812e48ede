using Kvor.Services;
using Modules.Advertising;
using Modules.CrossPromo;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Promotions of the makers' other games, which are invented here.</summary>
public sealed class PromotionScenes : SceneBook
{
    /// <summary>What stands before the camera when the film about another game is made: "promotion-stage Nap".</summary>
    public IEnumerable<SceneStep> PromotionStage(string name = "Pots")
    {
        Assets.Load<SceneObject>("Scenes/Promotions/" + name)!.Copy();
        yield return Watch("the film", 6);
    }

    /// <summary>Another game over the whole screen: a film, a page to play with, a last picture. It is left, and a second one leads to its shop.</summary>
    public IEnumerable<SceneStep> Promotion()
    {
        var tracker = Begin();
        AdImpressionResult? result = null;
        yield return Until("one is ready", static () => CrossPromoService.Instance.IsAdAvailable(AdType.Interstitial));
        yield return Do("show it", () => CrossPromoService.Instance.ShowAd(AdType.Interstitial, "Scene", seen => result = seen));
        yield return Until("the film runs", () => Patiently(static () => Film is { IsPlaying: true, Picture: > 2 }));
        yield return Check("nobody can leave yet", static () => Hand.FindButton("Skip") is null && Hand.FindButton("Close") is null);
        yield return Until("it can be skipped", () => Patiently(static () => Hand.FindButton("Skip") is not null), 5);
        yield return Do("enough of it", static () => Hand.Click(Hand.FindButton("Skip")!));
        yield return Until("a page to play with", () => Patiently(static () => World.Find("Frame")?.GetBelow<RawImage>()?.Texture is not null));
        yield return Watch("look at it", 1);
        yield return Do("later", static () => Hand.Click(Hand.FindButton("Close")!));
        yield return Watch("the last picture", 1.5f);
        yield return Do("enough", static () => Hand.Click(Hand.FindButton("Close")!));
        yield return Until("it is over", () => result is { Status: AdImpressionStatus.Ok, IsClicked: false, IsWatched: false });

        yield return Until("the next game is ready", static () => CrossPromoService.Instance.IsAdAvailable(AdType.Interstitial));
        yield return Do("show it", () => CrossPromoService.Instance.ShowAd(AdType.Interstitial, "Scene", seen => result = seen));
        yield return Until("to the end", () => Patiently(static () => World.Find("Picture")?.Get<RawImage>() is { IsRunning: true }), 9);
        yield return Watch("the last picture", 0.5f);
        yield return Do("that one!", static () => Hand.Click(World.Find("Anywhere")!.Get<Button>()!));
        yield return Until("its shop opens", () => result is { IsClicked: true, IsWatched: true } && tracker.Opened == "https://naptycoon.invalid/");
    }

    /// <summary>A small window in the menu with another game's film, which begins anew until somebody clicks it.</summary>
    public IEnumerable<SceneStep> PromotionWindow()
    {
        var tracker = Begin();
        foreach (var _ in new MenuScenes().Menu())
            break;
        var window = World.Find("Main")!.GetBelow<InGameVideoViewController>(evenInactive: true)!;
        AdImpressionResult? result = null;
        window.AdClosed += (_, seen) => result = seen;
        window.Owner.IsActive = true;
        yield return Until("a film runs in it", () => Patiently(() => window.IsPlaying));
        yield return Watch("a look", 1.5f);
        yield return Until("to its end, and again", () => Patiently(() => window.GetBelow<AdVideoPlayer>()!.IsWatched), 9);
        yield return Do("what is that?", () => Hand.Click(window.GetBelow<Button>()!));
        yield return Until("its shop opens", () => tracker.Opened == "https://newtonsducks.invalid/");
        yield return Do("the menu closes", () => window.Owner.IsActive = false);
        yield return Until("it was watched", () => result is { IsWatched: true, IsClicked: true });
        yield return Do("and comes again", () => window.Owner.IsActive = true);
        yield return Until("with another game", () => Patiently(() => window.IsPlaying), 5);
        yield return Watch("a look", 1.5f);
    }

    /// <summary>The game with promotions switched on: a window in the menu, and one over the whole screen where an advert may interrupt.</summary>
    public IEnumerable<SceneStep> GameWithPromotions()
    {
        StartOptions.HasCrossPromotion = true;
        // Nobody is interrupted while he thinks about a rating.
        RateUsSettings.Instance.WasGameRateShown = true;
        ServicesHub.Instance.PlayerDataService.CurrentLevel = 4;
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("a level begins", static () => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null);
        yield return Do("home", static () => GameManager.Instance!.Sequencer!.ExecuteTransition(Transition.ToMain));
        yield return Until("the menu, and a film in it", () => Patiently(static () => World.First<InGameVideoViewController>() is { IsPlaying: true }), 8);
        yield return Watch("a look", 1.5f);
        AdActionResultType? result = null;
        yield return Do("a moment for an advert", () => AdvertisingManager.Instance!.TryShowAdByModule(AdModule.Interstitial, "AfterFail", seen => result = seen));
        yield return Until("a game instead", () => Patiently(static () => Film is { IsPlaying: true, Picture: > 2 }));
        yield return Check("everything else is silent", static () => !Services.SoundManager!.IsMusicEnabled);
        yield return Until("it can be skipped", () => Patiently(static () => Hand.FindButton("Skip") is not null), 5);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Watch("a page", 0.5f);
        yield return Do("later", static () => Hand.Click(Hand.FindButton("Close")!));
        yield return Watch("the last picture", 0.5f);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Until("the game goes on", () => result == AdActionResultType.Success);
        yield return Until("with its music", static () => Services.SoundManager!.IsMusicEnabled);
    }

    private static FilmPlayer? Film => World.First<InterstitialViewController>()?.GetBelow<FilmPlayer>();

    private static Diary Begin()
    {
        Stage.Camera();
        Network.Pretended = true;
        var tracker = new Diary();
        var data = new CrossPromoAbTestData();
        PromotionLook.Instance.PutOn(data);
        CrossPromoService.Instance.Initialize(CrossPromoSettings.Instance, new Player(), data, tracker);
        return tracker;
    }

    /// <summary>Films and pages are read in real time, which a test's frames outrun.</summary>
    private static bool Patiently(Func<bool> condition)
    {
        if (condition())
            return true;
        Thread.Sleep(2);
        return false;
    }

    private sealed class Player : IAdvertisingNecessaryInfo
    {
        public event Action? OnPersonalDataDeletingDetect { add { } remove { } }
        public event Action<int>? OnPlayerLevelUpdate { add { } remove { } }

        public bool IsPersonalDataDeleted => false;

        public int CurrentPlayerLevel => 5;
    }

    /// <summary>Notes what would be told and opened.</summary>
    private sealed class Diary : ICrossPromoTracker
    {
        public event Action? OnConversionDataReceived { add { } remove { } }

        public string CampaignName => "scene";

        public string Opened { get; private set; } = "";

        public void Initialize() { }

        public void TrackImpression(ICrossPromoAdData data, string placement, string version) => Log.Info($"{data.AppName} is seen: {placement}");

        public void TrackClickAndOpenStore(ICrossPromoAdData data, string placement, string version) => Opened = data.StoreUrl;

        public void TrackAdShow(string eventName, string status, ICrossPromoAdData data, string? isWatched) => Log.Info($"{eventName}: {status}, watched: {isWatched}");
    }
}
