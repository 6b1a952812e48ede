using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Any 2-D shape, as it stands in the world: lines with a radius around them, and what they enclose if they are filled.
/// A circle is a point with a radius, a hose's edge a row of lines, a block of sand some closed paths, of which the inner ones are holes.
/// </summary>
internal sealed class FlatShape
{
    private readonly List<Side> sides = [];
    private readonly List<Side> sidesBefore = [];

    public ReadOnlySpan<Side> Sides => CollectionsMarshal.AsSpan(sides);

    /// <summary>As they were in the last step, if they have moved since and are still as many; otherwise none.</summary>
    public ReadOnlySpan<Side> SidesBefore => HasMoved && sidesBefore.Count == sides.Count ? CollectionsMarshal.AsSpan(sidesBefore) : [];

    /// <summary>Since the last step.</summary>
    public bool HasMoved { get; private set; }

    public float Radius { get; private set; }
    public bool IsFilled { get; private set; }
    public Vector2 Low { get; private set; }
    public Vector2 High { get; private set; }

    public bool IsCircle => !IsFilled && sides.Count == 1 && sides[0].From == sides[0].To;

    public void Clear(bool isFilled, float radius = 0)
    {
        sides.Clear();
        (IsFilled, Radius, HasMoved) = (isFilled, radius, true);
        (Low, High) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
    }

    /// <summary>Adds a path; that of a filled shape closes by itself.</summary>
    public void Add(ReadOnlySpan<Vector2> points, in Matrix4x4 toWorld)
    {
        if (points.Length == 0)
            return;
        int first = sides.Count;
        var from = Vector2.Transform(points[0], toWorld);
        Include(from);
        for (int i = 1; i < points.Length; i++)
        {
            var to = Vector2.Transform(points[i], toWorld);
            Include(to);
            sides.Add(new Side { From = from, To = to });
            from = to;
        }
        if (IsFilled || points.Length == 1)
            sides.Add(new Side { From = from, To = IsFilled && points.Length > 1 ? sides[first].From : from });
        Link(CollectionsMarshal.AsSpan(sides)[first..], isClosed: IsFilled);
    }

    /// <summary>The next step will ask what has changed since now.</summary>
    public void Remember()
    {
        if (!HasMoved)
            return;
        CollectionsMarshal.SetCount(sidesBefore, sides.Count);
        Sides.CopyTo(CollectionsMarshal.AsSpan(sidesBefore));
        HasMoved = false;
    }

    public void Forget() => sidesBefore.Clear();

    public bool Contains(Vector2 point)
    {
        if (!IsWithin(point, Radius))
            return false;
        bool isInside = false;
        foreach (ref readonly var side in Sides)
        {
            if (Radius > 0 && Vector2.DistanceSquared(side.Nearest(point), point) <= Radius * Radius)
                return true;
            isInside ^= IsFilled && IsAbove(side, point);
        }
        return isInside;
    }

    /// <summary>Whether they are no farther apart than this, and where they are nearest.</summary>
    public bool Touches(FlatShape other, float apart, out Vector2 point)
    {
        point = default;
        float reach = Radius + other.Radius + apart;
        if (other.Low.X > High.X + reach || other.High.X < Low.X - reach || other.Low.Y > High.Y + reach || other.High.Y < Low.Y - reach)
            return false;
        float nearest = float.PositiveInfinity;
        foreach (ref readonly var side in Sides)
            foreach (ref readonly var theirs in other.Sides)
            {
                float distance = side.DistanceSquared(theirs, out var here, out var there);
                if (distance >= nearest)
                    continue;
                nearest = distance;
                point = Radius + other.Radius > 0 ? Vector2.Lerp(here, there, Radius / (Radius + other.Radius)) : here;
            }
        // No line near another: one may still lie wholly within the other.
        return nearest <= reach * reach || Holds(other) || other.Holds(this);
    }

    /// <summary>Where a ray enters it: at once, if it begins inside. A ray without direction only asks for that.</summary>
    public bool IsHit(Vector2 origin, Vector2 direction, out float distance)
    {
        distance = 0;
        if (Contains(origin))
            return true;
        if (direction == default)
            return false;
        distance = float.PositiveInfinity;
        foreach (ref readonly var side in Sides)
            distance = Math.Min(distance, Radius > 0 ? ToBall(side.From - origin, direction) : ToSide(side, origin, direction));
        return distance < float.PositiveInfinity;
    }

    /// <summary>True for a side that stands above a point: an odd number of them around it means inside.</summary>
    public static bool IsAbove(in Side side, Vector2 point) =>
        side.From.X > point.X != side.To.X > point.X
        && point.Y < side.From.Y + (point.X - side.From.X) / (side.To.X - side.From.X) * (side.To.Y - side.From.Y);

    /// <summary>Whether a point lies in the box around it, grown by a reach.</summary>
    public bool IsWithin(Vector2 point, float reach) =>
        point.X >= Low.X - reach && point.X <= High.X + reach && point.Y >= Low.Y - reach && point.Y <= High.Y + reach;

    private bool Holds(FlatShape other) => IsFilled && other.sides.Count > 0 && Contains(other.sides[0].From);

    private float ToBall(Vector2 middle, Vector2 direction)
    {
        float nearest = Vector2.Dot(middle, direction);
        float depth = Radius * Radius - (middle - direction * nearest).LengthSquared();
        return depth >= 0 && nearest > 0 ? nearest - MathF.Sqrt(depth) : float.PositiveInfinity;
    }

    private static float ToSide(in Side side, Vector2 origin, Vector2 direction)
    {
        float slant = Side.Cross(direction, side.Along);
        var way = side.From - origin;
        float distance = Side.Cross(way, side.Along) / slant;
        return distance >= 0 && Side.Cross(way, direction) / slant is >= 0 and <= 1 ? distance : float.PositiveInfinity;
    }

    private void Include(Vector2 point) => (Low, High) = (Vector2.Min(Low, point), Vector2.Max(High, point));

    private static void Link(Span<Side> path, bool isClosed)
    {
        for (int i = 0; i < path.Length; i++)
        {
            path[i].Previous = path[i > 0 ? i - 1 : ^1].From;
            path[i].HasPrevious = path.Length > 1 && (isClosed || i > 0);
            path[i].HasNext = path.Length > 1 && (isClosed || i < path.Length - 1);
        }
    }
}
