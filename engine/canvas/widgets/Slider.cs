namespace Engine;

/// <summary>A value from 0 to 1 as a bar. A locked one only shows it.</summary>
public sealed class Slider : Widget, IPointerDown, IPointerDrag
{
    [Authored]
    private float value;

    /// <summary>Reaches from the left end to the value; its anchors are moved.</summary>
    [Authored]
    private CanvasRect? fill;

    /// <summary>Stands at the value; its anchors are moved.</summary>
    [Authored]
    private CanvasRect? handle;

    /// <summary>Comes after the value was stored, whoever set it.</summary>
    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Clamp(value, 0, 1);
            if (wanted == this.value)
                return;
            this.value = wanted;
            Show();
            Changed.Raise(wanted, this);
        }
    }

    protected internal override void Enabled() => Show();

    void IPointerDown.PointerDown(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.DragBegin(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.Drag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.DragEnd(PointerEvent pointer) { }

    private void Follow(PointerEvent pointer)
    {
        if (CanBeUsed && Transform is CanvasRect rect && rect.PointAt(pointer.Position) is { } point)
            Value = (point.X - rect.Area.X) / Math.Max(rect.Width, 1);
    }

    private void Show()
    {
        if (fill.Exists())
            fill.AnchorMax = fill.AnchorMax with { X = value };
        if (handle.Exists())
            handle.SetAnchors(handle.AnchorMin with { X = value }, handle.AnchorMax with { X = value });
    }
}
