using Modules.General;
using Modules.UiKit;

namespace Modules.Builder;

/// <summary>One look of a building in the panel: the picture tries it out, the button below takes it.</summary>
public sealed class BuilderVariantCell : Component
{
    private static readonly int isSelectedSwitch = Animator.Parameter("IsSelected");

    [Authored] private Image variantImage;
    [Authored] private Animator selectionAnimator;
    [Authored] private Button selectButton;

    /// <summary>A button, or one that shows a film, as the look is paid.</summary>
    [Authored] private SceneObject actionButtonGo;

    /// <summary>Only where the price is shown.</summary>
    [Authored] private Label? price;

    private Action? onHammer;
    private Action<AdActionResultType>? onReward;
    private string rewardedVideoPlacement = "";

    public event Action<BuilderVariantCell>? SelectClick;

    public ItemVariant Variant { get; private set; } = new();

    /// <exception cref="InvalidOperationException">Nobody has said how this look is paid.</exception>
    public void Initialize(string itemId, ItemVariant variant, string rewardedVideoPlacement, Action onHammer, Action<AdActionResultType> onReward)
    {
        (Variant, this.rewardedVideoPlacement, this.onHammer, this.onReward) = (variant, rewardedVideoPlacement, onHammer, onReward);
        variantImage.Sprite = variant.Sprite;
        price?.Text = $"{BuilderData.Instance.GetItemData(itemId).Price}";
        switch (variant.UnlockType)
        {
            case ItemUnlockType.Hammers:
                GetHammersButton().Clicked += UnlockForHammersButton_OnClick;
                break;
            case ItemUnlockType.RewardedVideo:
                ResetVideo();
                GetRewardedVideoButton().OnRewardedVideoButtonShow += UnlockForAdsButton_OnRewardedVideoButtonShow;
                break;
            default:
                throw new InvalidOperationException($"The look {variant.VariantId} of {itemId} has no {nameof(ItemUnlockType)}.");
        }
    }

    public void Dispose()
    {
        if (Variant.UnlockType == ItemUnlockType.Hammers)
        {
            GetHammersButton().Clicked -= UnlockForHammersButton_OnClick;
            return;
        }
        var video = GetRewardedVideoButton();
        video.StopRewardRequest();
        video.OnRewardedVideoButtonShow -= UnlockForAdsButton_OnRewardedVideoButtonShow;
    }

    /// <summary>It waits for no film any more.</summary>
    public void ResetVideo()
    {
        if (Variant.UnlockType != ItemUnlockType.RewardedVideo)
            return;
        GetRewardedVideoButton().StopRewardRequest();
        GetRewardedVideoButton().Initialize(rewardedVideoPlacement);
    }

    public void SetSelected(bool isSelected) => selectionAnimator.SetBool(isSelectedSwitch, isSelected);

    protected override void Enabled() => selectButton.Clicked += SelectButton_OnClick;

    protected override void Disabled() => selectButton.Clicked -= SelectButton_OnClick;

    private Button GetHammersButton() => actionButtonGo.Get<Button>()!;

    private RewardedVideoAdvertisingButton GetRewardedVideoButton() => actionButtonGo.Get<RewardedVideoAdvertisingButton>()!;

    private void SelectButton_OnClick() => SelectClick.Raise(this);

    private void UnlockForHammersButton_OnClick()
    {
        SelectClick.Raise(this);
        onHammer?.Invoke();
    }

    private void UnlockForAdsButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        SelectClick.Raise(this);
        onReward?.Invoke(result);
    }
}
