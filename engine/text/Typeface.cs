namespace Engine;

/// <summary>Letters as drawings. A key of a map may name several characters that share one entry.</summary>
public sealed class Typeface : Asset
{
    private readonly Dictionary<char, Glyph> letters = [];
    private readonly Dictionary<(char, char), float> pairs = [];

    /// <summary>Units of all other numbers for each em.</summary>
    [Authored] private float em = 1000;

    [Authored] private float capitals = 700;
    [Authored] private Dictionary<string, GlyphDrawing> glyphs = [];
    [Authored] private Dictionary<string, Dictionary<string, float>> kerning = [];

    /// <summary>Height of capitals in em.</summary>
    public float CapitalHeight => capitals / em;

    /// <summary>The letter, or null where the typeface has none: that is logged once.</summary>
    internal Glyph? Find(char character)
    {
        if (letters.TryGetValue(character, out var glyph))
            return glyph.IsMissing ? null : glyph;
        letters.Add(character, Glyph.Missing);
        Log.Warning($"{this} has no '{character}' (U+{(int)character:X4}). It is left out of texts.", this);
        return null;
    }

    /// <summary>How much the second letter moves when it follows the first, in em.</summary>
    internal float Kerning(char first, char second) => pairs.GetValueOrDefault((first, second));

    public override void AfterLoading()
    {
        foreach (var (characters, drawing) in glyphs)
        {
            var glyph = new Glyph(drawing, 1 / em);
            foreach (char character in characters)
                letters[character] = glyph;
        }
        foreach (var (firsts, followers) in kerning)
            foreach (var (seconds, units) in followers)
                foreach (char first in firsts)
                    foreach (char second in seconds)
                        pairs[(first, second)] = units / em;
    }
}

/// <param name="Width">The step to the next letter.</param>
/// <param name="Path">SVG path data; y points down, and the baseline is 0.</param>
public sealed record GlyphDrawing(float Width, string Path);
