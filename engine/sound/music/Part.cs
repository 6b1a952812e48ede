namespace Engine.Synthesis;

/// <summary>
/// Reads what one player does in one section. "|" ends a bar, "%" repeats the one before, and a part that is shorter than the section starts again.
/// Words: E5 is a note, C4+E4 are two, x a drum; 1 3 5 7 8 9 are tones of the chord, with ' an octave higher and , an octave lower;
/// c is the whole chord, d and u strum it down and up.
/// Behind a word, "!" is louder, "?" softer, "~" a roll of quick touches.
/// </summary>
internal sealed class Part(Player player, string text, Harmony harmony, int beats)
{
    /// <summary>Beats from one touch of a roll to the next.</summary>
    private const double Roll = 1 / 6.0;

    /// <summary>Seconds from string to string.</summary>
    private const double Strum = 0.008;

    private readonly int lowest = player.Lowest;

    public IEnumerable<Note> Read()
    {
        string[] written = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        for (int bar = 1; bar < written.Length; bar++)
            if (written[bar] == "%")
                written[bar] = written[bar - 1];
        // A note may last beyond its bar, so the section is read as one text.
        string whole = string.Join(' ', Enumerable.Range(0, harmony.Bars).Select(bar => $"[{written[bar % written.Length]}]"));
        return Phrase.Read(whole, harmony.Bars * beats).SelectMany(Play);
    }

    private IEnumerable<Note> Play(Word word)
    {
        string name = word.Text.TrimEnd('!', '?', '~');
        string signs = word.Text[name.Length..];
        double touch = signs.Contains('!', StringComparison.Ordinal) ? 0.95 : signs.Contains('?', StringComparison.Ordinal) ? 0.55 : 0.78;
        var notes = Tones(name, harmony.At(word.Start / beats)).Select((tone, i) => new Note(player, word.Start, word.Length, tone, touch, name is "d" or "u" ? i * Strum : 0));
        return signs.Contains('~', StringComparison.Ordinal) ? notes.SelectMany(Rolled) : notes;
    }

    private static IEnumerable<Note> Rolled(Note note)
    {
        int count = Math.Max(1, (int)Math.Round(note.Length / Roll));
        for (int i = 0; i < count; i++)
            yield return note with { Beat = note.Beat + i * note.Length / count, Length = note.Length / count, Touch = note.Touch * (i == 0 ? 1 : i % 2 == 0 ? 0.62 : 0.55) };
    }

    private IEnumerable<int?> Tones(string name, Chord chord) =>
        name switch
        {
            "x" => [null],
            "c" or "d" => chord.From(lowest).Select(static tone => (int?)tone),
            "u" => chord.From(lowest).Reverse().Select(static tone => (int?)tone),
            _ => name.Split('+').Select(tone => (int?)(char.IsAsciiDigit(tone[0]) ? Degree(tone, chord) : Pitch.Read(tone))),
        };

    private int Degree(string tone, Chord chord) =>
        chord.Degree(tone[0] - '0', lowest) + 12 * (tone.Count(static sign => sign == '\'') - tone.Count(static sign => sign == ','));
}
