namespace Engine;

/// <summary>A colour as people mix it, each part from 0 to 1: which one, how strong, how light.</summary>
public readonly record struct Hsv(float Hue, float Saturation, float Value)
{
    public static Hsv From(Color color)
    {
        float most = Math.Max(color.R, Math.Max(color.G, color.B));
        float spread = most - Math.Min(color.R, Math.Min(color.G, color.B));
        if (spread <= 0)
            return new Hsv(0, 0, most);
        float sixth =
            most == color.R ? (color.G - color.B) / spread
            : most == color.G ? 2 + (color.B - color.R) / spread
            : 4 + (color.R - color.G) / spread;
        return new Hsv((sixth + 6) % 6 / 6, spread / most, most);
    }

    public Color ToColor(float alpha = 1)
    {
        float sixth = Hue * 6;
        return new Color(Part(sixth + 5), Part(sixth + 3), Part(sixth + 1), alpha);
    }

    private float Part(float sixth)
    {
        sixth %= 6;
        return Value - Value * Saturation * Math.Clamp(Math.Min(sixth, 4 - sixth), 0, 1);
    }
}
