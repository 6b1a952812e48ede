namespace Kvor.Gui;

/// <summary>A button that leads somewhere, or not yet. It says when something new waits there.</summary>
public sealed class ShopTabButtonHandler : Component
{
    public enum ButtonState
    {
        Active,
        Inactive,
    }

    [field: Authored]
    public Button Button { get; }

    [Authored] private Image background;
    [Authored] private Image icon;
    [Authored] private SceneObject newAvailableIcon;
    [Authored] private Sprite? inactiveBackgroundSprite;
    [Authored] private Sprite? inactiveIconSprite;

    private Sprite? activeBackgroundSprite;
    private Sprite? activeIconSprite;

    public void SetState(ButtonState state)
    {
        activeBackgroundSprite ??= background.Sprite;
        activeIconSprite ??= icon.Sprite;
        bool isActive = state == ButtonState.Active;
        background.Sprite = isActive ? activeBackgroundSprite : inactiveBackgroundSprite ?? activeBackgroundSprite;
        icon.Sprite = isActive ? activeIconSprite : inactiveIconSprite ?? activeIconSprite;
        Button.IsInteractable = isActive;
        if (!isActive)
            UpdateContent(false);
    }

    /// <summary>Something new waits there.</summary>
    public void UpdateContent(bool isNewAvailable) => newAvailableIcon.IsActive = isNewAvailable;
}
