using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The line is not plugged in. Each showing hears one press.</summary>
public sealed class NoInternetPopup : NoInternetPopupBase
{
    [Authored] private Button closeButton;

    private bool wasPressed;

    protected override Button? BackButton => closeButton;

    protected override void Enabled()
    {
        base.Enabled();
        closeButton.Clicked += Close;
        wasPressed = false;
    }

    protected override void Disabled()
    {
        closeButton.Clicked -= Close;
        base.Disabled();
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

    /// <summary>Whoever has no line today goes on without.</summary>
    private void Close() => UiManager?.Hide(ItemType!, null, null);
}
