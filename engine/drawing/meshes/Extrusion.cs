using SkiaSharp;
using static System.MathF;

namespace Engine;

public sealed partial class MeshBuilder
{
    /// <summary>An outline with thickness and round edges that faces the viewer. It is written as in an SVG file, where y runs down; holes are not cut.</summary>
    /// <param name="half">Half of the depth.</param>
    public MeshBuilder Extrude(string outline, float half = 0.2f, float edge = 0.12f)
    {
        using var path = SKPath.ParseSvgPathData(outline) ?? throw new FormatException($"'{outline}' is no path. Write it as in an SVG file: M 0,0 L 1,0 L 1,1 Z.");
        edge = Min(edge, half);
        foreach (var contour in Contours(path))
            Extrude(contour, half, edge);
        return this;
    }

    private void Extrude(Vector2[] contour, float half, float edge)
    {
        int count = contour.Length;
        var inwards = new Vector2[count];
        for (int i = 0; i < count; i++)
        {
            var along = contour[(i + 1) % count] - contour[(i + count - 1) % count];
            inwards[i] = Vector2.Normalize(new Vector2(-along.Y, along.X));
        }
        (contour, inwards) = LeaveOutStraightPoints(contour, inwards);
        count = contour.Length;
        int quarter = Bends(edge, PI / 2, Steps(2, 4));
        int rows = 2 * quarter + 1;
        Skin(count, rows, (u, v) =>
        {
            int i = (int)Round(u * count) % count;
            int row = (int)Round(v * rows);
            bool isFront = row <= quarter;
            float a = (isFront ? row : rows - row) * PI / 2 / quarter;
            var at = contour[i] + inwards[i] * edge * (1 - Sin(a));
            float side = isFront ? -1 : 1;
            return (new Vector3(at, side * (half - edge + edge * Cos(a))), new Vector3(-inwards[i] * Sin(a), side * Cos(a)), at);
        });
        var flat = FaceOf(contour, inwards, edge);
        Fill(flat, -half);
        Fill(flat, half);
    }

    /// <summary>In sharp corners the round edges of both sides cross, and such a face could not be filled: there it ends where they meet.</summary>
    private Vector2[] FaceOf(Vector2[] contour, Vector2[] inwards, float edge)
    {
        var face = new Vector2[contour.Length];
        for (int i = 0; i < face.Length; i++)
            face[i] = contour[i] + inwards[i] * edge;
        if (Triangulation.Of(face).Count == face.Length - 2)
            return face;

        // The drawing library cuts shapes exactly, but only large ones.
        const float Large = 1000;
        using var builder = new SKPathBuilder();
        builder.AddPoly(Array.ConvertAll(contour, static point => new SKPoint(point.X * Large, -point.Y * Large)), close: true);
        using var shape = builder.Detach();
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * edge * Large };
        using var rim = pen.GetFillPath(shape);
        using var rest = rim is null ? null : shape.Op(rim, SKPathOp.Difference);
        if (rest is null || rest.IsEmpty)
            return face;
        rest.Transform(SKMatrix.CreateScale(1 / Large, 1 / Large));
        return Contours(rest) is { Count: > 0 } parts ? parts.MaxBy(Area)! : face;
    }

    /// <summary>Twice as much, and below 0 where it runs clockwise.</summary>
    private static float Area(IReadOnlyList<Vector2> outline)
    {
        float area = 0;
        for (int i = 0; i < outline.Count; i++)
            area += outline[i].X * outline[(i + 1) % outline.Count].Y - outline[i].Y * outline[(i + 1) % outline.Count].X;
        return area;
    }

    private void Fill(Vector2[] outline, float z)
    {
        int first = corners.Count;
        foreach (var point in outline)
            AddCorner(new Vector3(point, z), new Vector3(0, 0, z), point);
        foreach (var (a, b, c) in Triangulation.Of(outline))
            AddTriangle(first + a, first + b, first + c);
    }

    /// <summary>Closed lines of points at even distances, all running counter-clockwise with y up.</summary>
    private List<Vector2[]> Contours(SKPath path)
    {
        var found = new List<Vector2[]>();
        using var measure = new SKPathMeasure(path, forceClosed: true, resScale: 100);
        do
        {
            if (measure.Length <= 0)
                continue;
            int count = Math.Max(12, (int)(measure.Length * size * 12 * Detail * fineness));
            var points = new Vector2[count];
            for (int i = 0; i < count; i++)
            {
                var at = measure.GetPosition(measure.Length * i / count);
                points[i] = new Vector2(at.X, -at.Y);
            }
            if (Area(points) < 0)
                Array.Reverse(points);
            found.Add(points);
        } while (measure.NextContour());
        return found;
    }
}
