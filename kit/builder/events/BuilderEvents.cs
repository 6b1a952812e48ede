namespace Modules.Builder;

/// <summary>What happens in the town. Its parts know each other only through this.</summary>
public sealed partial class BuilderEvents
{
    public event Action? BuilderShowed;
    public event Action<CameraMoveStartInfo>? CameraMoveStarted;
    public event Action? CameraMoveFinished;
    public event Action<CameraAnchorInfo>? CameraMovedImmediately;
    public event Action<bool>? CameraFreeLookSetActive;
    public event Action? ContinueButtonRequested;
    public event Action? CloseButtonRequested;
    public event Action<string>? ItemUnlockPanelRequested;
    public event Action<string>? LocationVisualUnlockStarted;
    public event Action<string>? LocationVisualUnlockFinished;
    public event Action<string>? ItemPreviewStarted;
    public event Action<ItemVariantPreviewInfo>? ItemVariantPreviewed;
    public event Action<ItemUnlockInfo>? ItemUnlocked;
    public event Action<ItemUnlockForRewardedVideoInfo>? ItemUnlockedForRewardedVideo;
    public event Action? ContinueClicked;
    public event Action? CloseClicked;
    public event Action? TouchBegan;
    public event Action? TouchEnded;
    public event Action? HidePreparing;
    public event Action? NewUnlockShowFinished;
    public event Action? OnExit;
    public event Action? CameraZoomedIn;
    public event Action? CameraZoomedOut;
    public event Action? TrophyAppeared;
    public event Action<Transform>? FreeLookTutorialRequested;

    public void ShowBuilder() => BuilderShowed.Raise();

    public void StartCameraMove(CameraMoveStartInfo info) => CameraMoveStarted.Raise(info);

    public void FinishCameraMove() => CameraMoveFinished.Raise();

    public void ImmediateCameraMove(CameraAnchorInfo info) => CameraMovedImmediately.Raise(info);

    public void SetCameraFreeLookActive(bool isActive) => CameraFreeLookSetActive.Raise(isActive);

    public void RequestContinueButton() => ContinueButtonRequested.Raise();

    public void RequestCloseButton() => CloseButtonRequested.Raise();

    public void RequestItemUnlockPanel(string itemId) => ItemUnlockPanelRequested.Raise(itemId);

    public void StartUnlockLocationVisual(string locationId) => LocationVisualUnlockStarted.Raise(locationId);

    public void FinishUnlockLocationVisual(string locationId) => LocationVisualUnlockFinished.Raise(locationId);

    public void StartItemPreview(string itemId) => ItemPreviewStarted.Raise(itemId);

    public void PreviewItemVariant(ItemVariantPreviewInfo info) => ItemVariantPreviewed.Raise(info);

    public void UnlockItem(ItemUnlockInfo info) => ItemUnlocked.Raise(info);

    public void UnlockItemForRewardedVideo(ItemUnlockForRewardedVideoInfo info) => ItemUnlockedForRewardedVideo.Raise(info);

    public void ClickContinue() => ContinueClicked.Raise();

    public void ClickClose() => CloseClicked.Raise();

    public void BeginTouch() => TouchBegan.Raise();

    public void EndTouch() => TouchEnded.Raise();

    public void PrepareHide() => HidePreparing.Raise();

    public void FinishNewUnlockShow() => NewUnlockShowFinished.Raise();

    public void Exit() => OnExit.Raise();

    public void ZoomCameraIn() => CameraZoomedIn.Raise();

    public void ZoomCameraOut() => CameraZoomedOut.Raise();

    public void AppearTrophy() => TrophyAppeared.Raise();

    public void RequestFreeLookTutorial(Transform lookAt) => FreeLookTutorialRequested.Raise(lookAt);
}
