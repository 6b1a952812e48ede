namespace Quellan.Plans;

/// <summary>Hoses hang free, and nobody has to guess what they reach.</summary>
internal static class HoseRules
{
    /// <summary>From the root to the end of a hose that hangs.</summary>
    private const float RestLength = 7.3f;
    private const float PipeRoom = 1.9f;
    private const float MouthRoom = 2.9f;
    private const float HoseRoom = 2.7f;

    /// <summary>Between a mouth and what pours past it: else it would seem to pour in, and nobody would understand why nothing happens.</summary>
    private const float StreamRoom = 1.5f;

    /// <summary>From the end of a hose that hangs sideways to the middle of where its liquid falls: it leaps at first, and twice as far.</summary>
    private const float Throw = 0.9f;

    /// <summary>From the root of a hose to a mouth that it reaches, and to one that it does not.</summary>
    private const float Near = 4.5f;
    private const float Reach = 12.6f;
    private const float Far = 13.7f;

    /// <summary>Degrees off the way it leaves, the same.</summary>
    private const float Aside = 108;
    private const float Behind = 122;

    /// <summary>Where a hose is when nobody has touched it.</summary>
    public static (Vector2 From, Vector2 To) Rest(Pointer hose) => (hose.Place, hose.Place + hose.Way * RestLength);

    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        foreach (var (name, hose) in plan.Hoses)
        {
            if (
                !plan.Pipes.Values.Any(pipe =>
                    pipe.Ends.Any(end =>
                        end.Corner.Kind == CornerKind.Hose && end.Corner.Place == hose.Place && Vector2.Distance(end.Way, hose.Way) < 0.1f
                    )
                )
            )
            {
                yield return new PlanFault(
                    hose.Line,
                    $"No pipe ends in 'hose {hose.Place.X} {hose.Place.Y}' in the way that hose {name} leaves."
                );
                continue;
            }
            var rest = Rest(hose);
            if (MathF.Abs(rest.To.X) > 11 || rest.To.Y is < -5 or > 17.5f)
                yield return new PlanFault(hose.Line, $"Hose {name} hangs out of the picture.");
            foreach (var (other, neighbour) in plan.Hoses)
                if (string.CompareOrdinal(other, name) > 0 && Distances.Between(rest, Rest(neighbour)) < HoseRoom)
                    yield return new PlanFault(hose.Line, $"Hoses {name} and {other} hang on each other: {HoseRoom} units at least.");
            foreach (var (other, pipe) in plan.Pipes)
            {
                bool isOwn = pipe.Corners.Any(corner => corner.Place == hose.Place);
                if (!isOwn && pipe.Pieces.Any(piece => Distances.Between(piece, rest) < PipeRoom))
                    yield return new PlanFault(hose.Line, $"Hose {name} hangs over {other}.");
                foreach (var mouth in pipe.Corners.Where(static corner => corner.Kind == CornerKind.Mouth))
                    if (Distances.Between(mouth.Place, rest.From, rest.To) < MouthRoom)
                        yield return new PlanFault(hose.Line, $"Hose {name} hides the mouth of {other}: {MouthRoom} units at least.");
                    else if (mouth.Place.Y < rest.To.Y && MathF.Abs(mouth.Place.X - rest.To.X - hose.Way.X * Throw) < StreamRoom + MathF.Abs(hose.Way.X) * Throw)
                        yield return new PlanFault(hose.Line, $"Hose {name} pours into the mouth of {other}, and nothing comes of it.");
                    else if (!isOwn && Doubt(hose, mouth.Place) is { } doubt)
                        yield return new PlanFault(hose.Line, $"Nobody can tell whether hose {name} reaches {other}: {doubt}.");
            }
        }
    }

    /// <summary>Why a hose cannot be plugged in there; nothing where its length and its way allow it.</summary>
    public static string? WhyNot(Pointer hose, Vector2 mouth)
    {
        var (distance, angle) = Measure(hose, mouth);
        return distance > Reach ? $"{distance:0.0} units are between them, and a hose reaches {Reach}"
            : angle > Aside ? $"the mouth lies {angle:0} degrees off the way that the hose leaves, and {Aside} are in reach"
            : null;
    }

    private static (float Distance, float Angle) Measure(Pointer hose, Vector2 mouth)
    {
        float distance = Vector2.Distance(hose.Place, mouth);
        return (distance, float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(mouth - hose.Place, hose.Way) / distance, -1, 1))));
    }

    private static string? Doubt(Pointer hose, Vector2 mouth)
    {
        var (distance, angle) = Measure(hose, mouth);
        return distance > Far || angle > Behind ? null
            : distance > Reach ? $"it is {distance:0.0} units away. Up to {Reach} is in reach, more than {Far} is not"
            : distance < Near ? $"it is {distance:0.0} units away, and {Near} is the least"
            : angle > Aside ? $"it lies {angle:0} degrees off its way. Up to {Aside} is in reach, more than {Behind} is not"
            : null;
    }
}
