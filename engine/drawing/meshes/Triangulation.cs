namespace Engine;

/// <summary>Cuts a flat shape without holes into triangles, one ear after the other.</summary>
internal static class Triangulation
{
    /// <param name="outline">Counter-clockwise with y up.</param>
    public static List<(int A, int B, int C)> Of(ReadOnlySpan<Vector2> outline)
    {
        var triangles = new List<(int, int, int)>();
        var left = new List<int>();
        for (int i = 0; i < outline.Length; i++)
            left.Add(i);
        int misses = 0;
        for (int i = 0; left.Count > 3 && misses <= left.Count;)
        {
            int at = i % left.Count;
            var (a, b, c) = (left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]);
            if (IsEar(outline, left, a, b, c))
            {
                triangles.Add((a, b, c));
                left.RemoveAt(at);
                misses = 0;
                // Step on, or all triangles would meet in one point.
                i = at + 1;
            }
            else
            {
                misses++;
                i = at + 1;
            }
        }
        if (left.Count == 3)
            triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    private static bool IsEar(ReadOnlySpan<Vector2> outline, List<int> left, int a, int b, int c)
    {
        if (Turn(outline[a], outline[b], outline[c]) <= 0)
            return false;
        foreach (int other in left)
            if (other != a && other != b && other != c && IsInside(outline[other], outline[a], outline[b], outline[c]))
                return false;
        return true;
    }

    private static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
