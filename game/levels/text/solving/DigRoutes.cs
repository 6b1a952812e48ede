namespace Quellan.Plans;

/// <summary>Where liquid from a pond can be led through sand: it never climbs, and keeps off stones and other ponds.</summary>
internal static class DigRoutes
{
    private const float Grid = 0.5f;

    /// <summary>A tunnel is so wide to both sides.</summary>
    private const float HalfTunnel = 0.9f;

    /// <summary>Nearer to another pond both would run.</summary>
    private const float PondRoom = 2.9f;

    /// <summary>A funnel catches what falls so far from its middle.</summary>
    private const float HalfFunnel = 1.2f;

    public static bool Exists(SandPlan sand, string pool, Vector2 funnel)
    {
        var seen = new HashSet<(int X, int Y)>();
        var open = new Queue<(int X, int Y)>();
        var start = sand.Pools[pool].Place / Grid;
        open.Enqueue(((int)MathF.Round(start.X), (int)MathF.Round(start.Y)));
        while (open.TryDequeue(out var at))
        {
            if (at.Y * Grid <= sand.Area.Lower.Y + Grid && MathF.Abs(at.X * Grid - funnel.X) <= HalfFunnel)
                return true;
            for (int aside = -2; aside <= 2; aside++)
            {
                var next = (X: at.X + aside, Y: at.Y - 1);
                var place = new Vector2(next.X, next.Y) * Grid;
                if (IsFree(place) && IsFree((place + new Vector2(at.X, at.Y) * Grid) / 2) && seen.Add(next))
                    open.Enqueue(next);
            }
        }
        return false;

        bool IsFree(Vector2 place) =>
            place.X >= sand.Area.Lower.X + 1
            && place.X <= sand.Area.Upper.X - 1
            && place.Y >= sand.Area.Lower.Y
            && sand.Pools.All(other => other.Key == pool || Vector2.Distance(other.Value.Place, place) >= PondRoom)
            && sand.Rocks.TrueForAll(rock =>
                !Distances.Contains(rock.Corners, place) && Distances.ToEdge(rock.Corners, place) >= HalfTunnel
            );
    }
}
