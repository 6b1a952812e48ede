namespace Engine;

/// <summary>One straight piece of a shape, and how it hangs together with its neighbours.</summary>
internal struct Side
{
    public Vector2 From;
    public Vector2 To;

    /// <summary>Where the side before this one comes from; only with <see cref="HasPrevious"/>.</summary>
    public Vector2 Previous;
    public bool HasPrevious;
    public bool HasNext;

    public readonly Vector2 Along => To - From;

    /// <summary>Where on the side, from 0 to 1, a point lies beside it; less than 0 and more than 1 beyond its ends.</summary>
    public readonly float ShareAt(Vector2 point)
    {
        float length = Along.LengthSquared();
        return length > 0 ? Vector2.Dot(point - From, Along) / length : 0;
    }

    public readonly Vector2 Nearest(Vector2 point) => From + Along * Math.Clamp(ShareAt(point), 0, 1);

    /// <summary>The square of the distance to another side, and the nearest points on both.</summary>
    public readonly float DistanceSquared(in Side other, out Vector2 here, out Vector2 there)
    {
        if (Crosses(other, out here))
        {
            there = here;
            return 0;
        }
        float nearest = float.PositiveInfinity;
        there = here;
        Try(From, other.Nearest(From), ref nearest, ref here, ref there);
        Try(To, other.Nearest(To), ref nearest, ref here, ref there);
        Try(Nearest(other.From), other.From, ref nearest, ref here, ref there);
        Try(Nearest(other.To), other.To, ref nearest, ref here, ref there);
        return nearest;

        static void Try(Vector2 one, Vector2 two, ref float nearest, ref Vector2 here, ref Vector2 there)
        {
            float distance = Vector2.DistanceSquared(one, two);
            if (distance < nearest)
                (nearest, here, there) = (distance, one, two);
        }
    }

    public readonly bool Crosses(in Side other, out Vector2 at)
    {
        float slant = Cross(Along, other.Along);
        var between = other.From - From;
        float here = Cross(between, other.Along) / slant;
        float there = Cross(between, Along) / slant;
        at = From + Along * here;
        // Parallel sides divide by 0 and fail these comparisons.
        return here is >= 0 and <= 1 && there is >= 0 and <= 1;
    }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>A quarter turn to the left.</summary>
    public static Vector2 TurnLeft(Vector2 way) => new(-way.Y, way.X);
}
