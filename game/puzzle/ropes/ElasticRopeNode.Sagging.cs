namespace Quellan.Pipes;

/// <summary>Another way to find a node's target: from its neighbours and its weight, for ropes that hang instead of holding a curve.</summary>
public sealed partial class ElasticRopeNode
{
    /// <param name="stepLength">From node to node.</param>
    public void Precalculate(float mass, float stepLength, Vector3 firstNodeDirection, Vector3 lastNodeDirection)
    {
        if (PrevNode is not { } prev || NextNode is not { } next)
            return;
        if (prev.PrevNode is not { } beforePrev)
            precalculatedPosition = prev.Position + firstNodeDirection;
        else if (next.NextNode is not { } afterNext)
            precalculatedPosition = next.Position + lastNodeDirection;
        else
        {
            var middle = (GoOn(beforePrev.Position, prev.Position) + GoOn(afterNext.Position, next.Position)) * 0.5f;
            var target = Vector3.Lerp(middle, (prev.Position + next.Position) * 0.5f, 0.7f);
            target = Vector3.Lerp(target, Position - Vector3.UnitY * mass, 0.5f);
            precalculatedPosition = Vector3.Lerp(target, Position, 0.1f);
        }

        Vector3 GoOn(Vector3 from, Vector3 to) =>
            Vector3.Lerp(to + (to - from).Normalized * stepLength, GetVectorProjection(Position, from, to), 0.33f);
    }

    /// <summary>The nearest place on the line through two others, but never before the second.</summary>
    public static Vector3 GetVectorProjection(Vector3 p, Vector3 vecFrom, Vector3 vecTo)
    {
        var way = vecTo - vecFrom;
        return vecFrom + way.Normalized * Math.Max(Vector3.Dot(way.Normalized, p - vecFrom), way.Length());
    }

    /// <summary>The place itself, or one on the way to it where it is farther than allowed.</summary>
    public static Vector3 GetRangedPoint(Vector3 selfPosition, Vector3 from, float distance)
    {
        var way = selfPosition - from;
        return distance > way.Length() ? selfPosition : from + way.Normalized * distance;
    }
}
