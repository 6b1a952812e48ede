namespace Engine.Synthesis;

/// <summary>
/// Air in water: a spring with water as its weight. A bubble sings at 3.26 m/s divided by its radius, dies within some hundredths of a second,
/// and its tone rises as it nears the surface.
/// </summary>
internal sealed class BubbleLayer : ShapedLayer
{
    /// <summary>Radius in millimetres.</summary>
    public required Amount Bubble { get; init; }

    /// <summary>How fast its tone rises while it dies.</summary>
    public Amount Rise { get; init; } = 0.1;

    /// <summary>Factor on its life.</summary>
    public Amount Ring { get; init; } = 1;

    protected override Strip Make(in Take take, int loop, double tail, SoundBook book)
    {
        double radius = Bubble.Draw(take) / 1000 / take.Size;
        double damping = (0.13 / radius + 0.0072 * Math.Pow(radius, -1.5)) / Ring.Draw(take), rise = Rise.Draw(take) * damping;
        double frequency = 3.26 / radius, attack = Math.Max(0.0006, 0.6 / frequency), life = 6.9078 / damping;
        var strip = new Strip(life + tail);
        var sound = strip.Samples[..(int)(life * Mixer.Rate)];
        // Large ones push more water; 4 mm is the measure.
        double level = Math.Pow(radius / 0.004, 0.8), keep = Math.Exp(-damping / Mixer.Rate), phase = 0;
        double step = frequency / Mixer.Rate, faster = step * rise / Mixer.Rate;
        foreach (ref float sample in sound)
        {
            phase += step;
            step += faster;
            sample = (float)(level * Waves.Sine(phase));
            level *= keep;
        }
        Audio.FadeIn(sound, (int)(attack * Mixer.Rate));
        return strip;
    }
}
