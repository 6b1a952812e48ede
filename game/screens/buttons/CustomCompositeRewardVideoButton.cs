using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The film first: the way to decline comes a little later.</summary>
public sealed class CustomCompositeRewardVideoButton : CompositeRewardedVideoButton
{
    private const float FadeSeconds = 0.2f;

    [Authored]
    private float timerForNoThanks = 2;

    [Authored]
    private CanvasGroup? noThanks;

    public override void ResetButtonCondition()
    {
        base.ResetButtonCondition();
        if (Offer == RewardedVideoShowingAdsState.Rewarded)
            ShowNoThanks();
    }

    public void ShowNoThanks()
    {
        if (noThanks is null)
            return;
        Tweens.Kill(noThanks);
        (noThanks.Alpha, noThanks.IsInteractable) = (0, false);
        noThanks.FadeTo(1, FadeSeconds).Delayed(timerForNoThanks).Unscaled().EndsWith(this).OnStart(() => noThanks.IsInteractable = true);
    }
}
