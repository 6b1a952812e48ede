namespace Quellan.Plans;

/// <summary>Cuts a pipe into the pieces that liquid sees one after another: before and behind a flask, and three where a side arm leaves.</summary>
internal static class PipeCuts
{
    /// <summary>The template of a flask is so long.</summary>
    private const float FlaskLength = 5;

    /// <summary>Each from end to end.</summary>
    public static List<List<Corner>> Of(PipePlan pipe)
    {
        var pieces = new List<List<Corner>>();
        var forks = pipe.Arms.Skip(1).Select(static arm => arm[0].Place).ToList();
        foreach (var arm in pipe.Arms)
        {
            List<Corner> piece = [forks.Contains(arm[0].Place) ? Joint(arm[0].Place) : arm[0]];
            for (int i = 1; i < arm.Count; i++)
            {
                var (from, corner) = (arm[i - 1].Place, arm[i]);
                foreach (
                    var fork in forks.Where(fork => Lies(fork, from, corner.Place)).Distinct().OrderBy(fork => Vector2.Distance(from, fork))
                )
                    Cut(Joint(fork), Joint(fork));
                var half = Vector2.Normalize(corner.Place - from) * (FlaskLength / 2);
                if (corner.Kind == CornerKind.Flask)
                    Cut(corner with { Place = corner.Place - half }, Joint(corner.Place + half));
                else if (piece[^1].Place != corner.Place)
                    piece.Add(corner);
            }
            pieces.Add(piece);

            void Cut(Corner end, Corner next)
            {
                piece.Add(end);
                pieces.Add(piece);
                piece = [next];
            }
        }
        return pieces;
    }

    private static Corner Joint(Vector2 place) => new(CornerKind.Joint, place);

    private static bool Lies(Vector2 place, Vector2 from, Vector2 to) =>
        place != from && MathF.Abs(Vector2.Distance(from, place) + Vector2.Distance(place, to) - Vector2.Distance(from, to)) < 0.01f;
}
