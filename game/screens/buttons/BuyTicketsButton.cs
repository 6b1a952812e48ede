namespace Kvor.Gui;

/// <summary>Pays with tickets, and says with how many.</summary>
public sealed class BuyTicketsButton : Component
{
    [Authored] private Button payButton;
    [Authored] private Label[] counterLabels;
    [Authored] private SceneObject activeVisual;
    [Authored] private SceneObject inactiveVisual;

    public void AddListener(Action callback) => payButton.Clicked += callback;

    public void RemoveListener(Action callback) => payButton.Clicked -= callback;

    public void SetCounter(string text)
    {
        foreach (var label in counterLabels)
            label.Text = text;
    }

    public void SetVisual(bool isActive) => (activeVisual.IsActive, inactiveVisual.IsActive) = (isActive, !isActive);
}
