namespace Modules.General;

/// <summary>Advertisements at certain moments of the interface. The callback always comes, also when none was shown.</summary>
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
