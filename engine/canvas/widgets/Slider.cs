namespace Engine;

/// <summary>A value between two others, usually 0 and 1, as a bar. A locked one only shows it.</summary>
public sealed class Slider : Widget, IPointerDown, IPointerDrag
{
    [Authored] private float value;
    [Authored] private float min;
    [Authored] private float max = 1;
    [Authored] private bool wholeNumbers;

    /// <summary>Reaches from the left end to the value; its anchors are moved.</summary>
    [Authored] private CanvasRect? fill;

    /// <summary>Stands at the value; its anchors are moved.</summary>
    [Authored] private CanvasRect? handle;

    /// <summary>Comes after the value was stored, whoever set it.</summary>
    public event Action<float>? Changed;

    /// <summary>Always between the two ends.</summary>
    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Max(min, Math.Min(max, wholeNumbers ? MathF.Round(value) : value));
            if (wanted == this.value)
                return;
            this.value = wanted;
            Show();
            Changed.Raise(wanted, this);
        }
    }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Fit();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Fit();
        }
    }

    public bool WholeNumbers
    {
        get => wholeNumbers;
        set
        {
            wholeNumbers = value;
            Fit();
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
            Value = float.Lerp(min, max, Math.Clamp((point.X - rect.Area.X) / Math.Max(rect.Width, 1), 0, 1));
    }

    private void Fit()
    {
        Value = value;
        Show();
    }

    private void Show()
    {
        float part = float.InverseLerp(min, max, value);
        if (fill.Exists())
            fill.AnchorMax = fill.AnchorMax with { X = part };
        if (handle.Exists())
            handle.SetAnchors(handle.AnchorMin with { X = part }, handle.AnchorMax with { X = part });
    }
}
