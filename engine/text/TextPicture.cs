namespace Engine;

/// <summary>
/// The letters of one text, joined into one field of distances: edges around them never cover a neighbour, and the whole text fades as one.
/// Its texture is used again when the text changes.
/// </summary>
internal sealed class TextPicture
{
    private const int Density = DistanceField.Density;

    /// <summary>Around the letters, in points.</summary>
    public const int Margin = (int)(DistanceField.Outside * Density) + 1;

    /// <summary>Below the last baseline there is room for letters that hang down, and for an edge that is drawn again a little lower.</summary>
    private const int Below = Margin + (int)(0.3f * Density);

    /// <summary>Sizes go up in steps, so that a counter does not need a new texture for each digit.</summary>
    private const int Step = 64;

    public Texture? Texture { get; private set; }

    public void Paint(TextLayout layout, in TextShape shape)
    {
        int rows = (int)MathF.Ceiling(shape.Height(layout) * Density) + Margin + Below;
        int columns = (int)MathF.Ceiling(layout.Width * Density) + 2 * Margin;
        var pixels = Prepare(columns, rows);
        foreach (var letter in layout.Glyphs)
        {
            float x = Margin + ((layout.Width - layout.Widths[letter.Line]) * shape.Align + letter.X) * Density;
            float baseline = Margin + (shape.Typeface.CapitalHeight + letter.Line * shape.LineStep) * Density;
            Join(pixels, letter.Glyph.Field, x, (int)MathF.Round(baseline));
        }
        Texture!.Changed();
    }

    public void Unload()
    {
        Texture?.Unload();
        Texture = null;
    }

    private Span<ColorBytes> Prepare(int columns, int rows)
    {
        int width = (columns + Step - 1) / Step * Step;
        int height = (rows + Step - 1) / Step * Step;
        if (Texture is not { Pixels: { } old } || Texture.Width < width || Texture.Height < height || old.Length > 4 * width * height)
        {
            // Most texts never change. One that does keeps its pixels, to be written anew.
            bool changes = Texture is not null;
            Texture?.Unload();
            Texture = new Texture(width, height, new ColorBytes[width * height]) { Name = "text", IsWhite = true, IsFinal = !changes };
        }
        var pixels = Texture.Pixels.AsSpan();
        pixels.Clear();
        return pixels;
    }

    /// <summary>The nearer edge counts.</summary>
    private void Join(Span<ColorBytes> pixels, DistanceField field, float x, int baseline)
    {
        // Between two points, or letters would stand unevenly.
        int left = (int)MathF.Floor(x);
        int share = (int)((x - left) * 256);
        for (int row = 0; row < field.Height; row++)
        {
            int y = baseline + field.Top + row;
            if (y < 0 || y >= Texture!.Height)
                continue;
            var line = pixels.Slice(y * Texture.Width, Texture.Width);
            int before = 0;
            for (int column = 0; column <= field.Width; column++)
            {
                int here = column < field.Width ? field.Values[row * field.Width + column] : 0;
                byte value = (byte)((before * share + here * (256 - share)) >> 8);
                before = here;
                int at = left + field.Left + column;
                if (at >= 0 && at < line.Length && value > line[at].A)
                    line[at] = new ColorBytes(value, value, value, value);
            }
        }
    }
}
