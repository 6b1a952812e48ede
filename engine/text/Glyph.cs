namespace Engine;

/// <summary>One letter of a typeface. Its distance field is worked out when it is first seen.</summary>
internal sealed class Glyph(GlyphDrawing drawing, float scale)
{
    public static readonly Glyph Missing = new(new GlyphDrawing(0, ""), 0);

    /// <summary>In em: half a pixel of the largest type.</summary>
    private const float Tolerance = 0.0015f;

    public bool IsMissing => this == Missing;

    /// <summary>The step to the next letter, in em.</summary>
    public float Width { get; } = drawing.Width * scale;

    /// <summary>As it was drawn; <see cref="Scale"/> makes em of its units.</summary>
    public string Path => drawing.Path;

    public float Scale => scale;

    public DistanceField Field => field ??= DistanceField.Draw([.. Outline.Read(drawing.Path, Tolerance / scale).Select(edge => (edge.From * scale, edge.To * scale))]);
}
