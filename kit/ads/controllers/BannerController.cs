using Modules.General;

namespace Modules.Advertising;

/// <summary>A banner stays until somebody hides it, so its caller hears of its beginning.</summary>
public sealed class BannerController : AdvertisingController<BannerModuleImplementor>
{
    private AdvertisingServiceInfo<BannerModuleImplementor>? activeBannerServiceInfo;

    public bool IsBannerAvailable(out AdvertisingServiceInfo<BannerModuleImplementor>? info) => Find(static module => module.IsBannerAvailable, out info);

    public void ShowBanner(string? placement, Action<AdActionResultType>? callback)
    {
        if (!string.IsNullOrEmpty(placement))
            AdvertisingPlacement = placement;
        var ready = !IsShowing && IsBannerAvailable(out var info) ? info : null;
        if (Show(ready, AdvertisingPlacement, callback, Begin) is { } problem)
            callback?.Invoke(problem == AdAvailabilityErrorType.AdIsShowing ? AdActionResultType.Success : AdActionResultType.NotAvailable);

        void Begin(BannerModuleImplementor module)
        {
            activeBannerServiceInfo = ready;
            module.ShowBanner(AdvertisingPlacement);
        }
    }

    /// <summary>At the placement of the last request.</summary>
    public void ShowBanner(Action<AdActionResultType>? callback) => ShowBanner(null, callback);

    public void HideBanner(Action<AdActionResultType>? callback)
    {
        if (IsShowing && activeBannerServiceInfo is null)
        {
            callback?.Invoke(AdActionResultType.Error);
            CustomDebug.Log("No active banner showing");
            return;
        }
        if (IsShowing)
        {
            IsShowing = false;
            activeBannerServiceInfo!.ControlledElement.HideBanner();
            activeBannerServiceInfo = null;
        }
        callback?.Invoke(AdActionResultType.Success);
    }

    protected override void AdvertisingService_OnAdShow(
        IAdvertisingService service,
        AdModule module,
        AdActionResultType result,
        int delay,
        string errorDescription,
        string adIdentifier
    )
    {
        var callback = advertisingHideCallback;
        advertisingHideCallback = null;
        base.AdvertisingService_OnAdShow(service, module, result, delay, errorDescription, adIdentifier);
        callback?.Invoke(result);
    }
}
