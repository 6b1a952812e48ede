namespace Engine.Synthesis;

/// <summary>The chords of a section: "C | G/B | Dm7 G7", where the chords of a bar share it evenly.</summary>
internal sealed class Harmony
{
    private readonly Chord[][] bars;

    public Harmony(string text) =>
        bars = [.. text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(static bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static name => new Chord(name)).ToArray())];

    public int Bars => bars.Length;

    public Chord At(double bar)
    {
        var chords = bars[(int)(bar + 1e-9)];
        return chords[(int)((bar + 1e-9 - Math.Floor(bar + 1e-9)) * chords.Length)];
    }
}
