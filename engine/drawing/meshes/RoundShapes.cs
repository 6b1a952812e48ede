using static System.MathF;

namespace Engine;

public sealed partial class MeshBuilder
{
    public MeshBuilder Ball(float radius) => Ball(new Vector3(radius));

    /// <summary>Half of its width, height and depth. Seen from the front, uv runs over it from -1 to 1.</summary>
    public MeshBuilder Ball(Vector3 radii, Wedges? wedges = null)
    {
        int around = Fineness(Max(radii.X, Max(radii.Y, radii.Z)));
        return Skin(
            wedges?.Columns(around) ?? around,
            around / 2,
            (u, v) =>
            {
                var d = Direction(u * Tau, v * PI);
                return (d * radii, d / radii, new Vector2(d.X, d.Y));
            },
            wedges is null ? null : wedges.At
        );
    }

    /// <summary>Between ball (1) and box (0.3): stones and bath tubs.</summary>
    public MeshBuilder Pebble(Vector3 radii, float roundness = 0.55f)
    {
        int around = Fineness(Max(radii.X, Max(radii.Y, radii.Z))) * 3 / 2;
        return Skin(around, around / 2, (u, v) =>
        {
            var d = Direction(u * Tau, v * PI);
            return (Bend(d, u * Tau, v * PI, roundness) * radii, Bend(d, u * Tau, v * PI, 2 - roundness) / radii, new Vector2(d.X, d.Y));
        });

        static Vector3 Bend(Vector3 d, float a, float b, float power) =>
            new(Signed(Sin(b), power) * Signed(Sin(a), power), Signed(d.Y, power) + 1e-5f, -Signed(Sin(b), power) * Signed(Cos(a), power));
    }

    /// <summary>A profile of (radius, height) turned about the upright axis, as on a lathe, smooth through all points.</summary>
    /// <param name="bands">Cuts it into colours from the bottom up: height where a band ends, its colour, and how thick it lies on the body, as cloth does.</param>
    /// <param name="arc">Degrees, from the middle of the front to both sides; 360 is all around.</param>
    /// <param name="facets">Flat sides, as nuts and gems have them; 0 for round bodies.</param>
    public MeshBuilder Lathe(ReadOnlySpan<Vector2> profile, IReadOnlyList<Band>? bands = null, float arc = 360, Wedges? wedges = null, int facets = 0)
    {
        var line = Curves.Through(profile, Steps(3, 5));
        if (bands is { Count: > 0 })
            return Wrap(line, bands, arc * PI / 180);
        return Turn(line, arc * PI / 180, wedges is null ? null : wedges.At, wedges, facets);
    }

    /// <summary>The upper half of a barrel that lies on its side: lids of chests.</summary>
    public MeshBuilder Barrel(float half, float radius) => Skin(Fineness(half), Fineness(radius), (u, v) =>
        {
            float x = u * 2 - 1;
            float edge = Pow(Abs(x), 8);
            float round = radius * (1 - edge * 0.14f);
            var (up, deep) = (Sin(v * PI), -Cos(v * PI));
            return (new Vector3(x * half, up * round, deep * round), new Vector3(x * edge * 1.4f, up, deep), new Vector2(u, v));
        });

    /// <summary>A puffy star that faces the viewer.</summary>
    public MeshBuilder Star(float radius, float depth = 0.42f, int points = 5) => Skin(16 * points, 20, (u, v) =>
        {
            var (a, b) = (u * Tau, v * PI);
            float wave = (a - PI / 2) * points;
            float r = radius * (0.74f + 0.24f * Cos(wave) + 0.05f * Cos(2 * wave));
            float slope = -radius * 0.24f * points * Sin(wave);
            var (outwards, along) = (new Vector3(Cos(a), Sin(a), 0), new Vector3(-Sin(a), Cos(a), 0));
            var normal = (outwards - along * slope / r * 0.8f) * Sin(b) - new Vector3(0, 0, Cos(b) * 1.25f);
            return (outwards * r * Pow(Max(0, Sin(b)), 0.75f) - new Vector3(0, 0, Cos(b) * radius * depth), normal, default);
        });

    private MeshBuilder Turn(Vector2[] line, float arc, Func<float, float, Color>? paint, Wedges? wedges = null, int facets = 0)
    {
        float up = line[0].Y < line[^1].Y ? 1 : -1;
        int last = line.Length - 1;
        int around = Math.Max(4, (int)(Fineness(line.Max(static point => point.X)) * arc / Tau));
        around = wedges?.Columns(around) ?? around;
        if (facets > 0)
            around = (around + facets - 1) / facets * facets;
        return Skin(
            around,
            last,
            (u, v) =>
            {
                int i = (int)Round(v * last);
                var along = line[Math.Min(i + 1, last)] - line[Math.Max(i - 1, 0)];
                var normal = Vector2.Normalize(new Vector2(along.Y, -along.X) + new Vector2(1e-6f, 0)) * up;
                float a = (u - 0.5f) * arc;
                if (facets == 0)
                    return (Around(a, line[i]), Around(a, normal), new Vector2(u, v));
                // Not quite flat, and light runs over the edges: a toy has no sharp ones.
                float middle = (Floor(u * facets - 1e-4f) + 0.5f) / facets - 0.5f;
                float flat = float.Lerp(1, Cos(PI / facets) / Cos(a - middle * arc), 0.82f);
                return (Around(a, line[i] * new Vector2(flat, 1)), Around(float.Lerp(a, middle * arc, 0.8f), normal), new Vector2(u, v));
            },
            paint,
            isOpen: arc < Tau - 0.01f || line[0].X > 0.01f || line[^1].X > 0.01f,
            needsAll: false
        );
    }

    private MeshBuilder Wrap(Vector2[] line, IReadOnlyList<Band> bands, float arc)
    {
        var rings = new List<Vector2>();
        var paints = new List<Color>();
        float from = line.Min(static point => point.Y);
        foreach (var band in bands)
        {
            int steps = Math.Max(6, (int)((band.UpTo - from) * size / 0.07f * Detail * fineness));
            for (int i = 0; i <= steps; i++)
            {
                float part = i / (float)steps;
                float height = from + (band.UpTo - from) * part * part * (3 - 2 * part);
                float edge = Math.Clamp(Min(height - from, band.UpTo - height) / 0.09f, 0, 1);
                rings.Add(new Vector2(Curves.RadiusAt(line, height) + band.Thickness * Sqrt(edge), height));
                paints.Add(band.Color);
            }
            from = band.UpTo;
        }
        return Turn([.. rings], arc, (_, v) => paints[(int)Round(v * (paints.Count - 1))]);
    }

    /// <summary>From the centre of a ball to its surface; a = 0 faces the viewer, b = 0 is the top.</summary>
    private static Vector3 Direction(float a, float b) => new(Sin(b) * Sin(a), Cos(b), -Sin(b) * Cos(a));

    private static Vector3 Around(float a, Vector2 point) => new(Sin(a) * point.X, point.Y, -Cos(a) * point.X);

    /// <summary>A power that keeps the sign.</summary>
    private static float Signed(float x, float power) => CopySign(Pow(Abs(x), power), x);
}

/// <summary>A stripe around a turned body.</summary>
/// <param name="UpTo">Height where it ends.</param>
public readonly record struct Band(float UpTo, Color Color, float Thickness = 0);
