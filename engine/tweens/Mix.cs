namespace Engine;

/// <summary>The way from one value to another: 0 is the first, 1 the second, and it goes on beyond both.</summary>
internal static class Mix<T>
{
    public static readonly Func<T, T, float, T> Path =
        Mix.Find(typeof(T)) as Func<T, T, float, T>
        ?? throw new NotSupportedException(
            $"Nobody knows what lies between two values of {typeof(T).Name}. Name the path when you make the tween."
        );
}

internal static class Mix
{
    public static Delegate? Find(Type type)
    {
        Delegate[] known =
        [
            static (float a, float b, float part) => float.Lerp(a, b, part),
            static (double a, double b, float part) => double.Lerp(a, b, part),
            static (int a, int b, float part) => (int)Math.Round(double.Lerp(a, b, part)),
            static (long a, long b, float part) => (long)Math.Round(double.Lerp(a, b, part)),
            static (Vector2 a, Vector2 b, float part) => Vector2.Lerp(a, b, part),
            static (Vector3 a, Vector3 b, float part) => Vector3.Lerp(a, b, part),
            static (Vector4 a, Vector4 b, float part) => Vector4.Lerp(a, b, part),
            static (Color a, Color b, float part) => (Color)Vector4.Lerp(a, b, part),
            static (Quaternion a, Quaternion b, float part) => part == 1 ? b : Quaternion.Slerp(a, b, part),
        ];
        return Array.Find(known, one => one.Method.ReturnType == type);
    }
}
