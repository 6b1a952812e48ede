namespace Engine;

/// <summary>Rotations as people write them: degrees about x, y and z. z turns first, then x, then y.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion About(Vector3 axis, float degrees) =>
        axis == default ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * ToRadians);

    /// <summary>Each angle in 0..360.</summary>
    public static Vector3 ToAngles(this Quaternion q)
    {
        float sinX = 2 * (q.W * q.X - q.Y * q.Z);
        Vector3 radians;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // Looking straight up or down, turning about y and z is the same: give it all to y.
            radians = new Vector3(MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        }
        else
        {
            radians = new Vector3(
                MathF.Asin(sinX),
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))
            );
        }
        return new Vector3(Positive(radians.X), Positive(radians.Y), Positive(radians.Z));
    }

    /// <summary>A rotation whose z axis points along <paramref name="forward"/> and whose y axis is as near to <paramref name="up"/> as can be.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward == default)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f)
            x = Vector3.Cross(MathF.Abs(z.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    /// <summary>The turn from one angle to another the short way, in -180..180.</summary>
    public static float Difference(float from, float to)
    {
        float turn = (to - from) % 360;
        return turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn;
    }

    private static float Positive(float radians)
    {
        float degrees = radians * ToDegrees;
        // Rounding must not turn "straight" into 360.
        return degrees < -0.0001f ? degrees + 360 : Math.Max(0, degrees);
    }
}
