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
        int quarter = Steps(2, 4);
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
        var flat = new Vector2[count];
        for (int i = 0; i < count; i++)
            flat[i] = contour[i] + inwards[i] * edge;
        Fill(flat, -half);
        Fill(flat, half);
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
            float area = 0;
            for (int i = 0; i < count; i++)
            {
                var at = measure.GetPosition(measure.Length * i / count);
                points[i] = new Vector2(at.X, -at.Y);
            }
            for (int i = 0; i < count; i++)
                area += points[i].X * points[(i + 1) % count].Y - points[i].Y * points[(i + 1) % count].X;
            if (area < 0)
                Array.Reverse(points);
            found.Add(points);
        } while (measure.NextContour());
        return found;
    }
}
