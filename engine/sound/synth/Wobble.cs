namespace Engine.Synthesis;

/// <summary>A movement around a middle, as text: "rate depth", with the delay after which it sets in as a third number where it has one.</summary>
internal sealed class Wobble : IContentForm<Wobble>
{
    public Wobble(string text)
    {
        double[] numbers = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Audio.Number)];
        if (numbers.Length is not (2 or 3))
            throw new FormatException($"'{text}' must be a rate, a depth and perhaps a delay.");
        (Rate, Depth, Delay) = (numbers[0], numbers[1], numbers.Length == 3 ? numbers[2] / 1000 : 0);
    }

    /// <summary>Turns a second.</summary>
    public double Rate { get; }

    public double Depth { get; }

    /// <summary>Seconds.</summary>
    public double Delay { get; }

    public static Wobble Read(ContentValue value) => new(value.As<string>());

    /// <summary>The value of an even swing.</summary>
    public double Swing(double seconds) =>
        Depth * Waves.Sine(Rate * seconds) * Math.Clamp((seconds - Delay) / 0.15, 0, 1);
}

/// <summary>A wobble without a rhythm: it strays from one random mark to the next. Ask it forward in time.</summary>
internal struct Straying(Wobble? wobble, Dice dice)
{
    private int mark = -1;
    private double from;
    private double to;

    public double At(double seconds)
    {
        if (wobble is null)
            return 0;
        double place = seconds * wobble.Rate;
        while (mark < (int)place)
        {
            mark++;
            (from, to) = (mark == 0 ? 0 : to, dice.Next() * 2 - 1);
        }
        double part = place - mark;
        return wobble.Depth * (from + (to - from) * part * part * (3 - 2 * part));
    }
}
