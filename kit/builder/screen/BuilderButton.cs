namespace Modules.Builder;

/// <summary>Leads into the town, and marks that there are decorations which the player has not seen.</summary>
public class BuilderButton : Component
{
    [Authored] private Button button;
    [Authored] private Image notificationIcon;

    protected override void Enabled()
    {
        // Whoever left his first visit at once is not called to a town that he cannot open yet.
        notificationIcon.Owner.IsActive = button.IsInteractable && BuilderService.Service?.DecorService.IsNewObjects() == true;
        button.Clicked += Button_OnClick;
    }

    protected override void Disabled() => button.Clicked -= Button_OnClick;

    /// <summary>The way into the town is the game's own.</summary>
    protected virtual void Button_OnClick() { }
}
