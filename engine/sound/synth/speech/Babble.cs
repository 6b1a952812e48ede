namespace Engine.Synthesis;

/// <summary>A piece of babble laid out in time.</summary>
internal sealed class Babble
{
    private readonly List<Moment> moments = [];

    /// <param name="say">Syllables.</param>
    /// <param name="tune">Semitones from the speaker's rest for each syllable; several with ">" between them slide.</param>
    /// <param name="beat">Milliseconds for each syllable.</param>
    public Babble(string say, string tune, string beat)
    {
        string[] syllables = Words(say);
        double[][] tunes = [.. Words(tune).Select(static word => word.Split('>').Select(Audio.Number).ToArray())];
        double[] beats = [.. Words(beat).Select(Audio.Number)];
        if (syllables.Length == 0 || tunes.Length == 0 || beats.Length == 0 || beats.Min() <= 0)
            throw new FormatException("Babble needs syllables, a tune, and a beat above 0 for each.");
        double start = 0;
        for (int i = 0; i < syllables.Length; i++)
        {
            var syllable = new Syllable(start, beats[i % beats.Length] / 1000, tunes[i % tunes.Length]);
            start = Lay([.. syllables[i].Select(Phone.Of)], syllable);
        }
        ShapeBreaths();
    }

    public IReadOnlyList<Moment> Moments => moments;

    /// <summary>Length in seconds.</summary>
    public double End => moments[^1].End;

    /// <summary>Consonants have lengths of their own, vowels share what is left.</summary>
    private double Lay(Phone[] phones, Syllable syllable)
    {
        int open = phones.Count(static phone => phone.Length == 0);
        double spare = Math.Max(0.03, syllable.Length - phones.Sum(static phone => phone.Length) / 1000), time = syllable.Start;
        for (int i = 0; i < phones.Length; i++)
        {
            // A syllable without a vowel, such as "hm", holds its last letter.
            bool stretches = open > 0 ? phones[i].Length == 0 : i == phones.Length - 1;
            time += phones[i].Length / 1000 + (stretches ? spare / Math.Max(1, open) : 0);
            moments.Add(new Moment(time, phones[i], phones[i], syllable));
        }
        return time;
    }

    private void ShapeBreaths()
    {
        var next = Phone.Neutral;
        for (int i = moments.Count - 1; i >= 0; i--)
        {
            if (moments[i].Phone.HasShape)
                next = moments[i].Phone;
            else
                moments[i] = moments[i] with { Shape = next };
        }
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>One push of the belly, with its melody.</summary>
    internal sealed record Syllable(double Start, double Length, double[] Tune)
    {
        public double Part(double time) => Math.Clamp((time - Start) / Length, 0, 1);

        public double Semitones(double time)
        {
            double place = Part(time) * (Tune.Length - 1);
            int at = Math.Min((int)place, Tune.Length - 1);
            return Tune[at] + (Tune[Math.Min(at + 1, Tune.Length - 1)] - Tune[at]) * (place - at);
        }
    }

    internal sealed record Moment(double End, Phone Phone, Phone Shape, Syllable Syllable);
}
