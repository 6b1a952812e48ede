namespace Engine.Synthesis;

/// <summary>
/// Loudness in LUFS, weighed as the ear does it (ITU-R BS.1770). The ear adds up energy over about 0.2 s:
/// an effect counts by its loudest 0.2 s, a loop or a piece of music by its mean without its pauses.
/// </summary>
internal static class LoudnessMeter
{
    /// <summary>Peaks stay this far below the top, in decibels.</summary>
    private const double MostPeak = -1.5;

    private const int Block = Mixer.Rate / 5;

    public static double Of(Tape tape)
    {
        var left = new EarWeight();
        var right = new EarWeight();
        int hop = Block / 20;
        var hops = new double[Math.Max(20, (tape.Length + hop - 1) / hop)];
        Span<float> toLeft = tape.Left, toRight = tape.Right;
        for (int i = 0; i < toLeft.Length; i++)
            hops[i / hop] += left.Power(toLeft[i]) + right.Power(toRight[i]);
        var blocks = new double[hops.Length - 19];
        for (int i = 0; i < blocks.Length; i++)
            for (int n = i; n < i + 20; n++)
                blocks[i] += hops[n] / Block;
        if (!tape.IsLoop)
            return Lufs(blocks.Max());
        double pause = blocks.Average() / 10;
        return Lufs(blocks.Where(block => block >= pause).Average());
    }

    /// <summary>Brings a sound to its loudness. One so short that it cannot reach it stays softer.</summary>
    public static void Set(Tape tape, double goal)
    {
        double gain = Audio.Gain(goal - Of(tape));
        tape.Scale(Math.Min(gain, Audio.Gain(MostPeak) / Math.Max(Peak(tape), 1e-9)));
    }

    public static double Peak(Tape tape)
    {
        float peak = 0;
        foreach (float sample in tape.Left)
            peak = Math.Max(peak, Math.Abs(sample));
        foreach (float sample in tape.Right)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    /// <summary>A little more treble, less deep bass.</summary>
    private struct EarWeight
    {
        private double shelf1;
        private double shelf2;
        private double cut1;
        private double cut2;

        // Coefficients of the standard for 44,100 Hz.
        public double Power(double x)
        {
            double y = 1.5308412300503478 * x + shelf1;
            shelf1 = -2.6509799951547297 * x + 1.6636551132560204 * y + shelf2;
            shelf2 = 1.1690790799215869 * x - 0.7125954280732254 * y;
            double z = y + cut1;
            cut1 = -2 * y + 1.9891696736297957 * z + cut2;
            cut2 = y - 0.9891990357870394 * z;
            return z * z;
        }
    }
}
