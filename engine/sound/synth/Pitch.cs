namespace Engine.Synthesis;

/// <summary>Names of notes. A note is a number of semitones; A4 is 69 and sounds at 440 Hz.</summary>
internal static class Pitch
{
    private static readonly string[] names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    public static double Frequency(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    public static string Name(int note) => names[note % 12] + (note / 12 - 1);

    public static int Read(string text) =>
        TryRead(text, out int note) ? note : throw new FormatException($"'{text}' is no note: write C4, F#5 or Bb3.");

    /// <summary>Reads "C5" or "F#4".</summary>
    public static bool TryRead(string text, out int note)
    {
        note = 0;
        if (text.Length < 2 || !char.IsAsciiDigit(text[^1]) || !TryReadName(text.AsSpan(0, text.Length - 1), out int inOctave))
            return false;
        note = inOctave + 12 * (text[^1] - '0' + 1);
        return true;
    }

    /// <summary>Reads "C" or "F#": semitones above C.</summary>
    public static bool TryReadName(ReadOnlySpan<char> text, out int inOctave)
    {
        inOctave = text.Length is 1 or 2 && text[0] != ' ' ? "C D EF G A B".IndexOf(text[0], StringComparison.Ordinal) : -1;
        if (inOctave < 0 || text.Length == 1)
            return inOctave >= 0;
        inOctave = (inOctave + (text[1] == '#' ? 1 : 11)) % 12;
        return text[1] is '#' or 'b';
    }
}
