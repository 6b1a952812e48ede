namespace Engine;

/// <summary>
/// A shape as distances to its edge: it can be drawn at any size, with any edge around it, and several are joined by taking the larger value.
/// Rows run from the top down.
/// </summary>
internal sealed class DistanceField
{
    /// <summary>Points for each em. Letters with soft corners look right up to five times this size.</summary>
    public const int Density = 64;

    /// <summary>How far outside, in em, distances are known: the widest edge and half a pixel of small type.</summary>
    public const float Outside = 0.2f;

    public const float Inside = 0.06f;

    private DistanceField(int left, int top, int width, int height) =>
        (Left, Top, Width, Height, Values) = (left, top, width, height, new byte[width * height]);

    /// <summary>Where its first point lies, seen from the shape's origin, in points.</summary>
    public int Left { get; }

    public int Top { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>0 = <see cref="Outside"/> or farther, 255 = <see cref="Inside"/> or deeper.</summary>
    public byte[] Values { get; }

    /// <param name="edges">In em, y down.</param>
    public static DistanceField Draw(IReadOnlyList<(Vector2 From, Vector2 To)> edges)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (from, to) in edges)
            (low, high) = (Vector2.Min(low, Vector2.Min(from, to)), Vector2.Max(high, Vector2.Max(from, to)));
        if (edges.Count == 0)
            return new DistanceField(0, 0, 0, 0);
        int left = (int)MathF.Floor((low.X - Outside) * Density);
        int top = (int)MathF.Floor((low.Y - Outside) * Density);
        var field = new DistanceField(
            left,
            top,
            (int)MathF.Ceiling((high.X + Outside) * Density) - left,
            (int)MathF.Ceiling((high.Y + Outside) * Density) - top
        );
        field.Measure(edges);
        return field;
    }

    private void Measure(IReadOnlyList<(Vector2 From, Vector2 To)> edges)
    {
        // Rows are longer than they need be, so that several points are measured at once up to their ends.
        int stride = Width + Vector<float>.Count;
        float[] nearest = new float[stride * Height];
        Array.Fill(nearest, Outside * Outside);
        int[] windings = new int[Width * Height];
        foreach (var (from, to) in edges)
        {
            Approach(nearest, stride, from, to);
            Cross(windings, from, to);
        }
        for (int row = 0; row < Height; row++)
        {
            int winding = 0;
            for (int column = 0; column < Width; column++)
            {
                winding += windings[row * Width + column];
                float distance = MathF.Sqrt(nearest[row * stride + column]);
                float depth = winding == 0 ? -distance : distance;
                Values[row * Width + column] = (byte)(Math.Clamp((depth + Outside) / (Outside + Inside), 0, 1) * 255 + 0.5f);
            }
        }
    }

    /// <summary>Notes the squared distance to an edge at all points within reach of it.</summary>
    private void Approach(float[] nearest, int stride, Vector2 from, Vector2 to)
    {
        var (low, high) = (Vector2.Min(from, to) - new Vector2(Outside), Vector2.Max(from, to) + new Vector2(Outside));
        int firstX = Math.Max(0, (int)(low.X * Density) - Left - 1);
        int lastX = Math.Min(Width - 1, (int)(high.X * Density) - Left + 1);
        int firstY = Math.Max(0, (int)(low.Y * Density) - Top - 1);
        int lastY = Math.Min(Height - 1, (int)(high.Y * Density) - Top + 1);
        var along = to - from;
        var share = along / Math.Max(along.LengthSquared(), 1e-12f);
        var steps = Vector<float>.Indices / Density;
        for (int y = firstY; y <= lastY; y++)
            for (int x = firstX; x <= lastX; x += Vector<float>.Count)
            {
                var start = Place(x, y) - from;
                var right = steps + new Vector<float>(start.X);
                var part = Vector.Min(Vector.Max(right * share.X + new Vector<float>(start.Y * share.Y), Vector<float>.Zero), Vector<float>.One);
                var (awayX, awayY) = (right - part * along.X, new Vector<float>(start.Y) - part * along.Y);
                var known = nearest.AsSpan(y * stride + x);
                Vector.Min(new Vector<float>(known), awayX * awayX + awayY * awayY).CopyTo(known);
            }
    }

    /// <summary>In each row that an edge crosses, everything to the right of it changes sides.</summary>
    private void Cross(int[] windings, Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y)
            return;
        int direction = from.Y < to.Y ? 1 : -1;
        var (upper, lower) = direction > 0 ? (from, to) : (to, from);
        for (int y = Math.Max(0, (int)MathF.Ceiling(upper.Y * Density - Top - 0.5f)); y < Height && Place(0, y).Y < lower.Y; y++)
        {
            float x = upper.X + (lower.X - upper.X) * (Place(0, y).Y - upper.Y) / (lower.Y - upper.Y);
            int first = Math.Max(0, (int)MathF.Ceiling(x * Density - Left - 0.5f));
            if (first < Width)
                windings[y * Width + first] += direction;
        }
    }

    private Vector2 Place(int x, int y) => new Vector2(Left + x + 0.5f, Top + y + 0.5f) / Density;
}
