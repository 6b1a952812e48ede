using Modules.General;
using Modules.UiKit;

namespace Modules.Builder;

/// <summary>A kind of decoration in the strip: touched, its next piece is tried out, and can be got then.</summary>
public class DecorCell : Component
{
    public const string RewardedButtonPlacement = "BuilderUnlock";

    [Authored] private Button getButton;
    [Authored] private Button previewButton;
    [Authored] private RewardedVideoAdvertisingButton adsGetButton;
    [Authored] private SceneObject incompleteRoot;
    [Authored] private SceneObject completeRoot;
    [Authored] private SceneObject lockedRoot;
    [Authored] private Slider progressSlider;
    [Authored] private Label progressLabels;
    [Authored] private Image[] icons = [];

    private DecorObject decorObject = null!;
    private bool isFreeDecor;

    public bool IsPreviewing { get; private set; }

    public DecorObjectStatus Status => decorObject.Status;

    public void Initialize(DecorObject decorObject, RewardedVideoShowingAdsState showAdsState)
    {
        this.decorObject = decorObject;
        isFreeDecor = showAdsState == RewardedVideoShowingAdsState.FreeReward;
        foreach (var icon in icons)
            icon.Sprite = decorObject.Icon;
        adsGetButton.Initialize(RewardedButtonPlacement);
        UpdateVisual(Status);
    }

    public void PreviewItem()
    {
        if (IsPreviewing || Status == DecorObjectStatus.Locked)
            return;
        decorObject.PreviewItem();
        BuilderService.Service!.DecorEvents.PreviewOpen(this);
        IsPreviewing = true;
        ShowGetButtons(true);
    }

    public void ClosePreview()
    {
        decorObject.ClosePreviewItem();
        // The film for which it may have waited is not wanted any more.
        adsGetButton.ResetButtonCondition();
        IsPreviewing = false;
        ShowGetButtons(false);
    }

    protected override void Enabled()
    {
        getButton.Clicked += GetButton_OnClick;
        previewButton.Clicked += PreviewItem;
        adsGetButton.OnRewardedVideoButtonShow += RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void Disabled()
    {
        adsGetButton.StopRewardRequest();
        IsPreviewing = false;
        getButton.Clicked -= GetButton_OnClick;
        previewButton.Clicked -= PreviewItem;
        adsGetButton.OnRewardedVideoButtonShow -= RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected virtual void UpdateVisual(DecorObjectStatus status)
    {
        // One without pieces is complete.
        progressSlider.Value = decorObject.ItemCount == 0 ? 1 : (float)decorObject.ItemCompletedCount / decorObject.ItemCount;
        progressLabels.Text = $"{decorObject.ItemCompletedCount}/{decorObject.ItemCount}";
        incompleteRoot.IsActive = status == DecorObjectStatus.Incomplete;
        completeRoot.IsActive = status == DecorObjectStatus.Complete;
        lockedRoot.IsActive = status is not (DecorObjectStatus.Incomplete or DecorObjectStatus.Complete);
        previewButton.IsInteractable = incompleteRoot.IsActive && BuilderAbTest.IsDecorPreviewAvailable;
        // Where nothing can be tried out, it can be got at once.
        ShowGetButtons(incompleteRoot.IsActive && !BuilderAbTest.IsDecorPreviewAvailable);
    }

    protected virtual void OpenItem(string? placement)
    {
        decorObject.OpenItem(placement);
        IsPreviewing = false;
        UpdateVisual(Status);
    }

    private void ShowGetButtons(bool isOn)
    {
        getButton.Owner.IsActive = isOn && isFreeDecor;
        adsGetButton.Owner.IsActive = isOn && !isFreeDecor;
    }

    private void GetButton_OnClick() => OpenItem(null);

    private void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success)
            OpenItem(RewardedButtonPlacement);
    }
}
