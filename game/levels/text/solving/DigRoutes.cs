namespace Quellan.Plans;

/// <summary>Where liquid from a pond can be led through sand: it never climbs, and keeps off stones and other ponds.</summary>
public static class DigRoutes
{
    private const float Grid = 0.5f;

    /// <summary>A tunnel is so wide to both sides.</summary>
    private const float HalfTunnel = 0.9f;

    /// <summary>Nearer to another pond both would run.</summary>
    private const float PondRoom = 2.9f;

    /// <summary>A funnel catches what falls so far from its middle.</summary>
    private const float HalfFunnel = 1.2f;

    /// <summary>From the pond down to the funnel; null where there is no way.</summary>
    public static List<Vector2>? Find(SandPlan sand, string pool, Vector2 funnel)
    {
        var cameFrom = new Dictionary<(int X, int Y), (int X, int Y)>();
        var open = new Queue<(int X, int Y)>();
        var start = sand.Pools[pool].Place / Grid;
        open.Enqueue(((int)MathF.Round(start.X), (int)MathF.Round(start.Y)));
        while (open.TryDequeue(out var at))
        {
            if (at.Y * Grid <= sand.Area.Lower.Y + Grid && MathF.Abs(at.X * Grid - funnel.X) <= HalfFunnel)
                return WayTo(at);
            foreach (int aside in (ReadOnlySpan<int>)[0, -1, 1, -2, 2])
            {
                var next = (X: at.X + aside, Y: at.Y - 1);
                var place = new Vector2(next.X, next.Y) * Grid;
                if (IsFree(place) && IsFree((place + new Vector2(at.X, at.Y) * Grid) / 2) && cameFrom.TryAdd(next, at))
                    open.Enqueue(next);
            }
        }
        return null;

        List<Vector2> WayTo((int X, int Y) end)
        {
            List<Vector2> way = [new Vector2(end.X, end.Y) * Grid];
            while (cameFrom.TryGetValue(end, out end))
                way.Insert(0, new Vector2(end.X, end.Y) * Grid);
            return way;
        }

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
