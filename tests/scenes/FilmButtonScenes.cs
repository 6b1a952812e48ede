using Modules.Advertising;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Buttons that cost an advert.</summary>
public sealed class FilmButtonScenes : SceneBook
{
    /// <summary>A button that plays an advert and pays for it; without a network it says so, and without an advert it waits for one.</summary>
    public IEnumerable<SceneStep> FilmButton()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => AdvertisingManager.Instance is not null && GameManager.InstanceIfExist?.Sequencer is not null);
        var network = ReachabilityHandler.Instance;
        network.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        var sheet = Assets.Load<SceneObject>("Scenes/FilmButton")!.Copy();
        sheet.Get<Canvas>()!.Camera = UiManager.Instance!.UiCamera;
        var button = sheet.GetBelow<RewardedVideoAdvertisingButton>()!;
        var answer = World.Find("Answer")!.Get<Label>()!;
        button.OnRewardedVideoShown = type => answer.Text = $"{type}";
        button.Initialize("Default");
        yield return Until("one is there", static () => AdvertisingManager.Instance!.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, "Default"));
        yield return Do("press it", () => Hand.Click(button));
        foreach (var step in Hand.SeeFilm())
            yield return step;
        yield return Until("it is paid", () => answer.Text == "Success");

        yield return Watch("the film leaves", 0.5f);
        yield return Do("pull the plug", () => network.SetNetworkStatus(NetworkStatus.NotReachable));
        yield return Do("press it", () => Hand.Click(button));
        yield return Until("a popup says why", static () => UiManager.Instance!.PopupManager.ActiveItem is NoInternetPopupBase);
        yield return Watch("it was not paid", 1);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Watch("it goes", 0.5f);

        yield return Do("the plug is in, but no film is there", () =>
        {
            network.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
            AdvertisingManager.Instance!.LockAd(AdModule.RewardedVideo, "scene");
        });
        yield return Do("press it", () => Hand.Click(button));
        yield return Until("it waits", () => answer.Text is "NotAvailable" or "Error");
        yield return Watch("it counts down", 2.4f);
        yield return Do("one arrives", static () => AdvertisingManager.Instance!.UnlockAd(AdModule.RewardedVideo, "scene"));
        // Nobody has to press again.
        foreach (var step in Hand.SeeFilm())
            yield return step;
        yield return Until("it is paid", () => answer.Text == "Success");
        yield return Check("it counts no more", () => button.Transform.Children.Single(static part => part.Owner.Name == "Counter").Get<Label>()!.Text.Length == 0);
    }
}
