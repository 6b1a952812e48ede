namespace Utils;

public static class Vector3Util
{
    /// <summary>The same way, no shorter and no longer than said. No way at all stays none.</summary>
    public static Vector3 ClampMagnitude(Vector3 v, float min, float max)
    {
        float squared = v.LengthSquared();
        return squared > max * max ? v.Normalized * max
            : squared < min * min ? v.Normalized * min
            : v;
    }
}
