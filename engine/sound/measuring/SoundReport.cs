using System.Globalization;
using Engine.Synthesis;

namespace Engine;

/// <summary>What ears would say of a sound, in numbers.</summary>
/// <param name="Seconds">Length.</param>
/// <param name="Loudness">LUFS.</param>
/// <param name="Peak">Decibels below the top.</param>
/// <param name="Attack">Milliseconds until the sound is there.</param>
/// <param name="Harshness">Level of what lies above 8 kHz against the whole, in decibels.</param>
/// <param name="Depth">Level of what lies below 150 Hz, which small loudspeakers do not play.</param>
/// <param name="Ending">Of a sound that ends: the level of its last moment against its top, in decibels. Above -40 it is heard to be cut off.</param>
/// <param name="Seam">Of a loop: the jump from its end to its start, in usual steps. From 5 on it clicks.</param>
public sealed record SoundReport(double Seconds, double Loudness, double Peak, double Attack, double Harshness, double Depth, double? Ending, double? Seam)
{
    /// <summary>What stands above the columns of <see cref="ToString"/>.</summary>
    public const string Head = "length   LUFS   peak  attack  >8k  <150   end  seam";

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Seconds,5:0.00}s {Loudness,6:0.0} {Peak,6:0.0} {Attack,4:0} ms {Harshness,4:0} {Depth,5:0} {Ending,5:0} {Seam,5:0.0}");

    internal static SoundReport Of(Tape tape) =>
        new(
            (double)tape.Length / Mixer.Rate,
            LoudnessMeter.Of(tape),
            Audio.Decibels(LoudnessMeter.Peak(tape)),
            AttackOf(tape),
            Part(tape, "high 8000"),
            Part(tape, "low 150"),
            tape.IsLoop ? null : EndingOf(tape),
            tape.IsLoop ? SeamOf(tape) : null
        );

    /// <summary>From the first trace to a quarter of the height that the sound has in its first 0.15 s.</summary>
    private static double AttackOf(Tape tape)
    {
        const int window = Mixer.Rate / 1000;
        var heights = new float[Math.Min(tape.Length, Mixer.Rate * 3 / 20) / window];
        for (int i = 0; i < heights.Length * window; i++)
            heights[i / window] = Math.Max(heights[i / window], Math.Max(Math.Abs(tape.Left[i]), Math.Abs(tape.Right[i])));
        float top = heights.Length == 0 ? 0 : heights.Max();
        return top == 0 ? 0 : Array.FindIndex(heights, height => height > top / 4) - Array.FindIndex(heights, height => height > top / 100);
    }

    private static double Part(Tape tape, string filter)
    {
        double whole = Power(tape);
        using var part = new Tape(tape.IsLoop ? tape.Length : 0);
        part.Add(tape, 0, 1);
        // Two filters in a row with these two shapes are one steep filter.
        foreach (string shape in (string[])["q0.54", "q1.31"])
            part.Run(new Filter($"{filter} {shape}"), new Take(new Dice(0)));
        return 10 * Math.Log10(Math.Max(Power(part), 1e-12) / Math.Max(whole, 1e-12));
    }

    private static double Power(Tape tape)
    {
        double sum = 0;
        foreach (float sample in tape.Left)
            sum += sample * sample;
        foreach (float sample in tape.Right)
            sum += sample * sample;
        return sum;
    }

    /// <summary>Just before the fade that every end gets.</summary>
    private static double EndingOf(Tape tape)
    {
        double last = 0;
        int end = Math.Max(0, tape.Length - Mixer.Rate / 50);
        for (int i = Math.Max(0, end - Mixer.Rate / 50); i < end; i++)
            last = Math.Max(last, Math.Max(Math.Abs(tape.Left[i]), Math.Abs(tape.Right[i])));
        return Audio.Decibels(last / Math.Max(LoudnessMeter.Peak(tape), 1e-9));
    }

    private static double SeamOf(Tape tape)
    {
        int near = Math.Min(tape.Length / 2, Mixer.Rate / 50);
        double steps = 0;
        var sound = tape.Left;
        for (int i = 1; i < near; i++)
            steps += Math.Pow(sound[i] - sound[i - 1], 2) + Math.Pow(sound[^i] - sound[^(i + 1)], 2);
        return Math.Abs(sound[0] - sound[^1]) / Math.Sqrt(steps / (2 * near) + 1e-12);
    }
}
