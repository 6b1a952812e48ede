namespace Engine.Synthesis;

/// <summary>A sine that dies: the atom of everything that is struck.</summary>
internal static class Ringing
{
    /// <summary>Adds one that falls by 60 dB in the given seconds.</summary>
    /// <remarks>
    /// Two earlier values give the next one, so no sine is computed on the way. They need not be neighbours:
    /// with whole vectors in their place, several samples come at once.
    /// </remarks>
    public static void Add(Span<float> sound, double frequency, double level, double seconds)
    {
        // The last 9 dB keep the end from being heard as an end.
        sound = sound[..Math.Min(sound.Length, (int)(seconds * 1.15 * Mixer.Rate))];
        int lanes = Vector<double>.Count, width = 2 * lanes;
        double turn = Math.Tau * frequency / Mixer.Rate, fall = -6.9078 / (seconds * Mixer.Rate);
        Span<double> first = stackalloc double[width];
        for (int i = 0; i < width; i++)
            first[i] = level * Math.Exp(fall * i) * Math.Sin(turn * (i + 1));
        Vector<double> before = new(first), last = new(first[lanes..]);
        double a = 2 * Math.Exp(fall * lanes) * Math.Cos(turn * lanes), b = -Math.Exp(fall * width);
        int at = 0;
        for (; at <= sound.Length - width; at += width)
        {
            var part = sound[at..];
            (new Vector<float>(part) + Vector.Narrow(before, last)).CopyTo(part);
            before = last * a + before * b;
            last = before * a + last * b;
        }
        for (int i = 0; at + i < sound.Length; i++)
            sound[at + i] += (float)(i < lanes ? before[i] : last[i - lanes]);
    }
}
