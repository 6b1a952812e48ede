namespace Engine;

/// <summary>Mixes a colour. It stands on a field where the pointer chooses strength, to the right, and light, upwards; the hue comes from a bar.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class ColorPicker : Widget, IPointerDown, IPointerDrag
{
    [Authored] private Slider hue;

    /// <summary>Lies behind the shades of the field, in the pure hue.</summary>
    [Authored] private Graphic pure;

    /// <summary>Stands at the colour; its anchors are moved.</summary>
    [Authored] private Graphic knob;

    [Authored] private Color color = Color.White;

    // What a grey does not tell: its hue stays as the player has left it.
    private Hsv mixed;
    private bool isShowing;

    /// <summary>Comes after the colour was stored, whoever set it.</summary>
    public event Action<Color>? Changed;

    public Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;
            color = value;
            var known = Hsv.From(value);
            mixed = known.Saturation == 0 ? known with { Hue = mixed.Hue } : known;
            Show();
            Changed.Raise(value, this);
        }
    }

    /// <summary>How much of what lies behind the colour hides.</summary>
    public float Alpha
    {
        get => color.A;
        set => Color = color.WithAlpha(value);
    }

    protected internal override void Created()
    {
        mixed = Hsv.From(color);
        hue.Changed += value => Mix(mixed with { Hue = value });
    }

    protected internal override void Enabled() => Show();

    void IPointerDown.PointerDown(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.DragBegin(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.Drag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.DragEnd(PointerEvent pointer) { }

    private void Follow(PointerEvent pointer)
    {
        if (!CanBeUsed || Transform is not CanvasRect rect || rect.PointAt(pointer.Position) is not { } point)
            return;
        var part = Vector2.Clamp((point - rect.Area.Min) / Vector2.Max(rect.Size, Vector2.One), Vector2.Zero, Vector2.One);
        Mix(mixed with { Saturation = part.X, Value = part.Y });
    }

    private void Mix(Hsv wanted)
    {
        if (isShowing || wanted == mixed)
            return;
        mixed = wanted;
        var next = wanted.ToColor(color.A);
        bool isOther = next != color;
        color = next;
        Show();
        if (isOther)
            Changed.Raise(color, this);
    }

    private void Show()
    {
        isShowing = true;
        hue.Value = mixed.Hue;
        isShowing = false;
        pure.Color = new Hsv(mixed.Hue, 1, 1).ToColor();
        knob.Color = color.WithAlpha(1);
        var place = new Vector2(mixed.Saturation, mixed.Value);
        ((CanvasRect)knob.Transform).SetAnchors(place, place);
    }
}
