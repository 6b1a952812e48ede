using System.Globalization;

namespace Modules.General;

/// <summary>Colours as four bytes.</summary>
public static class Color32Extension
{
    /// <summary>Opaque.</summary>
    public static ColorBytes RandomColor => new((byte)Chance.Between(0, 256), (byte)Chance.Between(0, 256), (byte)Chance.Between(0, 256));

    /// <summary>A colour of these parts, whatever it was before.</summary>
    public static ColorBytes Set(this ColorBytes color, byte r, byte g, byte b, byte a) => color with { R = r, G = g, B = b, A = a };

    public static ColorBytes SetR(this ColorBytes color, byte r) => color with { R = r };

    public static ColorBytes SetG(this ColorBytes color, byte g) => color with { G = g };

    public static ColorBytes SetB(this ColorBytes color, byte b) => color with { B = b };

    public static ColorBytes SetA(this ColorBytes color, byte a) => color with { A = a };

    /// <summary>Lighter, or darker below 0.</summary>
    public static ColorBytes Shift(this ColorBytes color, int shift)
    {
        return new ColorBytes(Cut(color.R), Cut(color.G), Cut(color.B), color.A);

        byte Cut(byte part) => (byte)Math.Clamp(part + shift, 0, 255);
    }

    public static float GetBrightness(this ColorBytes color) => ((Color)color).GetBrightness();

    public static float GetHue(this ColorBytes color) => ((Color)color).GetHue();

    public static float GetSaturation(this ColorBytes color) => ((Color)color).GetSaturation();

    /// <summary>"#RRGGBBAA".</summary>
    public static string ToHex(this ColorBytes color) =>
        string.Create(CultureInfo.InvariantCulture, $"#{color.R:X2}{color.G:X2}{color.B:X2}{color.A:X2}");

    /// <summary>0xAARRGGBB.</summary>
    public static uint ToUInt(this ColorBytes color) => (uint)color.ToInt();

    public static int ToInt(this ColorBytes color) => color.A << 24 | color.R << 16 | color.G << 8 | color.B;

    /// <summary>Out of 0xAARRGGBB.</summary>
    public static ColorBytes ToColor32(this uint value) => new((byte)(value >> 16), (byte)(value >> 8), (byte)value, (byte)(value >> 24));
}
