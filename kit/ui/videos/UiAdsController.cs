using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IUiAdsController"/>
[InitQueueService(5, typeof(IUiAdsController))]
public sealed class UiAdsController(IAdvertisingManager? advertising) : IUiAdsController
{
    private IAdvertisingManager? advertising = advertising;

    public UiAdsController()
        : this(null) { }

    private IAdvertisingManager Advertising => advertising ??= Services.GetRequiredService<IAdvertisingManager>();

    public void TryShowGalleryScreenShowInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.GalleryOpen, callback);

    public void TryShowGalleryScreenHideInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.GalleryClose, callback);

    public void TryShowSettingsScreenShowInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.SettingsOpen, callback);

    public void TryShowSettingsScreenHideInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.SettingsClose, callback);

    public void TryShowBeforeResultInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.BeforeResult, callback);

    public void TryShowAfterResultInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.AfterResult, callback);

    public void TryShowInGameRestartInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.InGameRestart, callback);

    public void TryShowNineChestInterstitial(Action<AdActionResultType>? callback) => TryShow(AdPlacementType.NineChests, callback);

    public void TryShowResultRewardVideo(Action<AdActionResultType>? callback) => Advertising.TryShowAdByModule(AdModule.RewardedVideo, AdPlacementType.AfterResult, callback);

    private void TryShow(string placement, Action<AdActionResultType>? callback)
    {
        if (Advertising.IsAdModuleByPlacementAvailable(AdModule.Interstitial, placement))
            Advertising.TryShowAdByModule(AdModule.Interstitial, placement, callback);
        else
            callback?.Invoke(AdActionResultType.NotAvailable);
    }
}

/// <summary>For builds without advertisements: it never shows any.</summary>
public sealed class FakeUiAdsController : IUiAdsController
{
    public void CustomUpdate(float deltaTime) { }

    public void TryShowGalleryScreenShowInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowGalleryScreenHideInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowSettingsScreenShowInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowSettingsScreenHideInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowBeforeResultInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowAfterResultInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowInGameRestartInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowNineChestInterstitial(Action<AdActionResultType>? callback) => Decline(callback);

    public void TryShowResultRewardVideo(Action<AdActionResultType>? callback) => Decline(callback);

    private static void Decline(Action<AdActionResultType>? callback) => callback?.Invoke(AdActionResultType.NotAvailable);
}
