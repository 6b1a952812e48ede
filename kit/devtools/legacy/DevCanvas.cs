namespace DevMenu;

/// <summary>A button that lies over the game and can be dragged out of the way, and the menu that it opens.</summary>
public sealed class DevCanvas : Component
{
    private const int OpeningFingers = 4;

    [Authored] private DraggableButton buttonDevMenu;
    [Authored] private DevMenu devMenu;

    static DevCanvas() => Runtime.AlsoReset(static () => (OnDevContentEnable, Template, CountLiftedFingers) = (null, new("DevCanvas"), NoneAtOnce));

    /// <summary>The menu was opened (true) or closed.</summary>
    public static event Action<bool>? OnDevContentEnable;

    public static ResourceObject<DevCanvas> Template { get; private set; } = new("DevCanvas");

    /// <summary>How many fingers touch the screen, and how many of them left it in this frame. A mouse never lifts four at once.</summary>
    public static Func<(int All, int Lifted)> CountLiftedFingers { get; set; } = NoneAtOnce;

    public DevMenu DevMenu => devMenu;

    protected override void Created()
    {
        buttonDevMenu.OnClick += ShowDevMenuIfHidden;
        devMenu.OnClose += Hide;
        BaseDevContent.OnChangeDebugButtonVisibility += ShowButton;
        BaseDevContent.OnChangeMenuOpacity += SetOpacity;
    }

    protected override void Destroyed()
    {
        BaseDevContent.OnChangeDebugButtonVisibility -= ShowButton;
        BaseDevContent.OnChangeMenuOpacity -= SetOpacity;
    }

    protected override void LateUpdate()
    {
        if (CountLiftedFingers() == (OpeningFingers, OpeningFingers))
            ShowDevMenuIfHidden();
    }

    public void ShowDevMenuIfHidden()
    {
        if (!devMenu.Owner.IsActive)
            ChangeDevMenuVisibility(true);
    }

    public void ChangeDevMenuVisibility(bool isDevMenuVisible)
    {
        devMenu.Owner.IsActive = isDevMenuVisible;
        buttonDevMenu.Owner.IsActive = !isDevMenuVisible;
        OnDevContentEnable.Raise(isDevMenuVisible, this);
    }

    private static (int All, int Lifted) NoneAtOnce() => default;

    private void Hide() => ChangeDevMenuVisibility(false);

    private void SetOpacity(float value) => devMenu.Opacity = value;

    private void ShowButton(bool isVisible)
    {
        if (isVisible)
            buttonDevMenu.ShowImage();
        else
            buttonDevMenu.HideImage();
    }
}
