namespace Engine;

/// <summary>An upright rectangle; y grows upwards.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 corner, Vector2 size)
        : this(corner.X, corner.Y, size.X, size.Y) { }

    /// <summary>The lower left corner. Setting a corner leaves the opposite one where it is.</summary>
    public Vector2 Min
    {
        readonly get => new(X, Y);
        set => this = Between(value, Max);
    }

    public Vector2 Max
    {
        readonly get => new(X + Width, Y + Height);
        set => this = Between(Min, value);
    }

    public readonly Vector2 Size => new(Width, Height);

    public readonly Vector2 Center => Min + Size / 2;

    public static Rect Between(Vector2 min, Vector2 max) => new(min, max - min);

    /// <summary>The lower and left edges belong to it, the upper and right ones do not.</summary>
    public readonly bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < X + Width && point.Y < Y + Height;
}
