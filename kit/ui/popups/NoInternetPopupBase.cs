namespace Modules.UiKit;

/// <summary>The line is not plugged in.</summary>
public class NoInternetPopupBase : UiPopup
{
    [Authored] private Button retryButton;

    private Action? onHideCallback;

    public virtual void Initialize(Action? hideCallback) => onHideCallback = hideCallback;

    protected override void Enabled()
    {
        base.Enabled();
        retryButton.Clicked += RetryButton_OnClick;
    }

    protected override void Disabled()
    {
        retryButton.Clicked -= RetryButton_OnClick;
        // The next showing has a caller of its own, or none.
        onHideCallback = null;
        base.Disabled();
    }

    protected virtual void RetryButton_OnClick()
    {
        var callback = onHideCallback;
        UiManager?.Hide(ItemType!, null, null);
        callback?.Invoke();
    }
}
