using static System.MathF;

namespace Engine;

public sealed partial class MeshBuilder
{
    /// <summary>A soft tube through the points, with round ends: arms, hair, handles, straps. With two points it is a capsule.</summary>
    /// <param name="thick">Radii, spread evenly over the way.</param>
    /// <param name="flat">Depth in relation to width.</param>
    /// <param name="colors">Stripes along the way, in turn, as many as <paramref name="stripes"/>.</param>
    public MeshBuilder Tube(ReadOnlySpan<Vector3> points, ReadOnlySpan<float> thick, float flat = 1, IReadOnlyList<Color>? colors = null, int stripes = 7) =>
        Follow(Curves.Through(points, points.Length == 2 ? 4 : Steps(5, 7)), thick.ToArray(), flat, hasEnds: true, colors, stripes);

    public MeshBuilder Tube(ReadOnlySpan<Vector3> points, float thick) => Tube(points, [thick]);

    /// <summary>
    /// Straight pieces with round elbows and open ends. uv.x runs from -1 to 1 across as the viewer sees it, uv.y along in units; the fourth number is the length.
    /// </summary>
    public MeshBuilder Pipe(ReadOnlySpan<Vector3> points, float radius, float elbow = 1.7f)
    {
        // Shaders may bend it: long straight pieces get rings in between.
        var path = Curves.Divided(Curves.Elbows(points, elbow, Steps(8, 12)), radius * 1.3f);
        var numbers = extra;
        extra.W = Curves.Length(path);
        Follow(path, [radius], 1, hasEnds: false, null, 0, isBent: true);
        extra = numbers;
        return this;
    }

    /// <summary>A tube for <see cref="TubeRenderer"/>, whose shader bends it: uv.y is the part of the way, the first number how far a corner lies beyond the ends.</summary>
    internal MeshBuilder Limb(float[] thick, IReadOnlyList<Color> colors, int stripes, float gloss)
    {
        const int Rings = 14;
        const int Ends = 3;
        float slope = (thick[^1] - thick[0]) / 3;
        int rows = Rings + 2 * Ends;
        int around = Fineness(thick.Max());
        int first = corners.Count;
        for (int j = 0; j <= rows; j++)
        {
            // The ends are half balls.
            float t = Math.Clamp((j - Ends) / (float)Rings, 0, 1);
            float bow = (j < Ends ? j - Ends : j > rows - Ends ? j - rows + Ends : 0) * PI / 2 / Ends;
            float radius = Curves.Along(thick, t);
            Paint(colors[(int)Math.Min(t * stripes, stripes - 1) % colors.Count], gloss);
            extra.X = radius * Sin(bow);
            for (int i = 0; i <= around; i++)
            {
                float a = i * Tau / around;
                var outwards = new Vector3(Cos(a) * Cos(bow), 0, Sin(a) * Cos(bow));
                AddCorner(outwards * radius, outwards with { Y = Sin(bow) - slope * Cos(bow) }, new Vector2(Cos(a), t));
            }
        }
        for (int j = 0; j < rows; j++)
            for (int i = 0; i < around; i++)
            {
                int at = first + j * (around + 1) + i;
                triangles.AddRange([(ushort)at, (ushort)(at + around + 2), (ushort)(at + 1), (ushort)at, (ushort)(at + around + 1), (ushort)(at + around + 2)]);
            }
        return this;
    }

    /// <summary>A ring that faces the viewer.</summary>
    public MeshBuilder Ring(float radius, float thick, float flat = 1) =>
        Loop(a => new Vector3(Cos(a), Sin(a), 0) * radius, radius, thick, flat);

    /// <summary>A ring that lies flat, as a belt or a rim does.</summary>
    public MeshBuilder Hoop(float radius, float thick, float flat = 1) =>
        Loop(a => new Vector3(Cos(a), 0, Sin(a)) * radius, radius, thick, flat);

