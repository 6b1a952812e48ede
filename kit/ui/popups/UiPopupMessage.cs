namespace Modules.UiKit;

public interface IPopupMessageSettings : IScreenSettings
{
    /// <summary>Nothing: the usual words.</summary>
    string? Message { get; }

    Action? HideCallback { get; }
}

public sealed class PopupMessageSettings : IPopupMessageSettings
{
    public string? Message { get; set; }

    public Action? HideCallback { get; set; }
}

/// <summary>Says something, and has one button.</summary>
public class UiPopupMessage : UiPopup
{
    private const string DefaultMessage = "Something went wrong!";

    [Authored] private Button continueButton;
    [Authored] private Label messageLabel;

    private Action? onHideCallback;

    protected override Button? BackButton => continueButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        var message = (IPopupMessageSettings)settings!;
        onHideCallback = message.HideCallback;
        messageLabel.Text = message.Message ?? DefaultMessage;
    }

    public virtual void Hide()
    {
        UiManager?.Hide(ItemType!, null, null);
        onHideCallback?.Invoke();
    }

    protected override void Enabled()
    {
        base.Enabled();
        continueButton.Clicked += ContinueButton_OnClick;
    }

    protected override void Disabled()
    {
        continueButton.Clicked -= ContinueButton_OnClick;
        base.Disabled();
    }

    protected virtual void ContinueButton_OnClick() => Hide();
}
