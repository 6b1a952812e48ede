using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Modules.General;

/// <summary>Numbers out of texts, and texts without what disturbs.</summary>
public static partial class StringExtension
{
    public const char ASCII_NL = (char)10;
    public const char ASCII_WS = (char)32;

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    /// <summary>The default where the text is no whole number.</summary>
    public static int ParseInt(this string? text, int defaultValue) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : defaultValue;

    public static float ParseFloat(this string? text, float defaultValue) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : defaultValue;

    public static ushort ParseUShort(this string? text, ushort defaultValue) =>
        ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort number) ? number : defaultValue;

    /// <summary>The text as it is, where it does not hold what is looked for.</summary>
    public static string ReplaceLastOccurrence(this string text, string find, string replace) =>
        text.LastIndexOf(find, StringComparison.Ordinal) is >= 0 and int place
            ? string.Concat(text.AsSpan(0, place), replace, text.AsSpan(place + find.Length))
            : text;

    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveChars(this string? text, char removeChar) =>
        text?.Replace(removeChar.ToString(), "", StringComparison.Ordinal);

    /// <summary>Line feeds only: carriage returns stay.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsNewline(this string? text) => text.RemoveChars(ASCII_NL);

    /// <summary>Spaces only: tabs stay.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsWhiteSpace(this string? text) => text.RemoveChars(ASCII_WS);

    /// <summary>Everything that cannot be seen, except line feeds.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? RemoveCharsControl(this string? text) =>
        text is null ? null : string.Concat(text.Where(static letter => letter is >= ASCII_WS or ASCII_NL));

    public static int IndexOf(this string text, Predicate<char> callback) => Array.FindIndex(text.ToCharArray(), callback);

    public static int LastIndexOf(this string text, Predicate<char> callback) => Array.FindLastIndex(text.ToCharArray(), callback);
}
