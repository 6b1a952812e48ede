using System.Globalization;

namespace Engine.Synthesis;

/// <summary>An amount that may move: "400" stands still, "0:300 40:900" goes from 300 to 900 within 40 ms.</summary>
internal sealed class Motion : IContentForm<Motion>
{
    private readonly (double Time, Amount Value)[] points;

    public Motion(string text)
    {
        points = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static point =>
        {
            int colon = point.IndexOf(':', StringComparison.Ordinal);
            return colon < 0 ? (0, new Amount(point)) : (Audio.Number(point[..colon]) / 1000, new Amount(point[(colon + 1)..]));
        })];
        if (points.Length == 0)
            throw new FormatException("A number is missing.");
        for (int i = 1; i < points.Length; i++)
            if (points[i].Time <= points[i - 1].Time)
                throw new FormatException($"'{text}' does not go forward: write each moment as time:value, the earlier first.");
    }

    public static implicit operator Motion(double number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static Motion Read(ContentValue value) => new(value.As<string>());

    /// <summary>Rolls the dice once: from now on the way is fixed.</summary>
    public Track Draw(in Take take)
    {
        double first = points[0].Value.Draw(take);
        if (points.Length == 1)
            return new Track(first);
        var drawn = new (double Time, double Value)[points.Length];
        drawn[0] = (points[0].Time, first);
        for (int i = 1; i < points.Length; i++)
            drawn[i] = (points[i].Time, points[i].Value.Draw(take));
        return new Track(first, drawn);
    }
}

/// <summary>A motion whose dice are rolled.</summary>
internal readonly struct Track(double first, (double Time, double Value)[]? points = null)
{
    public bool Moves => points is not null;

    public double Lowest => points is null ? first : points.Min(static point => point.Value);

    public double At(double seconds)
    {
        if (points is null || seconds <= points[0].Time)
            return first;
        for (int i = 1; i < points.Length; i++)
        {
            if (seconds >= points[i].Time)
                continue;
            var (before, after) = (points[i - 1], points[i]);
            return Amount.Between(before.Value, after.Value, (seconds - before.Time) / (after.Time - before.Time));
        }
        return points[^1].Value;
    }
}
