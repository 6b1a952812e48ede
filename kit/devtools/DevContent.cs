namespace UaMenu.V2;

/// <summary>The developer menu, a panel over the running game. Its events can be heard before there is any menu.</summary>
public sealed class DevContent : Component
{
    private static DevContent? instance;

    /// <summary>Background of the panel: the menu is open while its object is active.</summary>
    [Authored] private Graphic menuObject;

    [Authored] private Graphic tabsBackground;

    static DevContent() => Runtime.AlsoReset(static () => (instance, OnActiveStateChanged, OnMenuOpacityChanged) = (null, null, null));

    /// <summary>The menu was opened (true) or closed (false).</summary>
    public static event Action<bool>? OnActiveStateChanged;

    /// <summary>How much of the panel's background is seen, from 0 to 1.</summary>
    public static event Action<float>? OnMenuOpacityChanged;

    /// <summary>Nothing until somebody has put a menu into the scene.</summary>
    public static DevContent? InstanceIfExist => instance.OrNone();

    public bool IsActive => menuObject.Owner.IsActive;

    protected override void Created() => instance = this;

    public void SetActive(bool state)
    {
        if (state == IsActive)
            return;
        menuObject.Owner.IsActive = state;
        OnActiveStateChanged.Raise(state, this);
    }

    public void SetOpacity(float opacity)
    {
        menuObject.Alpha = tabsBackground.Alpha = opacity;
        OnMenuOpacityChanged.Raise(opacity, this);
    }
}
