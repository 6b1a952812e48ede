using Modules.General;

namespace Modules.Advertising;

/// <summary>For what covers the screen, and is asked for. The statistics hear each time whether there was one.</summary>
public abstract class FullScreenController<T>(Predicate<T> isReady, Action<T, string> show) : AdvertisingController<T>
    where T : EventAdsImplementor
{
    /// <summary>Tells the statistics of a request that was settled before it came here.</summary>
    public void SendAdAvailabilityCheck(string placement, bool isAdAvailable, AdvertisingServiceInfo<T>? info, string errorDescription) =>
        SendAvailability(info, placement, isAdAvailable ? null : errorDescription);

    protected bool IsAvailable(out AdvertisingServiceInfo<T>? info) => Find(isReady, out info);

    protected void Show(string placement, Action<AdActionResultType>? callback)
    {
        bool isFound = IsAvailable(out var info);
        string? problem = Show(
            isFound ? info : null,
            placement,
            callback,
            module =>
            {
                SendAvailability(info, placement, null);
                show(module, placement);
            }
        );
        if (problem is null)
            return;
        SendAvailability(info, placement, problem);
        callback?.Invoke(AdActionResultType.NotAvailable);
    }
}

public sealed class InterstitialController()
    : FullScreenController<InterstitialModuleImplementor>(static module => module.IsInterstitialAvailable, static (module, placement) => module.ShowInterstitial(placement))
{
    public bool IsInterstitialAvailable(out AdvertisingServiceInfo<InterstitialModuleImplementor>? info) => IsAvailable(out info);

    public void ShowInterstitial(string placement, Action<AdActionResultType>? callback) => Show(placement, callback);

    public void HideInterstitial(Action<AdActionResultType>? callback) => RefuseToHide("Interstitial", callback);
}

public sealed class RewardedVideoController()
    : FullScreenController<RewardedVideoModuleImplementor>(static module => module.IsVideoAvailable, static (module, placement) => module.ShowVideo(placement))
{
    public bool IsRewardedVideoAvailable(out AdvertisingServiceInfo<RewardedVideoModuleImplementor>? info) => IsAvailable(out info);

    public void ShowVideo(string placement, Action<AdActionResultType>? callback) => Show(placement, callback);

    public void HideRewardedVideo(Action<AdActionResultType>? callback) => RefuseToHide("RewardedVideo", callback);
}
