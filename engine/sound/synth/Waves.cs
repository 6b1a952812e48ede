namespace Engine.Synthesis;

/// <summary>What an oscillator plays.</summary>
internal enum Wave
{
    Sine,
    Triangle,
    Saw,
    Pulse,

    /// <summary>Noise with the same power in every hertz ...</summary>
    White,

    /// <summary>... in every octave ...</summary>
    Pink,

    /// <summary>... and with most of it far down.</summary>
    Brown,
}

/// <summary>One period of each wave, by turns: 0.25 is a quarter of it.</summary>
internal static class Waves
{
    /// <summary>The sine of so many turns, exact to one in ten millions and several times as fast as the library's.</summary>
    public static double Sine(double turns)
    {
        double z = 2 * (turns - Math.Round(turns)), w = z * z;
        return z * (1 - w) * (3.14159130 + w * (-2.02608392 + w * (0.523781345 + w * (-0.0744612891 + w * 0.00597457534))));
    }

    public static double Triangle(double at) => at < 0.25 ? 4 * at : at < 0.75 ? 2 - 4 * at : 4 * at - 4;

    /// <param name="step">Turns from one sample to the next.</param>
    public static double Saw(double at, double step) => 2 * at - 1 - Corner(at, step);

    public static double Pulse(double at, double step, double width)
    {
        double falls = at < width ? at - width + 1 : at - width;
        return (at < width ? 1 : -1) + Corner(at, step) - Corner(falls, step) - (2 * width - 1);
    }

    /// <summary>Rounds the jump of a wave over one sample on each side, which keeps false tones out.</summary>
    private static double Corner(double at, double step)
    {
        if (at < step)
        {
            at /= step;
            return at + at - at * at - 1;
        }
        if (at > 1 - step)
        {
            at = (at - 1) / step;
            return at * at + at + at + 1;
        }
        return 0;
    }
}
