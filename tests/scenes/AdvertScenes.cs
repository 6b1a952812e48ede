using Modules.Advertising;
using Modules.General;
using Modules.Max;

namespace Scenes;

/// <summary>Adverts, as the game shows them in place of real ones.</summary>
public sealed class AdvertScenes : SceneBook
{
    /// <summary>An advert is seen to its end and pays; the next one is closed too early and pays nothing.</summary>
    public IEnumerable<SceneStep> Adverts()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => AdvertisingManager.Instance is not null && GameManager.InstanceIfExist?.Sequencer is not null);
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        var results = new List<AdActionResultType>();
        yield return Until("one is there", static () => AdvertisingManager.Instance!.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, "Default"));
        yield return Do("ask for it", () => Ask(results));
        foreach (var step in Hand.SeeFilm())
            yield return step;
        yield return Until("it is paid", () => results is [AdActionResultType.Success]);
        yield return Until("another one is there", static () => AdvertisingManager.Instance!.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, "Default"));
        yield return Do("ask for it", () => Ask(results));
        yield return Watch("not interested", 1.5f);
        yield return Check("it has a tune of its own", static () => World.First<AdvertisingEditorCanvas>()!.GetBelow<Animator>()!.Get<AudioSource>() is { IsPlaying: true });
        yield return Do("press its button", static () => Hand.Click(Hand.FindButton("Noise")!));
        yield return Until("it is heard", static () => World.First<AdvertisingEditorCanvas>()!.Get<AudioSource>() is { IsPlaying: true });
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Until("it is not paid", () => results is [_, AdActionResultType.Skip]);
    }

    /// <summary>Adverts from a network of advertisers: a banner, one that interrupts, one that pays, and the screen for developers.</summary>
    public IEnumerable<SceneStep> Mediation()
    {
        Sheet.Eye();
        ZorlMaxSettings.Instance.Use("scene", "banner-unit", "interruption-unit", "film-unit");
        var results = new List<AdActionResultType>();
        var manager = new AdvertisingManager();
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        manager.Initialize([new MaxAdvertisingServiceImplementor()], new Player(), [new Kvor.Services.AdvertisingTestData()]);
        yield return Until("a banner comes by itself", () => manager.IsBannerShowing);
        yield return Watch("it stays", 1.5f);
        yield return Do("interrupt the player", () => manager.TryShowAdByModule(AdModule.Interstitial, "Default", results.Add));
        yield return Until("it covers the banner", () => manager is { IsFullScreenAdShowing: true, IsBannerShowing: false });
        yield return Watch("it can be left after five seconds", 5.5f);
        yield return Do("leave it", Hand.CloseFilm);
        yield return Until("it has paid nothing", () => results is [AdActionResultType.Skip]);
        yield return Until("the banner is back", () => manager.IsBannerShowing);
        yield return Do("see a film", () => manager.TryShowAdByModule(AdModule.RewardedVideo, "Default", results.Add));
        foreach (var step in Hand.SeeFilm())
            yield return step;
        yield return Until("it is paid, once", () => results is [_, AdActionResultType.Success]);
        yield return Do("open the developers' screen", ZorlMaxManager.ShowMediationDebugger);
        yield return Watch("read it", 1);
    }

    private sealed class Player : IAdvertisingNecessaryInfo
    {
        public event Action? OnPersonalDataDeletingDetect { add { } remove { } }
        public event Action<int>? OnPlayerLevelUpdate { add { } remove { } }

        public bool IsPersonalDataDeleted => false;

        public int CurrentPlayerLevel => 5;
    }

    private static void Ask(List<AdActionResultType> results) => AdvertisingManager.Instance!.TryShowAdByModule(AdModule.RewardedVideo, "Default", results.Add);
}
