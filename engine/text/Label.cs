namespace Engine;

/// <summary>
/// A text, in an interface or in the scene. Its material is its style: the colour of the letters and the edge around them.
/// </summary>
public sealed class Label : Graphic, ILayoutSize
{
    private static readonly TextLayout layout = new();

    private readonly Mesh mesh = new();
    private readonly TextPicture picture = new();
    private TextShape shape;
    private float size;
    private Vector2 textSize;
    private bool isPainted;
    private (Rect, TextAlignment, ColorBytes, Vector2, int) placed;

    public Label() => TakesPointer = false;

    [field: Authored] public string Text { get; set; } = "";

    /// <summary>Of an em, in units: capitals are 0.7 of it high.</summary>
    [field: Authored] public float Size { get; set; } = 50;

    [field: Authored] public TextAlignment Alignment { get; set; } = TextAlignment.MiddleCenter;

    /// <summary>From one line to the next, in sizes.</summary>
    [field: Authored] public float LineStep { get; set; } = 1.2f;

    /// <summary>Breaks lines that are wider than the rectangle.</summary>
    [field: Authored] public bool Wraps { get; set; }

    /// <summary><see cref="Size"/> is only the largest one: a text that would not fit into the rectangle is set smaller.</summary>
    [field: Authored] public bool Shrinks { get; set; }

    [field: Authored] public Typeface? Typeface { get; set; }

    /// <summary>Of the text as it is set now, without the edge around it.</summary>
    public Vector2 TextSize => Refresh() ? textSize : default;

    /// <summary>Where the letter with this number begins in a text of one line, seen from the text's beginning; the text's length asks for its end.</summary>
    public float PlaceOf(int letter)
    {
        if (!Refresh())
            return 0;
        // A full stop stands where the letter would.
        (shape with { Text = Text[..letter] + "." }).Arrange(layout);
        return layout.Glyphs[^1].X * size;
    }

    /// <summary>In a layout it takes the room of its text, unless the text has to follow the rectangle.</summary>
    Vector2? ILayoutSize.PreferredSize => Wraps || Shrinks ? null : TextSize;

    private protected override Material[] UsualMaterials => CanvasDefaults.Text;

    protected internal override void Paint(DrawList list)
    {
        if (Color.A <= 0 || !Refresh())
            return;
        if (!isPainted)
        {
            shape.Arrange(layout);
            picture.Paint(layout, shape);
            isPainted = true;
        }
        var wanted = (Rect?.Area ?? default, Alignment, (ColorBytes)Color.WithAlpha(1), textSize, picture.Texture!.Height);
        if (wanted != placed)
            Place(placed = wanted);
        Paint(list, mesh, picture.Texture, Color.White.WithAlpha(Color.A));
    }

    protected internal override void Destroyed() => picture.Unload();

    /// <summary>Sets the lines anew where something has changed. False where there is nothing to show.</summary>
    private bool Refresh()
    {
        if (Text.Length == 0 || Size <= 0)
            return false;
        var typeface = Typeface ?? CanvasDefaults.Typeface;
        var (wraps, shrinks) = (Wraps && Rect is not null, Shrinks && Rect is not null);
        var wanted = new TextShape(typeface, Text, Size, LineStep, wraps || shrinks ? Rect!.Size : default, wraps, shrinks, Alignment.Share().X);
        if (wanted == shape)
            return true;
        shape = wanted;
        isPainted = false;
        size = shape.Arrange(layout);
        textSize = new Vector2(layout.Width, shape.Height(layout)) * size;
        return true;
    }

    /// <summary>Puts the picture where the text stands in its rectangle. Its colours run in each line anew, so the shader must know the lines.</summary>
    private void Place((Rect Area, TextAlignment Alignment, ColorBytes Color, Vector2, int) wanted)
    {
        var texture = picture.Texture!;
        float unit = size / DistanceField.Density;
        var free = wanted.Area.Size - textSize;
        var share = wanted.Alignment.Share();
        float left = wanted.Area.X + free.X * share.X - TextPicture.Margin * unit;
        float top = wanted.Area.Y + wanted.Area.Height - free.Y * share.Y + TextPicture.Margin * unit;
        var picturePlace = new Rect(left, top - texture.Height * unit, texture.Width * unit, texture.Height * unit);
        var lines = new Vector4(LineStep, shape.Typeface.CapitalHeight, (float)TextPicture.Margin / DistanceField.Density, 0);
        Quads.Add(picturePlace, new Rect(0, 0, 1, 1), wanted.Color, wanted.Color, lines);
        Quads.MoveInto(mesh);
    }
}
