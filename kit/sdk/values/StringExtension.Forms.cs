using System.Text;
using System.Text.RegularExpressions;

namespace Modules.General;

/// <summary>Other ways of writing the same.</summary>
public static partial class StringExtension
{
    /// <summary>Shortens every long number in the text: 1234 to 1.2k, 3000000 to 3M. Digits are cut, never rounded up.</summary>
    public static string GetShortNumberForm(this string text) => LongNumber().Replace(text, static number => Shorten(number.Value));

    /// <summary>LevelStart becomes level_start.</summary>
    public static string PascalToSnakeCase(this string text)
    {
        var snake = new StringBuilder(text.Length + 8);
        foreach (char letter in text)
        {
            if (char.IsUpper(letter) && snake.Length > 0)
                snake.Append('_');
            snake.Append(char.IsUpper(letter) ? char.ToLowerInvariant(letter) : letter);
        }
        return snake.ToString();
    }

    private static string Shorten(string digits)
    {
        var (unit, dropped) = digits.Length > 6 ? ("M", 6) : ("k", 3);
        int lead = digits.Length - dropped;
        string part = lead <= 2 && digits[lead] != '0' ? $".{digits[lead]}" : "";
        return digits[..lead] + part + unit;
    }

    [GeneratedRegex("[0-9]{4,}")]
    private static partial Regex LongNumber();
}
