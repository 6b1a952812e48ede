namespace Engine.Synthesis;

/// <summary>Adds a copy on each side that drifts in pitch: one tone becomes wide.</summary>
internal sealed class Chorus(double amount)
{
    private const int Length = 1024;

    private readonly float[] left = new float[Length];
    private readonly float[] right = new float[Length];
    private int now;

    public void Run(Span<float> toLeft, Span<float> toRight)
    {
        for (int i = 0; i < toLeft.Length; i++, now++)
        {
            left[now % Length] = toLeft[i];
            right[now % Length] = toRight[i];
            double turn = 0.7 * now / Mixer.Rate;
            toLeft[i] += (float)amount * Read(left, 11 + 2.5 * Waves.Sine(turn));
            toRight[i] += (float)amount * Read(right, 14 + 2.5 * Waves.Sine(turn + 0.25));
        }
    }

    private float Read(float[] line, double milliseconds)
    {
        double place = now + Length - milliseconds * Mixer.Rate / 1000;
        int at = (int)place;
        float from = line[at % Length], to = line[(at + 1) % Length];
        return from + (to - from) * (float)(place - at);
    }
}
