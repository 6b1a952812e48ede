namespace Modules.UiKit;

/// <summary>Stretches its rectangle over the part of the display that nothing covers.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class SafeArea : Component
{
    private CanvasRect safeAreaRect = null!;

    public void Refresh() => ApplySafeArea(Screen.SafeArea);

    /// <param name="rect">In pixels.</param>
    public void ApplySafeArea(Rect rect) => Fit(safeAreaRect, rect);

    /// <param name="area">In pixels.</param>
    internal static void Fit(CanvasRect panel, Rect area) => (panel.AnchorMin, panel.AnchorMax) = (area.Min / Screen.Size, area.Max / Screen.Size);

    protected override void Enabled()
    {
        safeAreaRect = (CanvasRect)Transform;
        Refresh();
    }
}
