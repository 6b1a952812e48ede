namespace Engine;

/// <summary>Lines through points, for shapes that follow them.</summary>
internal static class Curves
{
    /// <summary>Of one straight way: more would be hair-thin.</summary>
    private const int MostPieces = 1000;

    /// <summary>A smooth curve through all points, with <paramref name="steps"/> pieces between two of them.</summary>
    public static Vector3[] Through(ReadOnlySpan<Vector3> points, int steps)
    {
        CheckIsLine(points);
        var path = new Vector3[(points.Length - 1) * steps + 1];
        for (int i = 0; i + 1 < points.Length; i++)
        {
            var (a, b) = (points[Math.Max(i - 1, 0)], points[i]);
            var (c, d) = (points[i + 1], points[Math.Min(i + 2, points.Length - 1)]);
            for (int k = 0; k < steps; k++)
            {
                float t = k / (float)steps;
                path[i * steps + k] = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            }
        }
        path[^1] = points[^1];
        return path;
    }

    public static Vector2[] Through(ReadOnlySpan<Vector2> points, int steps)
    {
        var flat = new Vector3[points.Length];
        for (int i = 0; i < flat.Length; i++)
            flat[i] = new Vector3(points[i], 0);
        return Array.ConvertAll(Through(flat, steps), static point => new Vector2(Math.Max(0, point.X), point.Y));
    }

    /// <summary>Straight pieces with round elbows.</summary>
    public static Vector3[] Elbows(ReadOnlySpan<Vector3> points, float radius, int steps)
    {
        CheckIsLine(points);
        var path = new List<Vector3> { points[0] };
        for (int i = 1; i + 1 < points.Length; i++)
        {
            var (back, on) = (points[i - 1] - points[i], points[i + 1] - points[i]);
            float reach = Math.Min(radius, Math.Min(back.Length(), on.Length()) * (points.Length == 3 ? 1 : 0.5f));
            (back, on) = (Vector3.Normalize(back) * reach, Vector3.Normalize(on) * reach);
            for (int k = 0; k <= steps; k++)
            {
                float t = k / (float)steps;
                float u = 1 - t;
                Add(points[i] + back * (u * u * u + 1.35f * u * u * t) + on * (1.35f * u * t * t + t * t * t));
            }
        }
        Add(points[^1]);
        return [.. path];

        // Where a piece is all elbow, its end is there already.
        void Add(Vector3 point)
        {
            if (!point.IsNear(path[^1]))
                path.Add(point);
        }
    }

    /// <summary>The same path with more points, so that no two are farther apart than <paramref name="longest"/>.</summary>
    public static Vector3[] Divided(ReadOnlySpan<Vector3> path, float longest)
    {
        var divided = new List<Vector3> { path[0] };
        for (int i = 1; i < path.Length; i++)
        {
            int pieces = (int)Math.Clamp(MathF.Ceiling(Vector3.Distance(path[i - 1], path[i]) / longest), 1, MostPieces);
            for (int k = 1; k <= pieces; k++)
                divided.Add(Vector3.Lerp(path[i - 1], path[i], k / (float)pieces));
        }
        return [.. divided];
    }

    public static float Length(ReadOnlySpan<Vector3> path)
    {
        float sum = 0;
        for (int i = 1; i < path.Length; i++)
            sum += Vector3.Distance(path[i], path[i - 1]);
        return sum;
    }

    /// <summary>One of several values spread evenly over 0..1, or what lies between.</summary>
    public static float Along(ReadOnlySpan<float> values, float part)
    {
        float at = Math.Clamp(part, 0, 1) * (values.Length - 1);
        int i = Math.Min((int)at, Math.Max(0, values.Length - 2));
        if (values.Length == 1)
            return values[0];
        // Soft from value to value: a bulge has no kink.
        float between = at - i;
        if (values.Length > 2)
            between = between * between * (3 - 2 * between);
        return values[i] + (values[i + 1] - values[i]) * between;
    }

    /// <summary>Radius of a turned profile at a height.</summary>
    public static float RadiusAt(ReadOnlySpan<Vector2> profile, float height)
    {
        float radius = 0;
        for (int i = 1; i < profile.Length; i++)
        {
            var (a, b) = profile[i - 1].Y <= profile[i].Y ? (profile[i - 1], profile[i]) : (profile[i], profile[i - 1]);
            if (height >= a.Y && height <= b.Y)
                radius = Math.Max(radius, a.X + (b.X - a.X) * (b.Y > a.Y ? (height - a.Y) / (b.Y - a.Y) : 1));
        }
        return Math.Max(radius, 0.05f);
    }

    private static void CheckIsLine(ReadOnlySpan<Vector3> points)
    {
        if (points.Length < 2)
            throw new ArgumentException("A line needs two points at least.");
    }
}
