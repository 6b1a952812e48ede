using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The line is not plugged in. Each showing hears one press.</summary>
public sealed class NoInternetPopup : NoInternetPopupBase
{
    private bool wasPressed;

    protected override void Enabled()
    {
        base.Enabled();
        wasPressed = false;
    }

    protected override void RetryButton_OnClick()
    {
        if (wasPressed)
            return;
        // Still no way out: the panel shakes its head, and the player can try again.
        if (!Network.IsReachable)
        {
            Animator?.SetTrigger("no");
            return;
        }
        wasPressed = true;
        base.RetryButton_OnClick();
    }
}
