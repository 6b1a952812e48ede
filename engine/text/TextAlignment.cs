namespace Engine;

/// <summary>Where a text stands in its rectangle; without one, on which side of its origin it lies.</summary>
public enum TextAlignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

internal static class Alignments
{
    /// <summary>The part of the free space that lies to the left, and above.</summary>
    public static Vector2 Share(this TextAlignment alignment) => new((int)alignment % 3 / 2f, (int)alignment / 3 / 2f);
}
