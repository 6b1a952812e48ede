namespace Modules.General;

/// <summary>Colours as floats from 0 to 1.</summary>
public static class ColorExtension
{
    /// <summary>Opaque.</summary>
    public static Color RandomColor => new(Chance.Between(0f, 1f), Chance.Between(0f, 1f), Chance.Between(0f, 1f));

    /// <summary>A colour of these parts, whatever it was before.</summary>
    public static Color Set(this Color color, float r, float g, float b, float a) => color with { R = r, G = g, B = b, A = a };

    public static Color SetR(this Color color, float r) => color with { R = r };

    public static Color SetG(this Color color, float g) => color with { G = g };

    public static Color SetB(this Color color, float b) => color with { B = b };

    public static Color SetA(this Color color, float a) => color with { A = a };

    /// <summary>Lighter, or darker below 0.</summary>
    public static Color Shift(this Color color, float shift) =>
        new(Math.Clamp(color.R + shift, 0, 1), Math.Clamp(color.G + shift, 0, 1), Math.Clamp(color.B + shift, 0, 1), color.A);

    public static float GetBrightness(this Color color) => (Max(color) + Min(color)) / 2;

    /// <summary>Degrees round the wheel: red 0, green 120, blue 240. Grey has none, which is 0.</summary>
    public static float GetHue(this Color color)
    {
        var (r, g, b, _) = color;
        if (r.IsAbout(g) && g.IsAbout(b))
            return 0;
        float max = Max(color);
        float range = max - Min(color);
        float sixth =
            r.IsAbout(max) ? (g - b) / range
            : g.IsAbout(max) ? (b - r) / range + 2
            : (r - g) / range + 4;
        return sixth < 0 ? sixth * 60 + 360 : sixth * 60;
    }

    public static float GetSaturation(this Color color)
    {
        float max = Max(color);
        float min = Min(color);
        if (max.IsAbout(min))
            return 0;
        return (max + min) / 2 <= 0.5f ? (max - min) / (max + min) : (max - min) / (2 - max - min);
    }

    /// <summary>"#RRGGBBAA".</summary>
    public static string ToHex(this Color color) => ((ColorBytes)color).ToHex();

    private static float Max(Color color) => MathF.Max(color.R, MathF.Max(color.G, color.B));

    private static float Min(Color color) => MathF.Min(color.R, MathF.Min(color.G, color.B));
}
