using System.Globalization;

namespace App;

/// <summary>Somebody mistyped a command.</summary>
internal sealed class WrongArgument(string message) : Exception(message);

/// <summary>Options behind a command: <c>--at 1.5 --size 540x960</c>.</summary>
internal sealed class Arguments(string[] words)
{
    public static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : throw new WrongArgument($"'{text}' is no number.");

    public static int Count(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int value) && value > 0 ? value : throw new WrongArgument($"'{text}' is no number from 1 on.");

    /// <summary>An option that was misspelt would quietly do nothing.</summary>
    public void MustBeAmong(params string[] known)
    {
        if (words.FirstOrDefault(word => word.StartsWith("--", StringComparison.Ordinal) && !known.Contains(word)) is { } unknown)
            throw new WrongArgument($"Nobody knows the option {unknown}. There are {string.Join(", ", known)}.");
    }

    public bool Has(string option) => words.Contains(option);

    public string Get(string option, string otherwise)
    {
        int place = Array.IndexOf(words, option);
        if (place < 0)
            return otherwise;
        string? value = words.ElementAtOrDefault(place + 1);
        return value?.StartsWith("--", StringComparison.Ordinal) == false ? value : throw new WrongArgument($"Something is missing behind {option}.");
    }
}
