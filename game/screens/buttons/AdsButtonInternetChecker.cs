using Modules.General;

namespace Kvor.Gui;

/// <summary>A button for a film can be pressed while there is a network.</summary>
public sealed class AdsButtonInternetChecker : Component
{
    [Authored] private Button adsButton;
    [Authored] private SceneObject adsVisualButtonContainer;
    [Authored] private SceneObject downloadingAdsVisualButtonContainer;
    [Authored] private SceneObject availableInternetIcon;
    [Authored] private SceneObject unavailableInternetIcon;

    public void SetDownloadingVideoState(bool isDownloading)
    {
        adsVisualButtonContainer.IsActive = !isDownloading;
        downloadingAdsVisualButtonContainer.IsActive = isDownloading;
        adsButton.IsInteractable = !isDownloading;
    }

    protected override void Enabled()
    {
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += OnStatusChanged;
        Show(ReachabilityHandler.Instance.NetworkStatus);
    }

    protected override void Disabled() => ReachabilityHandler.Instance.NetworkReachabilityStatusChanged -= OnStatusChanged;

    /// <summary>The network may tell it on a thread of its own.</summary>
    private void OnStatusChanged(NetworkStatus status) =>
        Scheduler.Instance.CallMethodWithDelay(
            this,
            () =>
            {
                if (this.Exists())
                    Show(status);
            },
            0
        );

    private void Show(NetworkStatus status)
    {
        bool isThere = status is NetworkStatus.ReachableViaWwan or NetworkStatus.ReachableViaWiFi;
        (availableInternetIcon.IsActive, unavailableInternetIcon.IsActive, adsButton.IsInteractable) = (isThere, !isThere, isThere);
    }
}
