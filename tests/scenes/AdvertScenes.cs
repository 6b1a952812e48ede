using Modules.Advertising;
using Modules.General;

namespace Scenes;

/// <summary>What is shown instead of other people's advertisements.</summary>
public sealed class AdvertScenes : SceneBook
{
    /// <summary>A film for a reward, to its end; and one that is left too early.</summary>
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
        yield return Do("close it", Hand.CloseFilm);
        yield return Until("it is not paid", () => results is [_, AdActionResultType.Skip]);
    }

    private static void Ask(List<AdActionResultType> results) => AdvertisingManager.Instance!.TryShowAdByModule(AdModule.RewardedVideo, "Default", results.Add);
}
