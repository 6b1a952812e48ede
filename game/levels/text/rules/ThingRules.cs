/*
 * Compares the places of coins, mud, pins and sand with the pipes and hoses they belong to. Find
 * handles the first three directly and passes the sand to FindInSand, whose texts it turns into
 * faults under the key 'sand'. PlanRules runs this only after the names are known to be right.
 */
namespace Quellan.Plans;

/// <summary>Coins, rods, mud and sand lie where they do their work.</summary>
internal static class ThingRules
{
    private const float CoinFromPipe = 1.7f;
    private const float CoinFromHose = 1.9f;
    private const float MudOnMouth = 1;

    /// <summary>Sand is dug in squares of this size.</summary>
    private const float Cell = 0.8f;
    private const float PondFromStone = 1.9f;

    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        foreach (var (place, line) in plan.Coins)
        {
            if (plan.Pipes.Values.Any(pipe => pipe.Pieces.Any(piece => Distances.Between(place, piece.From, piece.To) < CoinFromPipe)))
                yield return new PlanFault(line, $"The coin at {place.X} {place.Y} lies on a pipe: {CoinFromPipe} units at least.");
            // The hose is taken as the straight line that HoseRules.Rest gives for it.
            if (plan.Hoses.Values.Any(hose => Distances.Between(place, HoseRules.Rest(hose).From, HoseRules.Rest(hose).To) < CoinFromHose))
                yield return new PlanFault(
                    line,
                    $"The coin at {place.X} {place.Y} hangs under a hose that rests: {CoinFromHose} units at least."
                );
        }
        // Only the ends of pipes can be covered by mud or held by a pin; corners in between are
        // not looked at.
        var ends = plan.Pipes.Values.SelectMany(static pipe => pipe.Ends).Select(static end => end.Corner).ToList();
        foreach (var (place, line) in plan.Mud)
            if (!ends.Exists(end => end.Kind == CornerKind.Mouth && Vector2.Distance(end.Place, place) < MudOnMouth))
                yield return new PlanFault(line, $"The mud at {place.X} {place.Y} covers no mouth.");
        // Mud may lie up to 1 unit off, but a pin must have exactly the joint's place.
        foreach (var (name, pin) in plan.Pins)
            if (!ends.Exists(end => end.Kind == CornerKind.Joint && end.Place == pin.Place))
                yield return new PlanFault(pin.Line, $"{name} holds no joint.");
        if (plan.Sand is { } sand)
            foreach (string fault in FindInSand(sand))
                yield return new PlanFault(0, $"sand: {fault}.");
    }

    private static IEnumerable<string> FindInSand(SandPlan sand)
    {
        // The area counted in cells: 8 units make 10 cells and pass, 8.2 make 10.25 and fail. The
        // small tolerance absorbs the rounding of floats.
        var size = (sand.Area.Upper - sand.Area.Lower) / Cell;
        if (Vector2.Distance(size, new Vector2(MathF.Round(size.X), MathF.Round(size.Y))) > 0.01f)
            yield return $"its area must be a whole number of {Cell} units wide and high";
        foreach (var (name, pond) in sand.Pools)
        {
            // The pond's middle keeps 2.4 units from the sides, 3 from the bottom and 2.6 from the
            // top.
            if (Vector2.Clamp(pond.Place, sand.Area.Lower + new Vector2(2.4f, 3), sand.Area.Upper - new Vector2(2.4f, 2.6f)) != pond.Place)
                yield return $"{name} sticks out";
            // The distance to the edge alone would miss a pond deep inside a large stone, so
            // Contains is asked first.
            if (
                sand.Rocks.Exists(rock =>
                    Distances.Contains(rock.Corners, pond.Place) || Distances.ToEdge(rock.Corners, pond.Place) < PondFromStone
                )
            )
                yield return $"{name} touches a stone";
        }
    }
}
