namespace Engine;

/// <summary>A picture in an interface. One with a border keeps its corners when it is stretched. Without a sprite it is a plain field of its colour.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class Image : Graphic
{
    private readonly Mesh mesh = new();
    private ImageShape shape;
    private Sprite? shown;

    [field: Authored] public Sprite? Sprite { get; set; }

    /// <summary>The part that is seen, from 0 to 1.</summary>
    [field: Authored] public float FillAmount { get; set; } = 1;

    [field: Authored] public FillDirection FillDirection { get; set; }

    /// <summary>Keeps the picture's proportions: it fits inside the rectangle.</summary>
    [field: Authored] public bool KeepsShape { get; set; }

    protected internal override void Paint(DrawList list)
    {
        Refresh();
        Paint(list, mesh, shown?.Texture, Sprite.OrNone() is { } sprite ? Color * sprite.Ink : Color);
    }

    /// <summary>Draws the picture for its rectangle, where that has not been done.</summary>
    internal void Refresh()
    {
        var sprite = Sprite.OrNone();
        var wanted = new ImageShape(sprite, Rect?.Area ?? default, Math.Clamp(FillAmount, 0, 1), FillDirection, KeepsShape, Screen.Fineness);
        if (wanted == shape)
            return;
        shape = wanted;
        shown = shape.IsSeen ? sprite?.At(shape.Place.Size) : null;
        shape.Build(mesh, shown);
    }
}
