namespace Engine;

/// <summary>
/// Takes drops along with an edge that was dragged over them since the last step; without this they would simply be on its other side.
/// A drop that would be pressed through something else lets the edge pass instead.
/// </summary>
internal sealed class EdgeSweep(LooseBodies loose)
{
    private const float Hair = 0.01f;

    public void Run(List<FlatCollider> colliders, float seconds)
    {
        bool hasCarried = false;
        foreach (var edge in colliders)
        {
            var before = edge.Shape.SidesBefore;
            if (before.Length == 0 || edge.Shape.IsFilled || edge.Shape.IsCircle || edge.IsTrigger || edge.IsLoose)
                continue;
            foreach (ref var ball in loose.Balls)
                hasCarried |= TryCarry(ref ball, edge, before, colliders, seconds);
        }
        if (hasCarried)
            loose.Sort();
    }

    private bool TryCarry(ref Ball ball, FlatCollider edge, ReadOnlySpan<Side> before, List<FlatCollider> colliders, float seconds)
    {
        if (!edge.Shape.IsWithin(ball.Place, FlatBody.LongestWay) || loose.Movers[ball.Mover].BallCount > 1)
            return false;
        var now = edge.Shape.Sides;
        float first = float.PositiveInfinity;
        var (place, normal) = (ball.Place, Vector2.Zero);
        for (int i = 0; i < now.Length; i++)
        {
            if (Vector2.DistanceSquared(now[i].From, before[i].From) > FlatBody.LongestWay * FlatBody.LongestWay
                || !Passes(before[i], now[i], ball.Place, out float moment, out float share, out bool wasLeft) || moment >= first)
                continue;
            first = moment;
            normal = Vector2.Normalize(Side.TurnLeft(now[i].Along)) * (wasLeft ? 1 : -1);
            place = now[i].From + now[i].Along * share + normal * Hair;
        }
        if (first > 1)
            return false;
        // In a narrow place it is enough to be on the right side; there is time to make room.
        if (IsFree(ball.Place, place + normal * ball.Radius, edge, colliders))
            place += normal * ball.Radius;
        else if (!IsFree(ball.Place, place, edge, colliders))
            return false;
        Carry(ref ball, place, normal, seconds);
        return true;
    }

    private void Carry(ref Ball ball, Vector2 place, Vector2 normal, float seconds)
    {
        ref var mover = ref loose.Movers[ball.Mover];
        var way = place - ball.Place;
        ball.Place = place;
        ball.IsDisplaced = true;
        mover.Middle += way;
        mover.Carried += way;
        float speed = Math.Min(Vector2.Dot(way, normal) / seconds, ContactSolver.FastestSplash);
        mover.Velocity += normal * Math.Max(0, speed - Vector2.Dot(mover.Velocity, normal));
    }

    /// <summary>When a side that moves evenly from one place to another runs over a point, and where on the side that is.</summary>
    private static bool Passes(in Side before, in Side now, Vector2 point, out float moment, out float share, out bool wasLeft)
    {
        // Left or right of the line is the sign of a cross product, which grows with the square of time.
        var (along, stretch) = (before.Along, now.Along - before.Along);
        var (way, drift) = (point - before.From, before.From - now.From);
        float begin = Side.Cross(along, way);
        float slope = Side.Cross(stretch, way) + Side.Cross(along, drift);
        float bend = Side.Cross(stretch, drift);
        var (early, late) = Roots(bend, slope, begin);
        (moment, share, wasLeft) = (early, 0, begin > 0);
        if (IsOnSide(early, ref share))
            return true;
        (moment, wasLeft) = (late, begin <= 0);
        return IsOnSide(late, ref share);

        bool IsOnSide(float time, ref float share)
        {
            if (time is not (>= 0 and <= 1))
                return false;
            var alongThen = along + stretch * time;
            float length = alongThen.LengthSquared();
            share = Vector2.Dot(way + drift * time, alongThen) / length;
            // Every point lies on the line of a side that is none at that moment.
            return length > 1e-8f && share is > -0.001f and < 1.001f;
        }
    }

    /// <summary>Both zeros of bend·t² + slope·t + begin, the earlier one first; NaN where there is none.</summary>
    private static (float Early, float Late) Roots(float bend, float slope, float begin)
    {
        if (MathF.Abs(bend) < 1e-9f)
            return (-begin / slope, float.NaN);
        float root = MathF.Sqrt(slope * slope - 4 * bend * begin);
        // In this form neither zero is a difference of two nearly equal numbers.
        float sum = -(slope + MathF.CopySign(root, slope)) / 2;
        var (one, other) = (sum / bend, begin / sum);
        return one < other ? (one, other) : (other, one);
    }

    private static bool IsFree(Vector2 from, Vector2 to, FlatCollider edge, List<FlatCollider> colliders)
    {
        var way = new Side { From = from, To = to };
        foreach (var solid in colliders)
        {
            if (solid == edge || solid.IsTrigger || solid.IsLoose || solid.Shape.IsCircle || !solid.Shape.IsWithin(to, FlatBody.LongestWay))
                continue;
            if (solid.Shape.IsFilled && solid.Shape.Contains(to))
                return false;
            foreach (ref readonly var side in solid.Shape.Sides)
                if (way.Crosses(side, out _))
                    return false;
        }
        return true;
    }
}
