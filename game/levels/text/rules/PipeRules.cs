/*
 * Measures the pipes of a plan whose names have already been checked. Find looks at each pipe
 * alone (picture, name, slant), then at each pair of pipes through IsTooNear, and last at the
 * mouths through FindShutMouths. Distances are taken between the straight pieces of pipes, not
 * just their corners. Pipes that share a joint get a smaller limit.
 */
namespace Quellan.Plans;

/// <summary>Pipes can be followed with the eyes, and their mouths are free.</summary>
internal static class PipeRules
{
    private const int MostPieces = 6;

    /// <summary>Between the middles of two pipes. Those that meet in a joint may bend closer.</summary>
    private const float PipeRoom = 2.3f;
    private const float JoinedRoom = 1.4f;

    /// <summary>A hose end needs so much free way before a mouth.</summary>
    private const float FreeWay = 2.6f;
    /// <summary>
    /// The free way is a line from the mouth; pipe pieces must keep this distance from it.
    /// </summary>
    private const float FreeWayRoom = 2;
    private const float MouthRoom = 3.2f;

    /// <summary>The level's name hangs in the middle above: a pipe from there comes out behind it, or beside it.</summary>
    private static readonly (float From, float To) edgeOfName = (2.5f, 4.4f);

    /// <summary>
    /// Half the width and height around the origin, so x may run from -12.5 to 12.5.
    /// </summary>
    private static readonly Vector2 picture = new(12.5f, 20.5f);

    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        if (plan.Pipes.Count + plan.Hoses.Count > MostPieces)
            yield return new PlanFault(
                1,
                $"{plan.Pipes.Count + plan.Hoses.Count} pipes and hoses are more than anybody reads at a glance: {MostPieces} at most."
            );
        var pipes = plan.Pipes.ToList();
        for (int i = 0; i < pipes.Count; i++)
        {
            var (name, pipe) = pipes[i];
            // Clamp returns a point unchanged only if it lies inside, so any difference means
            // outside.
            if (pipe.Corners.Any(static corner => Vector2.Clamp(corner.Place, -picture, picture) != corner.Place))
                yield return new PlanFault(pipe.Line, $"{name} leaves the picture.");
            // Both limits are exclusive: a pipe that begins at x 2.5 or 4.4 passes, one at 3 does
            // not.
            if (pipe.Corners.Any(static corner => corner.Place.Y > 18 && MathF.Abs(corner.Place.X) > edgeOfName.From && MathF.Abs(corner.Place.X) < edgeOfName.To))
                yield return new PlanFault(
                    pipe.Line,
                    $"{name} is half hidden by the level's name: begin nearer to the middle than {edgeOfName.From}, or farther than {edgeOfName.To}."
                );
            if (pipe.Pieces.Any(static piece => piece.From.X != piece.To.X && piece.From.Y != piece.To.Y))
                yield return new PlanFault(pipe.Line, $"{name} has a slanted piece: pipes go up, down, left and right.");
            // Starting behind i compares each pair once and no pipe with itself.
            for (int j = i + 1; j < pipes.Count; j++)
                if (IsTooNear(pipe, pipes[j].Value, out float distance))
                    yield return new PlanFault(pipe.Line, $"{name} and {pipes[j].Key} are {distance:0.0} apart: {PipeRoom} at least.");
        }
        foreach (var fault in FindShutMouths(plan))
            yield return fault;
    }

    private static IEnumerable<PlanFault> FindShutMouths(SegmentPlan plan)
    {
        var mouths = (
            from pipe in plan.Pipes
            from end in pipe.Value.Ends
            where end.Corner.Kind == CornerKind.Mouth
            select (pipe.Key, pipe.Value.Line, end.Corner.Place, end.Way)
        ).ToList();
        foreach (var (name, line, place, way) in mouths)
        {
            // The line that a hose end comes along. A mouth at x 9 that opens to the right ends it
            // at 11.6, beyond the limit of 11.
            var free = (place, place + way * FreeWay);
            if (MathF.Abs(free.Item2.X) > 11 || free.Item2.Y is > 16.5f or < -4.5f)
                yield return new PlanFault(line, $"The mouth of {name} opens out of the picture.");
            // The mouth's own piece touches the start of the free way, so its distance would be 0;
            // it is left out. Other pieces of the same pipe still count.
            foreach (var (other, pipe) in plan.Pipes)
                if (
                    pipe.Pieces.Any(piece =>
                        (other != name || piece.From != place && piece.To != place) && Distances.Between(piece, free) < FreeWayRoom
                    )
                )
                    yield return new PlanFault(line, $"The mouth of {name} is shut in by {other}: it needs {FreeWay} units of free way.");
            // The ordinal comparison reports a close pair once, under the name that sorts first.
            if (mouths.Exists(other => string.CompareOrdinal(other.Key, name) > 0 && Vector2.Distance(other.Place, place) < MouthRoom))
                yield return new PlanFault(line, $"Another mouth is too close to that of {name}: {MouthRoom} units at least.");
        }
    }

    private static bool IsTooNear(PipePlan one, PipePlan other, out float distance)
    {
        // Only joints of both pipes at exactly the same place count as shared.
        var joints = one
            .Ends.Where(static end => end.Corner.Kind == CornerKind.Joint)
            .Select(static end => end.Corner.Place)
            .Where(place => other.Ends.Any(end => end.Corner.Place == place))
            .ToList();
        // Two pieces that meet in a shared joint are 0 apart by design, so they get the largest
        // value and drop out of the minimum. Min throws on an empty sequence, so both pipes need
        // at least one piece.
        distance = one
            .Pieces.SelectMany(
                _ => other.Pieces,
                (a, b) => joints.Exists(joint => Touches(a, joint) && Touches(b, joint)) ? float.MaxValue : Distances.Between(a, b)
            )
            .Min();
        // At 1.8 apart, two joined pipes pass the limit of 1.4, while two separate ones fail that
        // of 2.3.
        return distance < (joints.Count > 0 ? JoinedRoom : PipeRoom);
    }

    private static bool Touches((Vector2 From, Vector2 To) piece, Vector2 joint) => piece.From == joint || piece.To == joint;
}
