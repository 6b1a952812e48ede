using System.Globalization;

namespace Engine.Synthesis;

/// <summary>
/// What a body does when it is struck or plucked: it rings in a few pure tones that die at their own pace.
/// Their ratios tell the ear the shape, their decay the material.
/// </summary>
internal sealed class Material
{
    private Mode[]? tones;

    /// <summary>The tones: "1 0 400" is a multiple of the note, its level in decibels, and the milliseconds in which it falls by 60 dB.</summary>
    public Mode[] Modes { get; init; } = [];

    /// <summary>In place of modes: a string.</summary>
    public PluckedString? String { get; init; }

    /// <summary>The note for which the times hold.</summary>
    public Amount At { get; init; } = new("C5");

    /// <summary>How much faster high notes die: times are multiplied by (at / note) ^ shorter.</summary>
    public double Shorter { get; init; } = 0.5;

    /// <param name="contact">Seconds that the mallet touches: a soft one wakes no high tones.</param>
    /// <param name="ring">Factor on all decays.</param>
    public Strip Strike(double note, double contact, double ring, double tail, in Take take)
    {
        ring *= Math.Pow(At.Draw(take) / note, Shorter);
        double longest = 0;
        tones ??= String?.Modes() ?? Modes;
        foreach (var mode in tones)
            longest = Math.Max(longest, mode.Decay);
        var strip = new Strip(longest * ring + tail);
        foreach (var mode in tones)
        {
            double frequency = mode.Ratio * note;
            // Nobody hits the same spot twice: the overtones differ a little each time.
            double luck = mode.Ratio == 1 ? 0 : 3 * take.Dice.Next() - 1.5, level = Audio.Gain(mode.Level + luck) * Push(frequency * contact);
            if (frequency < 15000 && level > 1e-4)
                Ringing.Add(strip.Samples, frequency, level, mode.Decay * ring);
        }
        Audio.FadeIn(strip.Samples, Math.Max(8, (int)(contact * Mixer.Rate)));
        return strip;
    }

    /// <summary>A touch is half a sine: it pushes slow tones fully and fast ones hardly.</summary>
    private static double Push(double turns) =>
        Math.Abs(1 - 4 * turns * turns) < 0.01 ? Math.PI / 4 : Math.Abs(Math.Cos(Math.PI * turns) / (1 - 4 * turns * turns));

    internal readonly record struct Mode(double Ratio, double Level, double Decay) : IContentForm<Mode>
    {
        public static Mode Read(ContentValue value)
        {
            string text = value.As<string>();
            string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return words.Length == 3 && Number(words[0], out double ratio) && Number(words[1], out double level) && Number(words[2], out double decay) && ratio > 0 && decay > 0
                ? new Mode(ratio, level, decay / 1000)
                : throw new FormatException($"'{text}' is no mode: write ratio, level and decay.");
        }

        private static bool Number(string text, out double number) => double.TryParse(text, CultureInfo.InvariantCulture, out number);
    }
}

/// <summary>A string: all multiples of its note, less of those that have a knot where it is plucked.</summary>
internal sealed class PluckedString
{
    public int Harmonics { get; init; } = 16;

    /// <summary>The place, as a part of the length.</summary>
    public double Pluck { get; init; } = 0.3;

    /// <summary>Milliseconds that the note itself rings ...</summary>
    public double Decay { get; init; } = 800;

    /// <summary>... and how much shorter each harmonic is than the one below.</summary>
    public double Damp { get; init; } = 0.3;

    public Material.Mode[] Modes() =>
        [.. Enumerable.Range(1, Harmonics).Select(n => new Material.Mode(
            // Stiffness pulls the high ones a little up.
            n * (1 + 0.00006 * (n * n - 1)),
            Audio.Decibels(Math.Abs(Math.Sin(Math.PI * n * Pluck)) / n / Math.Sin(Math.PI * Pluck)),
            Decay / 1000 / (1 + Damp * (n - 1))))];
}
