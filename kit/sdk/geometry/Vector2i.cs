using System.Globalization;

namespace Modules.General;

/// <summary>A place on a grid.</summary>
public record struct Vector2i
{
    public static readonly Vector2i zero = new(0, 0);
    public static readonly Vector2i one = new(1, 1);
    public static readonly Vector2i left = new(-1, 0);
    public static readonly Vector2i right = new(1, 0);
    public static readonly Vector2i up = new(0, 1);
    public static readonly Vector2i down = new(0, -1);

    public int x;
    public int y;

    public Vector2i(int x, int y) => (this.x, this.y) = (x, y);

    public static Vector2i operator +(Vector2i a, Vector2i b) => new(a.x + b.x, a.y + b.y);

    /// <summary>Reads what <see cref="ToString"/> writes. Anything but two parts is (0, 0), and a part that is no number is 0.</summary>
    public static explicit operator Vector2i(string? text) =>
        text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y] ? new Vector2i(x.ParseInt(0), y.ParseInt(0)) : zero;

    /// <summary>In steps along the grid.</summary>
    public static int Distance(Vector2i p, Vector2i q) => Math.Abs(p.x - q.x) + Math.Abs(p.y - q.y);

    public readonly Vector3 ConvertToV3() => new(x, y, 0);

    public override readonly int GetHashCode() => x ^ y;

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"{x}  {y}");
}
