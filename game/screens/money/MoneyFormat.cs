using System.Globalization;

namespace Kvor.Gui;

/// <summary>How labels write amounts of money.</summary>
public static class MoneyFormat
{
    private const int FewestDigits = 4;

    /// <summary>By the number of thousands: K for one, M for two. After T come doubled letters, of which "kk" is left out since it reads as a million.</summary>
    private static readonly string[] groupPostfixes = ["", "K", "M", "B", "T", .. "abcdefghijlmnopqrstuvwxyz".Select(static letter => new string(letter, 2))];

    public static string GetString(int amount) => amount.ToString(CultureInfo.InvariantCulture);

    public static string GetAdditionString(int amount) => "+" + GetString(amount);

    /// <summary>12.3K for 12345.</summary>
    /// <param name="startDigits">Shorter amounts stay as they are; at least four.</param>
    public static string ToAbbreviatedString(long number, int startDigits)
    {
        int power = 0;
        for (long head = number; head >= 1000; head /= 1000)
            power++;
        string plain = number.ToString(CultureInfo.InvariantCulture);
        if (number < 0 || plain.Length < Math.Max(startDigits, FewestDigits))
            return plain;
        // A little less, so that no amount looks larger than it is.
        float shown = (float)(number / Math.Pow(1000, power)) - 0.001f;
        return shown.ToString("#.#", CultureInfo.InvariantCulture) + groupPostfixes[power];
    }
}
