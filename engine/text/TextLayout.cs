namespace Engine;

/// <summary>Puts the letters of a text into lines. All measures are in em.</summary>
internal sealed class TextLayout
{
    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<float> widths = [];

    public IReadOnlyList<PlacedGlyph> Glyphs => glyphs;

    /// <summary>Width of each line, without the spaces at its end.</summary>
    public IReadOnlyList<float> Widths => widths;

    /// <summary>Of the widest line.</summary>
    public float Width { get; private set; }

    /// <param name="room">A line that would be wider is broken at a space.</param>
    /// <param name="air">Space after each letter, which small type needs.</param>
    public void Set(Typeface typeface, string text, float room, float air)
    {
        glyphs.Clear();
        widths.Clear();
        Width = 0;
        float x = 0;
        float end = 0;
        (int Glyph, float End) space = default;
        int first = 0;
        char previous = '\0';
        foreach (char character in text)
        {
            if (character == '\n')
            {
                EndLine(end);
                (x, end, first, previous) = (0, 0, glyphs.Count, '\0');
                continue;
            }
            if (typeface.Find(character) is not { } glyph)
                continue;
            x += typeface.Kerning(previous, character);
            glyphs.Add(new PlacedGlyph(glyph, x, widths.Count));
            x += glyph.Width;
            if (character == ' ')
                space = (glyphs.Count, end);
            else
                end = x;
            if (end > room && space.Glyph > first)
            {
                // The word that does not fit begins the next line.
                EndLine(space.End);
                first = space.Glyph;
                float start = glyphs[first].X;
                for (int i = first; i < glyphs.Count; i++)
                    glyphs[i] = glyphs[i] with { X = glyphs[i].X - start, Line = widths.Count };
                (x, end) = (x - start, end - start);
            }
            x += air;
            previous = character;
        }
        EndLine(end);
    }

    private void EndLine(float width)
    {
        widths.Add(width);
        Width = Math.Max(Width, width);
    }
}

/// <summary>A letter in its line, seen from the line's beginning.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, float X, int Line);
