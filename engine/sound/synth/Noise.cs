namespace Engine.Synthesis;

/// <summary>Noises.</summary>
internal static class Noise
{
    public static void Fill(Span<float> sound, Wave color, Dice dice)
    {
        switch (color)
        {
            case Wave.Pink:
                Pink(sound, dice);
                break;
            case Wave.Brown:
                Brown(sound, dice);
                break;
            default:
                foreach (ref float sample in sound)
                    sample = dice.Noise();
                break;
        }
    }

    /// <summary>Three leaky sums come near to 3 dB less in every octave.</summary>
    private static void Pink(Span<float> sound, Dice dice)
    {
        float slow = 0, middle = 0, quick = 0;
        foreach (ref float sample in sound)
        {
            float white = dice.Noise();
            slow = 0.99765f * slow + white * 0.0990460f;
            middle = 0.96300f * middle + white * 0.2965164f;
            quick = 0.57000f * quick + white * 1.0526913f;
            sample = (slow + middle + quick + white * 0.1848f) * 0.25f;
        }
    }

    private static void Brown(Span<float> sound, Dice dice)
    {
        float sum = 0;
        foreach (ref float sample in sound)
            sample = sum = 0.996f * sum + dice.Noise() * 0.09f;
    }
}
