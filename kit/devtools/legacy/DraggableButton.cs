namespace DevMenu;

/// <summary>A button that goes where it is dragged. A drag is no click.</summary>
public sealed class DraggableButton : Component, IPointerDrag
{
    private Color imageStartColor;
    private bool isDragged;

    public event Action? OnClick;

    private Image? Image => Get<Image>();

    protected override void Created()
    {
        imageStartColor = Image?.Color ?? Color.White;
        Get<Button>()?.Clicked += Click;
    }

    public void Click()
    {
        // The button has followed the pointer, so the press ends on it.
        if (!isDragged)
            OnClick.Raise(this);
    }

    public void ShowImage() => Image?.Color = imageStartColor;

    /// <summary>The button is still there for those who know.</summary>
    public void HideImage() => Image?.Color = Color.Clear;

    void IPointerDrag.DragBegin(PointerEvent pointer) => isDragged = true;

    void IPointerDrag.Drag(PointerEvent pointer)
    {
        if (Transform.Parent is CanvasRect parent && parent.PointAt(pointer.Position) is { } place)
            Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
    }

    void IPointerDrag.DragEnd(PointerEvent pointer) => isDragged = false;
}

/// <summary>Pulls the lower edge of a panel up and down.</summary>
public sealed class AnchorResizeHandle : Component, IPointerDrag
{
    [Authored] private CanvasRect targetRect;

    void IPointerDrag.DragBegin(PointerEvent pointer) { }

    void IPointerDrag.Drag(PointerEvent pointer) =>
        targetRect.AnchorMin = targetRect.AnchorMin with { Y = pointer.Position.Y / Screen.Height };

    void IPointerDrag.DragEnd(PointerEvent pointer) { }
}
