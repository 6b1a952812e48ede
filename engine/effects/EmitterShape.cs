namespace Engine;

/// <summary>Where particles are born, and which way they set out.</summary>
public sealed class EmitterShape
{
    private readonly MeshSurface skin = new();

    [field: Authored] public EmitterKind Kind { get; set; }

    /// <summary>Its width, height and depth, in the effect's own space.</summary>
    [field: Authored] public Vector3 Scale { get; set; } = new(1, 1, 0);

    /// <summary>How far they may stray from their way, to either side, in degrees. 180 is anywhere.</summary>
    [field: Authored] public float Stray { get; set; }

    /// <summary>The mesh that a <see cref="EmitterKind.Surface"/> is taken from, wherever it stands.</summary>
    [field: Authored] public MeshRenderer? Surface { get; set; }

    /// <summary>A place in the world and a direction of length 1.</summary>
    /// <param name="turn">Part of a full turn at which it stands on a disc or ring.</param>
    internal (Vector3 Position, Vector3 Direction) Pick(Transform effect, float turn)
    {
        if (Kind == EmitterKind.Surface && Surface.Exists() && Surface.Mesh.Exists())
        {
            var place = Surface.Transform;
            var (point, normal) = skin.Pick(Surface.Mesh);
            return (place.PointToWorld(point), Strayed(place.DirectionToWorld(normal)));
        }
        var (from, way) = (Vector3.Zero, Vector3.UnitY);
        if (Kind is EmitterKind.Disc or EmitterKind.Ring)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            way = new Vector3(cos, sin, 0);
            from = way / 2 * (Kind == EmitterKind.Ring ? 1 : MathF.Sqrt(Chance.Between(0f, 1f)));
            from.Z = Chance.Between(-0.5f, 0.5f);
            way = (way * Scale).Normalized;
        }
        else if (Kind == EmitterKind.Box)
        {
            from = new Vector3(Chance.Between(-0.5f, 0.5f), Chance.Between(-0.5f, 0.5f), Chance.Between(-0.5f, 0.5f));
        }
        return (effect.PointToWorld(from * Scale), Strayed(effect.DirectionToWorld(way)));
    }

    private Vector3 Strayed(Vector3 way)
    {
        if (Stray > 0)
            way = Vector3.Transform(way, Angles.About(Vector3.UnitZ, Chance.Between(-Stray, Stray)));
        return way.LengthSquared() > 0 ? Vector3.Normalize(way) : Vector3.UnitY;
    }
}

public enum EmitterKind
{
    /// <summary>All from one point, upwards.</summary>
    Point,

    /// <summary>From anywhere in a box, upwards.</summary>
    Box,

    /// <summary>From anywhere in a disc, outwards. Its depth is only for looks.</summary>
    Disc,

    /// <summary>From the edge of a disc, outwards.</summary>
    Ring,

    /// <summary>From the skin of a mesh, away from it.</summary>
    Surface,
}
