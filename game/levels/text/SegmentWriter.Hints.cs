namespace Quellan.Plans;

/// <summary>Words that teach stand where the wall is empty.</summary>
internal sealed partial class SegmentWriter
{
    private const float Widest = 5.5f;
    private const float Lowest = -1;
    private const float Highest = 10;

    /// <summary>Half of the line in the middle of the words.</summary>
    private const float HalfLine = 3;

    /// <summary>From that line to the middle of a pipe.</summary>
    private const float Free = 3.6f;

    private const float HoseLength = 5;

    /// <summary>Between the level's name and sand that is no higher than this.</summary>
    private static readonly Vector2 aboveSand = new(0, 14.7f);
    private const float HighestSand = 13;

    /// <summary>The lowest of the emptiest places. Below sand there are funnels, so words stand above it where they can.</summary>
    private static Vector2 FindPlaceForHints(SegmentPlan plan)
    {
        if (plan.Sand is { Area.Upper.Y: <= HighestSand })
            return aboveSand;
        List<(Vector2 From, Vector2 To)> things =
        [
            .. plan.Pipes.Values.SelectMany(static pipe => pipe.Pieces),
            .. plan.Hoses.Values.Select(static hose => (hose.Place, hose.Place + hose.Way * HoseLength)),
            // What pours out of it.
            .. plan.Hoses.Values.Select(static hose => (hose.Place + hose.Way * HoseLength, (hose.Place + hose.Way * HoseLength) with { Y = RoomTop })),
            .. plan.Coins.Select(static coin => (coin.Place, coin.Place)),
            .. plan.Pins.Values.Select(static pin => (pin.Place, pin.Place + pin.Way * 3)),
            .. plan.Valves.Values.Select(static valve => (valve.Place, valve.Place)),
        ];
        var best = new Vector2(0, Lowest);
        float most = -1;
        for (float y = Lowest; y <= (plan.Sand is { } sand ? Math.Min(Highest, sand.Area.Lower.Y - Free) : Highest); y++)
            for (float x = -Widest; x <= Widest; x += 0.5f)
            {
                var words = (new Vector2(x - HalfLine, y), new Vector2(x + HalfLine, y));
                float free = things.Count > 0 ? Math.Min(things.Min(thing => Distances.Between(words, thing)), Free) : Free;
                if (free > most + 0.01f)
                    (best, most) = (new Vector2(x, y), free);
            }
        return best;
    }
}
