namespace Engine.Synthesis;

/// <summary>
/// Throat, mouth and nose as one tube. Tongue and lips move its first three resonances, and that is what makes a vowel; further up it answers every 1000 Hz.
/// </summary>
internal sealed class Mouth(Speaker speaker, double size)
{
    private readonly Resonance[] tube = [.. Enumerable.Range(0, 10).Select(static _ => new Resonance())];
    private readonly Resonance noise = new();
    private readonly double size = speaker.Size * size;
    private double f1;
    private double f2;
    private double f3;
    private double nose = 1;
    private double move = 9;

    /// <summary>Tongue and lips are lazy: the shape glides to its goal, quickly after a "b", slowly after a "w".</summary>
    public void MoveTo(Phone shape, Phone phone)
    {
        if (f1 == 0)
            (f1, f2, f3) = (shape.F1, shape.F2, shape.F3);
        move = Lazily(move, phone.Move, 10);
        f1 = Lazily(f1, shape.F1, move * 1.6);
        f2 = Lazily(f2, shape.F2, move * 1.8);
        f3 = Lazily(f3, shape.F3, move * 1.8);
        nose = Lazily(nose, phone.Nose, 20);
        double calm = 1 + 0.4 * speaker.Growl;
        tube[0].Tune(f1 * size, 85 * calm);
        tube[1].Tune(f2 * size, 110 * calm * nose);
        tube[2].Tune(f3 * size, 160 * nose);
        for (int n = 3; n < tube.Length; n++)
            tube[n].Tune((n + 0.5) * 1000 * size, 120 + 22 * n * n);
        if (phone.NoiseAt > 0)
            noise.Tune(phone.NoiseAt * size, 900);
    }

    public double Run(double air, double hiss)
    {
        foreach (var resonance in tube)
            air = resonance.Run(air);
        return air + noise.Run(hiss);
    }

    /// <summary>One look's move towards a goal that would be two thirds reached in the given milliseconds.</summary>
    public static double Lazily(double value, double goal, double milliseconds) =>
        value + (goal - value) * (1 - Math.Exp(-Strip.Look * 1000 / (milliseconds * Mixer.Rate)));

    /// <summary>Lets slow movements pass as they are, so that ten in a row keep their true balance.</summary>
    private sealed class Resonance
    {
        private double a;
        private double b = 1;
        private double c;
        private double last;
        private double before;

        public void Tune(double frequency, double width)
        {
            double fall = Math.Exp(-Math.PI * width / Mixer.Rate);
            c = -fall * fall;
            b = 2 * fall * Math.Cos(Math.Tau * Math.Min(frequency / Mixer.Rate, 0.48));
            a = 1 - b - c;
        }

        public double Run(double input)
        {
            double output = a * input + b * last + c * before;
            (before, last) = (last, output);
            return output;
        }
    }
}
