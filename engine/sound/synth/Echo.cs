using System.Globalization;

namespace Engine.Synthesis;

/// <summary>Repeats that jump from side to side and lose their brightness, as text: "130 -7", milliseconds between them and decibels from one to the next.</summary>
internal sealed class Echo : IContentForm<Echo>
{
    private readonly int gap;
    private readonly float fall;

    public Echo(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 2
            || !double.TryParse(words[0], CultureInfo.InvariantCulture, out double time)
            || !double.TryParse(words[1], CultureInfo.InvariantCulture, out double level)
            || time < 1
            || level > -1)
            throw new FormatException($"'{text}' is no echo: write the milliseconds between two repeats and how many decibels they lose, as in '130 -7'.");
        gap = Audio.Frames(time);
        fall = (float)Audio.Gain(level);
        Tail = time / 1000 * Math.Ceiling(50 / -level);
    }

    /// <summary>Seconds until the last repeat has fallen by 50 dB.</summary>
    public double Tail { get; }

    public static Echo Read(ContentValue value) => new(value.As<string>());

    public StereoEffect Begin()
    {
        float[] lineLeft = new float[gap], lineRight = new float[gap];
        float dullLeft = 0, dullRight = 0;
        int at = 0;
        return (left, right) =>
        {
            for (int i = 0; i < left.Length; i++)
            {
                dullLeft += 0.5f * (lineLeft[at] - dullLeft);
                dullRight += 0.5f * (lineRight[at] - dullRight);
                lineLeft[at] = (right[i] + dullRight) * fall;
                lineRight[at] = (left[i] + dullLeft) * fall;
                left[i] += dullLeft;
                right[i] += dullRight;
                if (++at == gap)
                    at = 0;
            }
        };
    }
}
