using System.Globalization;

namespace Engine;

/// <summary>A colour as floats. Values above 1 survive multiplication and are cut only when drawn.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color operator *(Color a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>From here to <paramref name="to"/>; <paramref name="part"/> is cut to 0..1.</summary>
    public readonly Color Lerp(Color to, float part) => (Color)Vector4.Lerp(this, to, Math.Clamp(part, 0, 1));

    /// <summary>"#FFF", "#RRGGBB" or "#RRGGBBAA", with or without "#".</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"'{text}' is no colour. Write #RGB, #RRGGBB or #RRGGBBAA.");

    public static bool TryParse(string? text, out Color colour)
    {
        colour = default;
        var digits = text.AsSpan().TrimStart('#');
        Span<char> full = stackalloc char[8];
        switch (digits.Length)
        {
            case 3 or 4:
                full.Fill('F');
                for (int i = 0; i < digits.Length; i++)
                    full[2 * i] = full[2 * i + 1] = digits[i];
                break;
            case 6 or 8:
                full.Fill('F');
                digits.CopyTo(full);
                break;
            default:
                return false;
        }
        if (!uint.TryParse(full, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
            return false;
        colour = new Color((value >> 24) / 255f, ((value >> 16) & 255) / 255f, ((value >> 8) & 255) / 255f, (value & 255) / 255f);
        return true;
    }

    /// <summary>"#RRGGBB", or "#RRGGBBAA" where it is not opaque.</summary>
    public override readonly string ToString()
    {
        var bytes = (ColorBytes)this;
        return bytes.A == 255 ? $"#{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}" : $"#{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}{bytes.A:X2}";
    }
}

/// <summary>A colour as it is stored in pixels.</summary>
public record struct ColorBytes(byte R, byte G, byte B, byte A = 255)
{
    public static explicit operator ColorBytes(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    public static implicit operator Color(ColorBytes c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    private static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
