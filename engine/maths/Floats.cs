namespace Engine;

public static class Floats
{
    extension(float)
    {
        /// <summary>How far a value is on the way from one to another, cut to 0..1.</summary>
        public static float InverseLerp(float from, float to, float value) =>
            from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);
    }

    /// <summary>Equal but for rounding.</summary>
    public static bool IsAbout(this float value, float other) =>
        MathF.Abs(value - other) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(value), MathF.Abs(other)), 8 * float.Epsilon);
}
