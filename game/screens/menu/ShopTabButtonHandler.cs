using Modules.UiKit;

namespace Kvor.Gui;

public enum ShopTabButtonState
{
    Inactive = 0,
    Active = 1,
}

/// <summary>A button with two looks. It says when something new waits behind it.</summary>
public sealed class ShopTabButtonHandler : Component, IPointerClick
{
    private const string ClosedPreset = "ClosedButton";

    [field: Authored] public Button Button { get; }

    [Authored] private Image background;
    [Authored] private Image icon;
    [Authored] private SceneObject newAvailableIcon;

    /// <summary>It hops, and its mark with it.</summary>
    [Authored] private ClipPlayer? hop;
    [Authored] private ShopTabButtonSettings activeStateSettings;
    [Authored] private ShopTabButtonSettings inactiveStateSettings;

    private ShopTabButtonState currentState;
    private Tween? refusal;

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
        var look = state == ShopTabButtonState.Active ? activeStateSettings : inactiveStateSettings;
        (background.Sprite, icon.Sprite) = (look.background, look.icon);
    }

    public bool HasNews => newAvailableIcon.IsActive;

    public void Hop() => hop?.Play();

    /// <summary>Something new waits there.</summary>
    public void UpdateContent(bool isNewItemAvailable) => newAvailableIcon.IsActive = isNewItemAvailable;

    /// <summary>What is not open yet shakes its head.</summary>
    void IPointerClick.PointerClick(PointerEvent pointer)
    {
        if (Button.IsInteractable || !CanvasGroup.AllowsInteraction(Transform))
            return;
        refusal.Complete();
        refusal = Transform.PunchPlace(new Vector3(16, 0, 0), 0.4f, vibrato: 15).Unscaled().EndsWith(this);
        UiSoundSettings.PlayTapticPreset(ClosedPreset);
    }

    /// <summary>One of its looks.</summary>
    public sealed record ShopTabButtonSettings(Sprite background, Sprite icon);
}
