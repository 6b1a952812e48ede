namespace Modules.General;

/// <summary>Advertisements that belong to moments of the interface. Each callback comes in any case, with or without one.</summary>
public interface IUiAdsController
{
    void TryShowGalleryScreenShowInterstitial(Action<AdActionResultType>? callback);

    void TryShowGalleryScreenHideInterstitial(Action<AdActionResultType>? callback);

    void TryShowSettingsScreenShowInterstitial(Action<AdActionResultType>? callback);

    void TryShowSettingsScreenHideInterstitial(Action<AdActionResultType>? callback);

    void TryShowBeforeResultInterstitial(Action<AdActionResultType>? callback);

    void TryShowAfterResultInterstitial(Action<AdActionResultType>? callback);

    void TryShowInGameRestartInterstitial(Action<AdActionResultType>? callback);

    void TryShowNineChestInterstitial(Action<AdActionResultType>? callback);

    void TryShowResultRewardVideo(Action<AdActionResultType>? callback);
}
