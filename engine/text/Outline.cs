using SkiaSharp;

namespace Engine;

/// <summary>A drawn shape as straight pieces.</summary>
internal static class Outline
{
    /// <param name="path">SVG path data.</param>
    /// <param name="tolerance">How far a piece may lie beside the curve.</param>
    public static List<(Vector2 From, Vector2 To)> Read(string path, float tolerance)
    {
        using var drawn = SKPath.ParseSvgPathData(path) ?? throw new FormatException($"'{path}' is no SVG path.");
        // Parts that lie over each other become one: inside a shape there is no edge.
        using var shape = drawn.Simplify() ?? throw new FormatException($"'{path}' is no shape.");
        var pieces = new List<(Vector2, Vector2)>();
        using var steps = shape.CreateIterator(forceClose: true);
        Span<SKPoint> points = stackalloc SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            int order = verb switch
            {
                SKPathVerb.Line => 1,
                SKPathVerb.Quad or SKPathVerb.Conic => 2,
                SKPathVerb.Cubic => 3,
                _ => 0,
            };
            float weight = verb == SKPathVerb.Conic ? steps.ConicWeight() : 1;
            int count = order > 1 ? (int)Math.Clamp(MathF.Ceiling(MathF.Sqrt(0.75f * Bend(points[..(order + 1)]) / tolerance)), 1, 16) : order;
            var from = points[0];
            for (int i = 1; i <= count; i++)
            {
                var to = i == count ? points[order] : PointAt(points, order, weight, (float)i / count);
                pieces.Add((new Vector2(from.X, from.Y), new Vector2(to.X, to.Y)));
                from = to;
            }
        }
        return pieces;
    }

    /// <summary>How far the middle points are from where a straight line would have them.</summary>
    private static float Bend(ReadOnlySpan<SKPoint> points)
    {
        float bend = 0;
        for (int i = 2; i < points.Length; i++)
            bend = Math.Max(bend, (points[i - 2] - points[i - 1] + points[i] - points[i - 1]).Length);
        return bend;
    }

    private static SKPoint PointAt(ReadOnlySpan<SKPoint> p, int order, float weight, float t)
    {
        float s = 1 - t;
        if (order == 3)
            return Sum(p[0], s * s * s, p[1], 3 * s * s * t, p[2], 3 * s * t * t, p[3], t * t * t);
        float middle = 2 * s * t * weight;
        float all = s * s + middle + t * t;
        return Sum(p[0], s * s / all, p[1], middle / all, p[2], t * t / all, default, 0);
    }

    private static SKPoint Sum(SKPoint a, float wa, SKPoint b, float wb, SKPoint c, float wc, SKPoint d, float wd) =>
        new(a.X * wa + b.X * wb + c.X * wc + d.X * wd, a.Y * wa + b.Y * wb + c.Y * wc + d.Y * wd);
}
