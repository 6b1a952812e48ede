namespace Engine.Synthesis;

/// <summary>
/// The one room in which everything sounds: a playroom with a carpet. Eight echoes feed one another through a mixing that loses nothing,
/// and the walls swallow a little, more of the bright tones.
/// </summary>
internal sealed class Room
{
    /// <summary>Seconds until the answer has fallen by 60 dB.</summary>
    public const double Decay = 0.42;

    private const int Count = 8;

    /// <summary>Lengths without a common divisor, or the room would ring at one tone.</summary>
    private static readonly int[] lengths = [487, 601, 733, 839, 977, 1129, 1283, 1451];

    private readonly Echo[] echoes = [.. lengths.Select(static length => new Echo(length))];
    private readonly Blur[] blurs = [new(113), new(149), new(337), new(281)];

    /// <summary>Adds to a tape what the room answers to another, or to the same.</summary>
    /// <param name="level">Decibels; from -60 on there is no room.</param>
    public static void Answer(Tape tape, Tape said, double level)
    {
        if (level <= -60)
            return;
        using var answer = new Tape(said.IsLoop ? said.Length : 0);
        answer.Add(said, 0, Audio.Gain(level));
        answer.Run(new Room().Run, Decay);
        tape.Add(answer, 0, 1);
    }

    /// <summary>Turns what is said in the room into what the room answers.</summary>
    public void Run(Span<float> left, Span<float> right)
    {
        Span<float> heard = stackalloc float[Count];
        for (int i = 0; i < left.Length; i++)
        {
            // A click must not come back as eight clicks.
            float inLeft = blurs[2].Run(blurs[0].Run(left[i])), inRight = blurs[3].Run(blurs[1].Run(right[i]));
            float sum = 0, toLeft = 0, toRight = 0;
            for (int n = 0; n < Count; n += 2)
            {
                heard[n] = echoes[n].Read();
                heard[n + 1] = echoes[n + 1].Read();
                toLeft += heard[n];
                toRight += heard[n + 1];
            }
            sum = (toLeft + toRight) / (Count / 2);
            for (int n = 0; n < Count; n++)
                echoes[n].Write(heard[n] - sum + (n % 2 == 0 ? inLeft : inRight) * (n % 4 < 2 ? 0.5f : -0.5f));
            left[i] = toLeft;
            right[i] = toRight;
        }
    }

    private sealed class Echo(int length)
    {
        private readonly float[] line = new float[length];
        private readonly float keep = (float)Math.Pow(10, -3.0 * length / Mixer.Rate / Decay);
        private int at;
        private float dull;

        public float Read() => dull += 0.42f * (line[at] * keep - dull);

        public void Write(float sample)
        {
            line[at] = sample;
            if (++at == line.Length)
                at = 0;
        }
    }

    /// <summary>Lets all tones pass at their level, but not at the same time.</summary>
    private sealed class Blur(int length)
    {
        private readonly float[] line = new float[length];
        private int at;

        public float Run(float sample)
        {
            float old = line[at], kept = sample + 0.6f * old;
            line[at] = kept;
            if (++at == line.Length)
                at = 0;
            return old - 0.6f * kept;
        }
    }
}
