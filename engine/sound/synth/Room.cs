using System.Runtime.Intrinsics;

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
    private const int Memory = 2048;

    /// <summary>Without a common divisor, or the room would ring at one tone.</summary>
    private static readonly int[] lengths = [487, 601, 733, 839, 977, 1129, 1283, 1451];

    // Every other echo belongs to one side; half of them answer upside down, which takes the middle out of the room.
    private static readonly Vector256<float> onLeft = Vector256.Create(1f, 0, 1, 0, 1, 0, 1, 0);
    private static readonly Vector256<float> onRight = Vector256.Create(0f, 1, 0, 1, 0, 1, 0, 1);
    private static readonly Vector256<float> sides = Vector256.Create(0.5f, 0.5f, -0.5f, -0.5f, 0.5f, 0.5f, -0.5f, -0.5f);
    private static readonly Vector256<float> keep = Vector256.Create([.. lengths.Select(static length => (float)Math.Pow(10, -3.0 * length / Mixer.Rate / Decay))]);

    private readonly float[] echoes = new float[Memory * Count];
    private readonly Blur[] blurs = [new(113), new(149), new(337), new(281)];
    private Vector256<float> heard;
    private int now;

    /// <summary>Adds to a tape what the room answers to it.</summary>
    /// <param name="level">Decibels; from -60 on there is no room.</param>
    public static void Answer(Tape tape, double level)
    {
        if (level <= -60)
            return;
        using var answer = new Tape(tape.IsLoop ? tape.Length : 0);
        answer.Add(tape, 0, Audio.Gain(level));
        answer.Run(new Room().Run, Decay);
        tape.Add(answer, 0, 1);
    }

    /// <summary>Turns what is said in the room into what the room answers.</summary>
    public void Run(Span<float> left, Span<float> right)
    {
        for (int i = 0; i < left.Length; i++)
        {
            // A click must not come back as eight clicks.
            float inLeft = blurs[2].Run(blurs[0].Run(left[i])), inRight = blurs[3].Run(blurs[1].Run(right[i]));
            var old = Vector256.Create(Old(0), Old(1), Old(2), Old(3), Old(4), Old(5), Old(6), Old(7));
            heard += 0.42f * (old * keep - heard);
            left[i] = Vector256.Sum(heard * onLeft);
            right[i] = Vector256.Sum(heard * onRight);
            var shared = Vector256.Create((left[i] + right[i]) / (Count / 2));
            (heard - shared + sides * (onLeft * inLeft + onRight * inRight)).CopyTo(echoes, now * Count);
            now = (now + 1) % Memory;
        }
    }

    private float Old(int echo) => echoes[(now - lengths[echo] + Memory) % Memory * Count + echo];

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
