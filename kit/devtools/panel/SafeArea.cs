namespace UaMenu.V2;

/// <summary>Keeps the panel clear of a notch, also while the device is turned.</summary>
public sealed class SafeArea : Component
{
    /// <summary>What is kept clear; nothing outside an interface.</summary>
    public CanvasRect? Panel { get; private set; }

    /// <summary>In pixels.</summary>
    public Rect LastSafeArea { get; private set; }

    protected override void Created()
    {
        Panel = Transform as CanvasRect;
        Follow(Screen.SafeArea);
    }

    protected override void Update()
    {
        if (Screen.SafeArea != LastSafeArea)
            Follow(Screen.SafeArea);
    }

    private void Follow(Rect area)
    {
        if (Panel is null)
            return;
        LastSafeArea = area;
        Modules.UiKit.SafeArea.Fit(Panel, area);
    }
}
