using System.Globalization;

namespace Engine.Synthesis;

/// <summary>
/// A number of a recipe, as text: "400", "C5" (a note's frequency), "2x" (times the played note), "300..500" (any between) or "C6|D6|E6" (one of them).
/// </summary>
internal sealed class Amount : IContentForm<Amount>
{
    private readonly (Figure Low, Figure High)[] choices;

    public Amount(string text)
    {
        choices = [.. text.Split('|').Select(static choice =>
        {
            string[] ends = choice.Split("..");
            return ends.Length <= 2
                ? (Figure.Read(ends[0]), Figure.Read(ends[^1]))
                : throw new FormatException($"'{choice}' has more than two ends.");
        })];
    }

    public static implicit operator Amount(double number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static Amount Read(ContentValue value) => new(value.As<string>());

    public bool IsZero => choices is [({ Value: 0 }, { Value: 0 })];

    public double Draw(in Take take)
    {
        var (low, high) = choices[choices.Length == 1 ? 0 : (int)(take.Dice.Next() * choices.Length)];
        double from = low.At(take.Note);
        return low == high ? from : Between(from, high.At(take.Note), take.Dice.Next());
    }

    /// <summary>Frequencies and durations move in steps that the ear hears as equal; what may be 0 or below moves evenly.</summary>
    public static double Between(double from, double to, double part) =>
        from == to ? from
        : from > 0 && to > 0 ? from * Math.Pow(to / from, part)
        : from + (to - from) * part;

    private readonly record struct Figure(double Value, bool TimesNote)
    {
        public static Figure Read(string text)
        {
            if (Pitch.TryRead(text, out int note))
                return new Figure(Pitch.Frequency(note), false);
            bool timesNote = text.EndsWith('x');
            return double.TryParse(timesNote ? text.AsSpan(0, text.Length - 1) : text, NumberStyles.Float, CultureInfo.InvariantCulture, out double value)
                ? new Figure(value, timesNote)
                : throw new FormatException($"'{text}' is no number: write 400, C5, 2x, 300..500 or C6|D6.");
        }

        public double At(double note) => TimesNote ? Value * note : Value;
    }
}
