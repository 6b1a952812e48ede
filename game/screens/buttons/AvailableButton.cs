namespace Kvor.Gui;

/// <summary>A button with two faces: one to press, and one that only says what is missing.</summary>
public sealed class AvailableButton : Component
{
    [Authored] private Button availableButton;
    [Authored] private Button nonAvailableButton;
    [Authored] private Label availableLabel;
    [Authored] private Label nonAvailableLabel;

    public event Action? OnClick;

    public bool Available
    {
        set
        {
            availableButton.Owner.IsActive = value;
            nonAvailableButton.Owner.IsActive = !value;
            if (value)
                availableButton.Get<Animator>()?.Rebind();
        }
    }

    public string Text
    {
        set => (availableLabel.Text, nonAvailableLabel.Text) = (value, value);
    }

    protected override void Created() => Available = false;

    protected override void Enabled() => availableButton.Clicked += Click;

    protected override void Disabled() => availableButton.Clicked -= Click;

    private void Click() => OnClick.Raise();
}
