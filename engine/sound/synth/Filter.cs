namespace Engine.Synthesis;

/// <summary>What a filter does to the tones around its frequency.</summary>
internal enum FilterKind
{
    /// <summary>Lets pass what lies below.</summary>
    Low,

    /// <summary>Lets pass what lies above.</summary>
    High,

    /// <summary>Lets pass what lies around.</summary>
    Band,

    /// <summary>Lifts or lowers what lies around.</summary>
    Peak,

    /// <summary>Lifts or lowers what lies above.</summary>
    Shelf,
}

/// <summary>A filter whose frequency may move, as text: "low 900", "band 0:400 90:1200 q4", "peak 800 q2 +6", "shelf 6000 -6".</summary>
internal sealed class Filter : IContentForm<Filter>
{
    public Filter(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2 || !Enum.TryParse(words[0], ignoreCase: true, out FilterKind kind) || char.IsDigit(words[0][0]))
            throw new FormatException($"'{text}' is no filter: write low, high, band, peak or shelf, then a frequency.");
        Kind = kind;
        var points = new List<string>();
        foreach (string word in words.AsSpan(1))
        {
            if (word[0] == 'q')
                Sharpness = Audio.Number(word[1..]);
            else if (word[0] is '+' or '-')
                Gain = Audio.Number(word);
            else
                points.Add(word);
        }
        if (Sharpness <= 0)
            throw new FormatException($"'{text}': q is above 0.");
        Frequency = new Motion(string.Join(' ', points));
    }

    public FilterKind Kind { get; }
    public Motion Frequency { get; }

    /// <summary>0.7 is smooth; above 5 the filter rings.</summary>
    public double Sharpness { get; } = 0.707;

    /// <summary>Decibels of a peak or shelf.</summary>
    public double Gain { get; }

    public static Filter Read(ContentValue value) => new(value.As<string>());
}

/// <summary>
/// A filter at work; it can be given its sound piece by piece. The state-variable form stays stable and clean while the frequency moves.
/// </summary>
internal sealed class FilterRun(Filter filter, Take take)
{
    private readonly Track frequency = filter.Frequency.Draw(take);
    private long passed;
    private double low;
    private double band;
    private double g;
    private double k;
    private double fromInput;
    private double fromBand;
    private double fromLow;

    /// <summary>Seconds that the filter rings when its sound is over.</summary>
    public double Tail => 2.2 * filter.Sharpness / Math.Max(20, frequency.Lowest * take.Size);

    public void Run(Span<float> sound)
    {
        while (sound.Length > 0)
        {
            // One that stands still is tuned once and then runs through.
            if (passed == 0 || frequency.Moves)
                Tune(frequency.At((double)passed / Mixer.Rate));
            int count = frequency.Moves ? Math.Min(Strip.Look, sound.Length) : sound.Length;
            Pass(sound[..count]);
            sound = sound[count..];
            passed += count;
        }
    }

    private void Pass(Span<float> sound)
    {
        double a = 1 / (1 + g * (g + k)), nowLow = low, nowBand = band;
        double toInput = fromInput, toBand = fromBand, toLow = fromLow, step = g;
        for (int i = 0; i < sound.Length; i++)
        {
            double input = sound[i], middle = a * (nowBand + step * (input - nowLow)), bottom = nowLow + step * middle;
            nowBand = 2 * middle - nowBand;
            nowLow = 2 * bottom - nowLow;
            sound[i] = (float)(toInput * input + toBand * middle + toLow * bottom);
        }
        (low, band) = (nowLow, nowBand);
    }

    private void Tune(double hertz)
    {
        g = Math.Tan(Math.PI * Math.Clamp(hertz * take.Size, 10, Mixer.Rate * 0.45) / Mixer.Rate);
        k = 1 / filter.Sharpness;
        double strength = Math.Pow(10, filter.Gain / 40);
        (fromInput, fromBand, fromLow) = filter.Kind switch
        {
            FilterKind.Low => (0, 0, 1),
            FilterKind.High => (1, -k, -1),
            FilterKind.Band => (0, k, 0),
            FilterKind.Peak => (1, k / strength * (strength * strength - 1), 0),
            _ => (strength * strength, k * (1 - strength) * strength, 1 - strength * strength),
        };
        if (filter.Kind == FilterKind.Peak)
            k /= strength;
        else if (filter.Kind == FilterKind.Shelf)
            g *= Math.Sqrt(strength);
    }
}
