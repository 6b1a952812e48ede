namespace Modules.General;

public static class NumericExtension
{
    /// <summary>Unlike <see cref="Math"/> it takes limits in the wrong order: the lower one is then asked first.</summary>
    public static T Clamp<T>(this T value, T min, T max)
        where T : IComparable<T> =>
        value.CompareTo(min) < 0 ? min
        : value.CompareTo(max) <= 0 ? value
        : max;

    /// <summary>Leaves so many decimals and cuts off the rest.</summary>
    public static float Cut(this float value, int tail)
    {
        float scale = MathF.Pow(10, tail);
        return MathF.Truncate(scale * value) / scale;
    }

    public static bool IsEven(this int value) => (value & 1) == 0;

    public static bool IsOdd(this int value) => (value & 1) == 1;
}
