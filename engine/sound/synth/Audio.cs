using System.Globalization;

namespace Engine.Synthesis;

/// <summary>Between the units of recipes and those of samples.</summary>
internal static class Audio
{
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public static double Decibels(double gain) => 20 * Math.Log10(Math.Max(gain, 1e-9));

    public static int Frames(double milliseconds) => (int)(milliseconds * Mixer.Rate / 1000);

    /// <summary>Lets a sound begin as half a cosine, within so many samples.</summary>
    public static void FadeIn(Span<float> sound, int length)
    {
        length = Math.Clamp(length, 1, Math.Max(1, sound.Length));
        for (int i = 0; i < length && i < sound.Length; i++)
            sound[i] *= (float)(0.5 - 0.5 * Waves.Sine(0.25 + 0.5 * i / length));
    }

    /// <summary>A number as recipes write it.</summary>
    public static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out double number) ? number : throw new FormatException($"'{text}' is no number.");

    public static double Milliseconds(int frames) => frames * 1000.0 / Mixer.Rate;
}
