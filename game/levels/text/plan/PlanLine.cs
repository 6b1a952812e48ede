using System.Globalization;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>One written line of a plan, taken word by word: "hose -5 14". Whatever does not fit is told with its place in the file.</summary>
internal sealed class PlanLine(ContentValue value, string text)
{
    private static readonly Dictionary<string, Vector2> ways = new()
    {
        ["down"] = -Vector2.UnitY,
        ["up"] = Vector2.UnitY,
        ["left"] = -Vector2.UnitX,
        ["right"] = Vector2.UnitX,
    };

    private readonly Queue<string> words = new(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public PlanLine(ContentValue value)
        : this(value, value.Text ?? throw value.Fault("One line of text is expected here.")) { }

    public bool IsOver => words.Count == 0;

    public string? Next => words.TryPeek(out string? word) ? word : null;

    public string Word(string expected) => words.TryDequeue(out string? word) ? word : throw Fault($"{expected} is missing");

    public float Number(string expected) =>
        float.TryParse(Word(expected), NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw Fault($"{expected} is no number");

    public Vector2 Place() => new(Number("x"), Number("y"));

    /// <summary>Where something points or goes: "down", "left".</summary>
    public Vector2 Way() => ways.TryGetValue(Word("the way"), out var way) ? way : throw Fault("the way is one of down, up, left, right");

    public LiquidType Liquid()
    {
        string word = Word("the liquid");
        return IsLiquid(word, out var liquid) ? liquid : throw Fault($"'{word}' is no liquid");
    }

    /// <summary>Nothing may be left.</summary>
    public T End<T>(T made) => IsOver ? made : throw Fault($"'{Next}' is one word too many");

    public Exception Fault(string reason) => value.Fault($"'{text.Trim()}': {reason}.");

    public static bool IsLiquid(string word, out LiquidType liquid) =>
        Enum.TryParse(word, out liquid) && liquid != LiquidType.None && Enum.IsDefined(liquid) && !char.IsDigit(word[0]);
}