    /// <summary>A closed tube along a rectangle with round corners that faces the viewer.</summary>
    public MeshBuilder Frame(Vector2 half, float corner, float thick, float flat = 1)
    {
        int steps = Math.Max(6, Fineness(corner) / 2);
        var path = new List<Vector3>();
        for (int i = 0; i < 4 * (steps + 1); i++)
        {
            int quarter = i / (steps + 1);
            float a = (quarter + i % (steps + 1) / (float)steps) * PI / 2;
            float x = (half.X - corner) * (quarter is 0 or 3 ? 1 : -1);
            float y = (half.Y - corner) * (quarter < 2 ? 1 : -1);
            path.Add(new Vector3(x + corner * Cos(a), y + corner * Sin(a), 0));
        }
        path.Add(path[0]);
        return Follow([.. path], [thick], flat, hasEnds: false, null, 0);
    }

    private MeshBuilder Loop(Func<float, Vector3> at, float radius, float thick, float flat)
    {
        // Thin as it is, its outline is what is seen of it.
        int steps = Fineness(radius) * 3 / 2;
        var path = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
            path[i] = at(i % steps * Tau / steps);
        return Follow(path, [thick], flat, hasEnds: false, null, 0);
    }

    private MeshBuilder Follow(Vector3[] path, float[] thick, float flat, bool hasEnds, IReadOnlyList<Color>? colors, int stripes, bool isBent = false)
    {
        var rings = Rings(path, thick);
        float length = rings[^1].At;
        bool isClosed = Vector3.Distance(path[0], path[^1]) < 1e-3f;
        if (hasEnds && !isClosed)
            AddEnds(rings, Steps(3, 6));
        int last = rings.Count - 1;
        return Skin(
            Fineness(thick.Max()),
            last,
            (u, v) =>
            {
                var ring = rings[(int)Round(v * last)];
                var (c, s) = (Cos(u * Tau), Sin(u * Tau));
                var normal = Vector3.Normalize(ring.Side * c + ring.Depth * s / flat) - ring.Along * ring.Slope;
                return (ring.Centre + (ring.Side * c + ring.Depth * s * flat) * ring.Radius, normal, new Vector2(c, ring.At));
            },
            colors is not { Count: > 0 }
                ? null
                : (_, v) => colors[(int)Math.Clamp(rings[(int)Round(v * last)].At / length * stripes, 0, stripes - 0.01f) % colors.Count],
            isOpen: !hasEnds && !isClosed,
            needsAll: isBent
        );
    }

    private static List<TubeRing> Rings(Vector3[] path, float[] thick)
    {
        int last = path.Length - 1;
        float total = Curves.Length(path);
        if (total == 0)
            throw new ArgumentException("A tube needs a way from one point to another.");
        bool isClosed = Vector3.Distance(path[0], path[last]) < 1e-3f;
        var rings = new List<TubeRing>();
        var side = Vector3.Zero;
        float soFar = 0;
        for (int i = 0; i <= last; i++)
        {
            if (i > 0)
                soFar += Vector3.Distance(path[i], path[i - 1]);
            var along = Vector3.Normalize(isClosed && i % last == 0 ? path[1] - path[last - 1] : path[Math.Min(i + 1, last)] - path[Math.Max(i - 1, 0)]);
            if (i == 0)
                side = Abs(along.Z) > 0.99f ? Vector3.UnitX : new Vector3(along.Y, -along.X, 0);
            // Carried along, so that the tube never twists.
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            const float step = 0.002f;
            float part = soFar / total;
            float slope = (Curves.Along(thick, part + step) - Curves.Along(thick, part - step)) / (2 * step * total);
            rings.Add(new TubeRing(path[i], side, Vector3.Cross(side, along), along, Curves.Along(thick, part), slope, soFar));
        }
        return rings;
    }

    private static void AddEnds(List<TubeRing> rings, int steps)
    {
        var (first, last) = (rings[0], rings[^1]);
        for (int k = steps - 1; k >= 0; k--)
        {
            float a = k * PI / 2 / steps;
            float slope = k == 0 ? 99 : 1 / Tan(a);
            rings.Insert(0, first with { Centre = first.Centre - first.Along * first.Radius * Cos(a), Radius = first.Radius * Sin(a), Slope = slope });
            rings.Add(last with { Centre = last.Centre + last.Along * last.Radius * Cos(a), Radius = last.Radius * Sin(a), Slope = -slope });
        }
    }

    private readonly record struct TubeRing(Vector3 Centre, Vector3 Side, Vector3 Depth, Vector3 Along, float Radius, float Slope, float At);
}
