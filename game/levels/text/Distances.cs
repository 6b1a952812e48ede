namespace Quellan.Plans;

/// <summary>How far pipes, hoses and places are from each other.</summary>
internal static class Distances
{
    public static float Between(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        float part = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(place, from + way * part);
    }

    /// <summary>0 where the two cross.</summary>
    public static float Between((Vector2 From, Vector2 To) one, (Vector2 From, Vector2 To) other) =>
        Parts(one, other.From, other.To) && Parts(other, one.From, one.To)
            ? 0
            : Math.Min(
                Math.Min(Between(one.From, other.From, other.To), Between(one.To, other.From, other.To)),
                Math.Min(Between(other.From, one.From, one.To), Between(other.To, one.From, one.To))
            );

    public static float ToEdge(IReadOnlyList<Vector2> corners, Vector2 place) =>
        corners.Select((corner, i) => Between(place, corner, corners[(i + 1) % corners.Count])).Min();

    public static bool Contains(IReadOnlyList<Vector2> corners, Vector2 place)
    {
        bool isInside = false;
        for (int i = 0; i < corners.Count; i++)
        {
            var (one, other) = (corners[i], corners[(i + 1) % corners.Count]);
            if (one.Y > place.Y != other.Y > place.Y && place.X < (other.X - one.X) * (place.Y - one.Y) / (other.Y - one.Y) + one.X)
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>The two places lie on different sides of the line.</summary>
    private static bool Parts((Vector2 From, Vector2 To) line, Vector2 one, Vector2 other) => Side(line, one) * Side(line, other) < 0;

    private static float Side((Vector2 From, Vector2 To) line, Vector2 place)
    {
        var (way, there) = (line.To - line.From, place - line.From);
        return way.X * there.Y - way.Y * there.X;
    }
}
