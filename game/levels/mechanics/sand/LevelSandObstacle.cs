using System.Globalization;

namespace Quellan.Sand;

/// <summary>A stone in the sand: liquid runs round it, and nobody digs through it. Its collider is written with sharp corners.</summary>
public sealed class LevelSandObstacle : Component
{
    /// <summary>Half of its thickness, and the round of its edge.</summary>
    private const float Thickness = 0.7f;
    private const float Edge = 0.45f;

    [Authored] private MeshRenderer front;
    [Authored] private Color color = Color.White;
    [Authored] private float roundCornerRadius;
    [Authored] private int roundCornerSegments = 5;

    public List<Vector2> RoundOutlineCorners(ReadOnlySpan<Vector2> outline)
    {
        var rounded = new List<Vector2>();
        for (int i = 0; i < outline.Length; i++)
            RoundCorner(outline[i == 0 ? ^1 : i - 1], outline[i], outline[(i + 1) % outline.Length], rounded);
        return rounded;
    }

    protected override void Created()
    {
        var collider = Get<PolygonCollider>() ?? throw new InvalidOperationException($"{this} needs a PolygonCollider on its object.");
        var mesh = new MeshBuilder().Paint(color, 0.5f);
        for (int i = 0; i < collider.PathCount; i++)
        {
            var outline = RoundOutlineCorners(collider.Path(i));
            collider.SetPath(i, outline.ToArray());
            mesh.Extrude(ToSvg(outline), Thickness, Edge);
        }
        front.Mesh = mesh.Build("stone");
    }

    /// <summary>An arc that touches both edges in the place of the corner.</summary>
    private void RoundCorner(Vector2 before, Vector2 corner, Vector2 after, List<Vector2> into)
    {
        if (roundCornerRadius <= 0 || roundCornerSegments < 1)
        {
            into.Add(corner);
            return;
        }
        var (back, on) = (Vector2.Normalize(before - corner), Vector2.Normalize(after - corner));
        float half = MathF.Acos(Vector2.Dot(back, on)) / 2;
        var centre = corner + Vector2.Normalize(back + on) * (roundCornerRadius / MathF.Sin(half));
        var (first, last) = (AngleTo(corner + back * (roundCornerRadius / MathF.Tan(half))), AngleTo(corner + on * (roundCornerRadius / MathF.Tan(half))));
        float sweep = MathF.IEEERemainder(last - first, MathF.Tau);
        for (int i = 0; i <= roundCornerSegments; i++)
        {
            var (sin, cos) = MathF.SinCos(first + sweep * i / roundCornerSegments);
            into.Add(centre + new Vector2(cos, sin) * roundCornerRadius);
        }

        float AngleTo(Vector2 place) => MathF.Atan2(place.Y - centre.Y, place.X - centre.X);
    }

    /// <summary>There y runs down.</summary>
    private static string ToSvg(List<Vector2> outline) =>
        "M" + string.Join(" L", outline.Select(static point => string.Create(CultureInfo.InvariantCulture, $"{point.X},{-point.Y}"))) + " Z";
}
