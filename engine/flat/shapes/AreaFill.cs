namespace Engine;

/// <summary>
/// Fills a shape with triangles, holes left open. It is cut at the height of every corner into strips in which no line begins or ends,
/// and in each strip what lies between the first and second line, the third and fourth … is inside.
/// </summary>
internal static class AreaFill
{
    public static void Fill(FlatShape shape, Mesh mesh)
    {
        var corners = new List<Vertex>();
        var triangles = new List<ushort>();
        var heights = new SortedSet<float>();
        foreach (ref readonly var side in shape.Sides)
            heights.Add(side.From.Y);
        var crossing = new List<Side>();
        float low = float.NaN;
        foreach (float high in heights)
        {
            FindCrossing(shape, (low + high) / 2, crossing);
            for (int i = 0; i + 1 < crossing.Count; i += 2)
                AddStrip(crossing[i], crossing[i + 1], low, high, corners, triangles);
            low = high;
        }
        mesh.Set(corners.ToArray(), triangles.ToArray());
    }

    private static void FindCrossing(FlatShape shape, float height, List<Side> crossing)
    {
        crossing.Clear();
        foreach (ref readonly var side in shape.Sides)
            if (side.From.Y > height != side.To.Y > height)
                crossing.Add(side);
        crossing.Sort((a, b) => At(a, height).X.CompareTo(At(b, height).X));
    }

    private static void AddStrip(in Side left, in Side right, float low, float high, List<Vertex> corners, List<ushort> triangles)
    {
        int first = corners.Count;
        foreach (var corner in (ReadOnlySpan<Vector2>)[At(left, low), At(left, high), At(right, high), At(right, low)])
            corners.Add(new Vertex { Position = new Vector3(corner, 0), Normal = -Vector3.UnitZ, Uv = corner, Color = new ColorBytes(255, 255, 255, 127) });
        foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
            triangles.Add((ushort)(first + corner));
    }

    /// <summary>Exactly the corner itself at either end, so that neighbouring strips leave no gap.</summary>
    private static Vector2 At(in Side side, float height) =>
        height == side.From.Y ? side.From
        : height == side.To.Y ? side.To
        : new Vector2(side.From.X + (height - side.From.Y) / (side.To.Y - side.From.Y) * (side.To.X - side.From.X), height);
}
