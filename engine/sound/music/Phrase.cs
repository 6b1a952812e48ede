namespace Engine.Synthesis;

/// <summary>A word of written music and its place, in units of the text.</summary>
internal readonly record struct Word(double Start, double Length, string Text);

/// <summary>
/// Lays written music out in time. Words share it evenly: "." is silence, "-" lets the note before go on, and [A B] are two words in the time of one.
/// </summary>
internal static class Phrase
{
    /// <summary>Every word of the text lasts one unit.</summary>
    public static List<Word> Read(string text) => Join(Lay(text, 0, Split(text).Count));

    /// <summary>The whole text lasts so many units.</summary>
    public static List<Word> Read(string text, double length) => Join(Lay(text, 0, length));

    private static List<Word> Join(IEnumerable<Word> all)
    {
        var notes = new List<Word>();
        bool sounds = false;
        foreach (var word in all)
        {
            if (word.Text == "-" && sounds)
                notes[^1] = notes[^1] with { Length = word.Start + word.Length - notes[^1].Start };
            else if (word.Text is not ("." or "-"))
                notes.Add(word);
            sounds = word.Text != "." && notes.Count > 0;
        }
        return notes;
    }

    private static IEnumerable<Word> Lay(string text, double from, double span)
    {
        var words = Split(text);
        double each = span / words.Count;
        for (int i = 0; i < words.Count; i++)
        {
            if (words[i][0] != '[')
                yield return new Word(from + i * each, each, words[i]);
            else
                foreach (var word in Lay(words[i][1..^1], from + i * each, each))
                    yield return word;
        }
    }

    private static List<string> Split(string text)
    {
        var words = new List<string>();
        int depth = 0, start = -1;
        for (int i = 0; i <= text.Length; i++)
        {
            char letter = i < text.Length ? text[i] : ' ';
            depth += letter switch { '[' => 1, ']' => -1, _ => 0 };
            bool isGap = char.IsWhiteSpace(letter) && depth <= 0;
            if (isGap && start >= 0)
            {
                words.Add(text[start..i]);
                start = -1;
            }
            else if (!isGap && start < 0)
            {
                start = i;
            }
        }
        if (depth != 0 || start >= 0)
            throw new FormatException($"'{text.Trim()}': a bracket is not closed.");
        return words;
    }
}
