namespace Engine;

/// <summary>A turned box.</summary>
internal readonly struct Volume
{
    private readonly Vector3 x;
    private readonly Vector3 y;
    private readonly Vector3 z;
    private readonly Vector3 half;

    public Volume(Vector3 centre, Quaternion turn, Vector3 half)
    {
        Centre = centre;
        this.half = half;
        x = Vector3.Transform(Vector3.UnitX, turn);
        y = Vector3.Transform(Vector3.UnitY, turn);
        z = Vector3.Transform(Vector3.UnitZ, turn);
        var reach = Vector3.Abs(x) * half.X + Vector3.Abs(y) * half.Y + Vector3.Abs(z) * half.Z;
        (Low, High) = (centre - reach, centre + reach);
    }

    public Vector3 Centre { get; }
    public Vector3 Low { get; }
    public Vector3 High { get; }

    public bool Touches(in Volume other) =>
        !IsParted(other, x) && !IsParted(other, y) && !IsParted(other, z)
        && !IsParted(other, other.x) && !IsParted(other, other.y) && !IsParted(other, other.z)
        && !IsPartedAcross(other, x) && !IsPartedAcross(other, y) && !IsPartedAcross(other, z);

    /// <summary>Whether it is no farther from a point than this.</summary>
    public bool Touches(Vector3 point, float reach)
    {
        var local = ToOwnAxes(point - Centre);
        return Vector3.DistanceSquared(local, Vector3.Clamp(local, -half, half)) <= reach * reach;
    }

    /// <summary>How far along the ray it begins; a ray that starts inside does not hit it.</summary>
    /// <param name="direction">Of length 1.</param>
    public bool IsHit(Vector3 origin, Vector3 direction, out float distance)
    {
        var (from, along) = (ToOwnAxes(origin - Centre), ToOwnAxes(direction));
        float leave = float.PositiveInfinity;
        distance = float.NegativeInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (along[axis] == 0)
            {
                if (MathF.Abs(from[axis]) > half[axis])
                    return false;
                continue;
            }
            float toMiddle = -from[axis] / along[axis];
            float toSide = half[axis] / MathF.Abs(along[axis]);
            distance = Math.Max(distance, toMiddle - toSide);
            leave = Math.Min(leave, toMiddle + toSide);
        }
        return distance >= 0 && distance <= leave;
    }

    private bool IsPartedAcross(in Volume other, Vector3 edge) =>
        IsParted(other, Vector3.Cross(edge, other.x)) || IsParted(other, Vector3.Cross(edge, other.y)) || IsParted(other, Vector3.Cross(edge, other.z));

    /// <summary>Seen along this axis, is there a gap between the two boxes?</summary>
    private bool IsParted(in Volume other, Vector3 axis)
    {
        // Two edges that run the same way have no axis of their own, only noise.
        if (axis.LengthSquared() < 1e-6f)
            return false;
        return MathF.Abs(Vector3.Dot(other.Centre - Centre, axis)) > Reach(axis) + other.Reach(axis);
    }

    private float Reach(Vector3 axis) =>
        half.X * MathF.Abs(Vector3.Dot(x, axis)) + half.Y * MathF.Abs(Vector3.Dot(y, axis)) + half.Z * MathF.Abs(Vector3.Dot(z, axis));

    private Vector3 ToOwnAxes(Vector3 way) => new(Vector3.Dot(way, x), Vector3.Dot(way, y), Vector3.Dot(way, z));
}
