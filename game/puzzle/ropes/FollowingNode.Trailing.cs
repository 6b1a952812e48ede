using Quellan.Data;

namespace Quellan.Pipes;

public sealed partial class FollowingNode
{
    private const float AutoRotationSpeed = 0.96f;

    /// <summary>Of the new direction, how much a step takes over.</summary>
    private const float TrailingShare = 0.1f;
    private const float FacingShare = 0.12f;

    /// <summary>Going back within this angle of the way to the root, the head pushes the hose before it.</summary>
    private const float HomewardAngle = 30;
    private const float SmallestTurn = 5;
    private const float BetweenAngle = 160;

    /// <summary>It trails, and turns to no socket: none is near, or it faces away, or the hose itself would be in the way.</summary>
    public bool CanApplyNormalBounding
    {
        get
        {
            if (!DataHub.Instance.HoseData.IsAutoRotateEnabled || !TargetConnector.Exists())
                return true;
            var way = (TargetConnector.Position - Head).Normalized;
            return Vector3.Dot(way, TargetConnector.Up) > -0.1f || way.AngleTo(Head - Transform.Position) >= BetweenAngle;
        }
    }

    /// <summary>Each physics step, after the head has moved.</summary>
    public void UpdatePosition()
    {
        if (!isActive)
            return;
        var head = Head;
        var way = WayToHead(head) with { Z = 0 };
        if (CanApplyNormalBounding && way.IsNear(Vector3.Zero))
            return;
        if (CalculateResultNodePosition(ref way, head) is not { } place)
            return;
        place.Z = head.Z;
        float turn = Transform.Right.SignedAngleTo(head - place, Vector3.UnitZ);
        if (MathF.Abs(turn) >= SmallestTurn)
            Transform.WorldAngles = Transform.WorldAngles with { Z = Transform.WorldAngles.Z + turn };
        lastDirectionVector = way;
        Transform.Position = place;
    }

    /// <summary>From where it stood to where the head is now. A head that comes back pushes it round to its other side.</summary>
    private Vector3 WayToHead(Vector3 head)
    {
        var way = head - cachedPosition;
        if (prevParentPosition is { } before && before != head)
        {
            var fromRoot = (head - ropeStartPosition) with { Z = 0 };
            var motion = (head - before) with { Z = 0 };
            if (motion != Vector3.Zero && motion.AngleTo(-fromRoot) < HomewardAngle)
                way = fromRoot.Normalized * way.Length();
        }
        prevParentPosition = head;
        return way;
    }

    private Vector3? CalculateResultNodePosition(ref Vector3 way, Vector3 head)
    {
        if (CanApplyNormalBounding)
        {
            way = lastDirectionVector.Slerp(way, TrailingShare);
            var place = CalculateAvailablePosition(way, head, cachedPosition, shouldCheckDistance: true);
            cachedPosition = place ?? cachedPosition;
            return place;
        }
        cachedPosition = CalculateAvailablePosition(way, head, cachedPosition, shouldCheckDistance: false) ?? cachedPosition;
        var toSocket = (TargetConnector!.Position - head) with { Z = 0 };
        way = way.Slerp(toSocket.Normalized, FacingStrength(toSocket.Length())) with { Z = 0 };
        way = lastDirectionVector.Slerp(way, FacingShare) with { Z = 0 };
        return way.IsNear(Vector3.Zero) ? null : CalculateAvailablePosition(way, head, Transform.Position, shouldCheckDistance: true);
    }

    /// <summary>The nearer the socket, the more it turns the hose.</summary>
    private static float FacingStrength(float distance)
    {
        float radius = DataHub.Instance.HoseData.AutoRotateRadius;
        return radius < distance ? Math.Clamp(MathF.Pow(radius / distance, radius) / AutoRotationSpeed, 0, 1) : AutoRotationSpeed;
    }

    /// <summary>The place behind the head that lies neither too near nor too far. None: it stands there already.</summary>
    private Vector3? CalculateAvailablePosition(Vector3 vec, Vector3 followingPos, Vector3 posToCompare, bool shouldCheckDistance)
    {
        // Right on the head there is no "behind": it stays.
        if (vec == Vector3.Zero)
            return null;
        var place = followingPos - Utils.Vector3Util.ClampMagnitude(vec, MinDistance, MaxDistance);
        return shouldCheckDistance && place == posToCompare ? null : place;
    }
}
