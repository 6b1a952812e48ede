namespace Modules.UiKit;

/// <summary>Stretches its rectangle over the part of the display that nothing covers.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class SafeArea : Component
{
    private CanvasRect safeAreaRect = null!;

    public void Refresh() => ApplySafeArea(Screen.SafeArea);

    /// <param name="rect">In pixels.</param>
    public void ApplySafeArea(Rect rect)
    {
        safeAreaRect.AnchorMin = rect.Min / Screen.Size;
        safeAreaRect.AnchorMax = rect.Max / Screen.Size;
    }

    protected override void Enabled()
    {
        safeAreaRect = (CanvasRect)Transform;
        Refresh();
    }
}
