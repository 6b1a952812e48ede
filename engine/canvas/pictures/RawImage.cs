namespace Engine;

/// <summary>Shows a texture as it is, such as one that a camera draws into.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class RawImage : Graphic
{
    private readonly Mesh mesh = new();
    private Rect area;
    private Rect piece;

    [field: Authored] public Texture? Texture { get; set; }

    protected internal override void Paint(DrawList list)
    {
        var wanted = Texture is RenderTexture { IsUpsideDown: true } ? new Rect(0, 1, 1, -1) : new Rect(0, 0, 1, 1);
        if (Rect is { } rect && (rect.Area, wanted) != (area, piece))
        {
            (area, piece) = (rect.Area, wanted);
            Quads.Add(area, piece);
            Quads.MoveInto(mesh);
        }
        Paint(list, mesh, Texture.OrNone(), Color);
    }
}
