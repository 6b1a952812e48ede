namespace Modules.UiKit;

/// <summary>Stretches its rectangle over all that the window shows: what hangs on an edge of it hangs there in every window.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class WindowArea : Component
{
    private Rect fitted;

    protected override void Enabled() => Update();

    protected override void Update()
    {
        if (fitted != Screen.Seen)
            SafeArea.Fit((CanvasRect)Transform, fitted = Screen.Seen);
    }
}
