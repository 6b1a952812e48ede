namespace Engine;

/// <summary>Shows a texture as it is, such as one that a camera draws into.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class RawImage : Graphic
{
    private readonly Mesh mesh = new();
    private Rect area;

    [field: Authored]
    public Texture? Texture { get; set; }

    protected internal override void Paint(DrawList list)
    {
        if (Rect is { } rect && rect.Area != area)
        {
            area = rect.Area;
            Quads.Add(area, new Rect(0, 0, 1, 1));
            Quads.MoveInto(mesh);
        }
        Paint(list, mesh, Texture.OrNone(), Color);
    }
}
