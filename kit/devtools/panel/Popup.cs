namespace UaMenu.V2;

/// <summary>A message over the menu, with a switch for those who have read it often enough.</summary>
public sealed class Popup : Component
{
    private TumblerModel? tumblerModel;
    private Action<bool>? callback;

    [Authored] private Label text;
    [Authored] private TumblerView dontShowTumbler;
    [Authored] private Button? confirmButton;

    /// <param name="callback">Hears whether the tester wants to see this message again no more; the caller keeps that.</param>
    public void Show(string message, Action<bool>? callback)
    {
        text.Text = message;
        this.callback = callback;
        if (tumblerModel is null)
        {
            tumblerModel = new TumblerModel { Label = "Больше не показывать" };
            dontShowTumbler.Bind(tumblerModel);
            if (confirmButton is not null)
                confirmButton.Clicked += Hide;
        }
        tumblerModel.Value = false;
        Owner.IsActive = true;
        Keys.CatchEscape(this, Hide);
    }

    public void Hide()
    {
        Owner.IsActive = false;
        Keys.ReleaseEscape(this);
        callback.Raise(tumblerModel is { Value: true }, this);
    }
}
