namespace Modules.UiKit;

// What tells of the prize: beforehand, where a game likes to; and a panel of the screen's own, for games that don't present it in the popup.
public partial class UiScreenSingleChest
{
    [Authored] private Label? headerGiftText;
    [Authored] private Image? giftImage;

    /// <summary>Only without the popup.</summary>
    [Authored] private SceneObject giftClaimPanel;
    [Authored] private SceneObject? giftOpenConfetti;

    /// <summary>The prize has come out of the chest.</summary>
    [Authored] private SceneObject rewardPanel;
    [Authored] private Image rewardIcon;
    [Authored] private Label rewardAmountText;
    [Authored] private Button claimButton;

    /// <summary>It comes, jumps twice, and goes on moving.</summary>
    [Authored] private float iconScaleDuration = 0.1f;
    [Authored] private float iconJumpDelay = 0.1f;
    [Authored] private Curve? iconJumpCurve;
    [Authored] private float iconFirstJumpOffset = 100;
    [Authored] private float iconFirstJumpDuration = 0.4f;
    [Authored] private float iconSecondJumpOffset = 50;
    [Authored] private float iconSecondJumpDuration = 0.4f;
    [Authored] private ClipPlayer? iconIdleAnimation;

    /// <summary>So long he looks at it, before he can take it.</summary>
    [Authored] private float shineScaleDelay;

    private void Announce()
    {
        rewardPanel.IsActive = false;
        rewardIcon.Sprite = Prize.Icon;
        giftImage?.Sprite = Prize.Icon;
        rewardAmountText.Owner.IsActive = Prize.Amount > 1;
        rewardAmountText.Text = $"{Prize.Amount}";
        // Money has no name: its sum says it.
        headerGiftText?.Text = Prize.Type == RewardType.Content ? $"NEW {settings.GiftName ?? Prize.DisplayName}!".ToUpperInvariant() : "";
    }

    private void ShowRewardPanel()
    {
        rewardPanel.IsActive = true;
        // Wherever it was left the last time.
        iconIdleAnimation?.PoseAt(0);
        var icon = (CanvasRect)rewardIcon.Transform;
        icon.LocalScale = Vector3.Zero;
        icon.ScaleTo(1, iconScaleDuration)
            .At(iconJumpDelay, Jump(icon, iconFirstJumpOffset, iconFirstJumpDuration))
            .At(iconJumpDelay + iconFirstJumpDuration, Jump(icon, iconSecondJumpOffset, iconSecondJumpDuration))
            .Then(() => iconIdleAnimation?.Play())
            .Wait(shineScaleDelay)
            .Unscaled()
            .For(this)
            .EndsWith(this)
            .OnComplete(() => SetState(State.Claim));
    }

    private Sequence Jump(CanvasRect icon, float height, float seconds)
    {
        float ground = icon.AnchoredPosition.Y;
        return icon.SlideYTo(ground + height, seconds / 2, iconJumpCurve).Then(icon.SlideYTo(ground, seconds / 2, iconJumpCurve));
    }
}
