namespace Kvor.Gui;

public enum ShopTabButtonState
{
    Inactive = 0,
    Active = 1,
}

/// <summary>A button with two looks. It says when something new waits behind it.</summary>
public sealed class ShopTabButtonHandler : Component
{
    [field: Authored] public Button Button { get; }

    [Authored] private Image background;
    [Authored] private Image icon;
    [Authored] private SceneObject newAvailableIcon;

    /// <summary>It hops, and its mark with it.</summary>
    [Authored] private ClipPlayer? hop;
    [Authored] private Sprite? inactiveBackgroundSprite;
    [Authored] private Sprite? inactiveIconSprite;

    private Sprite? activeBackgroundSprite;
    private Sprite? activeIconSprite;
    private ShopTabButtonState currentState;

    public bool IsInitialized { get; set; }

    public ShopTabButtonState State
    {
        get => currentState;
        set
        {
            if (currentState != value || !IsInitialized)
                SetState(value);
        }
    }

    public void SetState(ShopTabButtonState state)
    {
        currentState = state;
        activeBackgroundSprite ??= background.Sprite;
        activeIconSprite ??= icon.Sprite;
        bool isActive = state == ShopTabButtonState.Active;
        background.Sprite = isActive ? activeBackgroundSprite : inactiveBackgroundSprite ?? activeBackgroundSprite;
        icon.Sprite = isActive ? activeIconSprite : inactiveIconSprite ?? activeIconSprite;
    }

    public bool HasNews => newAvailableIcon.IsActive;

    public void Hop() => hop?.Play();

    /// <summary>Something new waits there.</summary>
    public void UpdateContent(bool isNewItemAvailable) => newAvailableIcon.IsActive = isNewItemAvailable;
}
