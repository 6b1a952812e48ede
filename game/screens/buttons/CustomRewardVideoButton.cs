using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>A film, or what is left where none is offered. Nobody declines a present.</summary>
public sealed class CustomRewardVideoButton : RewardedVideoButton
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
        if (Offer != RewardedVideoShowingAdsState.FreeReward)
            noThanks?.ShowWithFade(timerForNoThanks, this);
    }
}
