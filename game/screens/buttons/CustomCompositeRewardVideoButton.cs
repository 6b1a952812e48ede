using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The film first: the way to decline comes a little later.</summary>
public sealed class CustomCompositeRewardVideoButton : CompositeRewardedVideoButton
{
    [Authored] private float timerForNoThanks = 2;
    [Authored] private CanvasGroup? noThanks;

    public override void Initialize(string buttonPlacement)
    {
        noThanks?.Withdraw();
        base.Initialize(buttonPlacement);
    }

    public override void ResetButtonCondition()
    {
        base.ResetButtonCondition();
        if (Offer == RewardedVideoShowingAdsState.Rewarded)
            ShowNoThanks();
    }

    public void ShowNoThanks() => noThanks?.ShowWithFade(timerForNoThanks, this);
}
