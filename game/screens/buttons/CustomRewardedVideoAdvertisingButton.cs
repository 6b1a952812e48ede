using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Always a film. It can be declined a little later than it is offered.</summary>
public sealed class CustomRewardedVideoAdvertisingButton : RewardedVideoAdvertisingButton
{
    [Authored] private float timerForNoThanks = 2;
    [Authored] private CanvasGroup noThanks;

    protected override void Enabled()
    {
        base.Enabled();
        noThanks.Withdraw();
        noThanks.ShowWithFade(timerForNoThanks, this);
    }
}
