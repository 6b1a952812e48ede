using System.Globalization;
using Quellan.Data;

namespace Quellan.Sand;

/// <summary>
/// A stone in the sand: liquid runs round it, and nobody digs through it. The collider on its object, which is switched off, is its outline with sharp corners;
/// what drops meet is the round one on its front.
/// </summary>
public sealed class LevelSandObstacle : Component
{
    /// <summary>Half of its thickness, and the round of its edge.</summary>
    private const float Thickness = 0.7f;
    private const float Edge = 0.45f;

    /// <summary>Its back lies in the face of the sand.</summary>
    private const float Nearer = 0.8f;

    [Authored] private MeshRenderer front;

    /// <summary>The ledge on its upper side, seen where the sand above is gone.</summary>
    [Authored] private MeshRenderer walls;

    [Authored] private MeshRenderer shadow;
    [Authored] private float roundCornerRadius;
    [Authored] private int roundCornerSegments = 5;

    /// <summary>Outlines are written roughly: their corners go to the nearest place on a grid of this size. 0: they stay where they are.</summary>
    [Authored] private float snapStep = 0.5f;

    private PolygonCollider Outline => Get<PolygonCollider>() ?? throw new InvalidOperationException($"{this} needs a PolygonCollider on its object.");

    protected override void Created()
    {
        SnapVertices();
        CreateObstacles();
    }

    public void CreateObstacles()
    {
        var settings = DataHub.Instance.SandLevelsData;
        var volume = (Vector2.UnitX.Turned(settings.VolumeAngle) * settings.VolumeOffset).WithZ(settings.VolumeOffset);
        var outline = Outline;
        var collider = front.Get<PolygonCollider>() ?? throw new InvalidOperationException($"{front} needs a PolygonCollider.");
        collider.PathCount = outline.PathCount;
        var (body, ledges, below) = (new MeshBuilder().Paint(Color.White), new MeshBuilder(), new MeshBuilder());
        for (int i = 0; i < outline.PathCount; i++)
        {
            var rounded = RoundOutlineCorners(outline.Path(i));
            collider.SetPath(i, rounded.ToArray());
            body.Extrude(ToSvg(rounded), Thickness, Edge);
            ledges.Add(CreateOutlineWall(rounded, volume));
            if (settings.EnableShadow)
                below.Add(CreateOutlineWall(rounded, (Vector2.UnitX.Turned(settings.ShadowAngle) * settings.ShadowOffset).WithZ(0)));
        }
        front.Mesh = body.Build("stone");
        MoveMesh(front.Mesh, new Vector3(0, 0, -Nearer));
        walls.Mesh = ledges.Build("ledge of a stone");
        shadow.Owner.IsActive = settings.EnableShadow;
        shadow.Mesh = settings.EnableShadow ? below.Build("shadow of a stone") : null;
        // It begins where the ledge ends.
        shadow.Transform.LocalPosition = walls.Transform.LocalPosition + volume;
    }

    public List<Vector2> RoundOutlineCorners(ReadOnlySpan<Vector2> outline)
    {
        var rounded = new List<Vector2>();
        for (int i = 0; i < outline.Length; i++)
            RoundCorner(outline[i == 0 ? ^1 : i - 1], outline[i], outline[(i + 1) % outline.Length], rounded);
        return rounded;
    }

    private void SnapVertices()
    {
        var outline = Outline;
        for (int i = 0; i < outline.PathCount && snapStep > 0; i++)
            outline.SetPath(i, Array.ConvertAll(outline.Path(i).ToArray(), corner => Vector2.Round(corner / snapStep) * snapStep));
    }

    private static Mesh CreateOutlineWall(List<Vector2> outline, Vector3 offset)
    {
        // Plans are mirrored, and outlines run either way. The wall wants the stone on the left.
        float clockwise = 0;
        for (int i = 0; i < outline.Count; i++)
            clockwise += (Next(i).X - outline[i].X) * (Next(i).Y + outline[i].Y);
        var wall = new LeaningWall(offset);
        for (int i = 0; i < outline.Count; i++)
            if (clockwise > 0)
                wall.AddWallSegment(Next(i), outline[i]);
            else
                wall.AddWallSegment(outline[i], Next(i));
        var mesh = new Mesh();
        wall.WriteTo(mesh);
        return mesh;

        Vector2 Next(int i) => outline[(i + 1) % outline.Count];
    }

    private static void MoveMesh(Mesh mesh, Vector3 offset)
    {
        foreach (ref var corner in mesh.Edit())
            corner.Position += offset;
        mesh.MeasureBounds();
        mesh.Changed();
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
