namespace Quellan.Pipes;

/// <summary>
/// The piece just behind the head of a hose. While the head is dragged it trails like the next link of a chain,
/// and turns towards a socket that is near: so the hose bends behind its plug.
/// </summary>
public sealed partial class FollowingNode : Component
{
    /// <summary>How near to the head it may come.</summary>
    [field: Authored] public float MinDistance { get; } = 0.1f;

    /// <summary>How far it may stay behind.</summary>
    [field: Authored] public float MaxDistance { get; } = 0.3f;

    private Vector3 cachedPosition;
    private Vector3 ropeStartPosition;
    private Vector3 startLocalPosition;
    private Quaternion startLocalRotation;
    private Vector3? prevParentPosition;
    private Vector3 lastDirectionVector;
    private bool isActive;

    /// <summary>The socket that it turns to.</summary>
    public Transform? TargetConnector { get; set; }

    /// <summary>It follows the head.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            isActive = value;
            if (!value)
                return;
            cachedPosition = Transform.Position;
            prevParentPosition = Head;
            lastDirectionVector = Head - cachedPosition;
        }
    }

    private Vector3 Head => Transform.Parent!.Position;

    /// <summary>Remembers the pose in which the hose rests.</summary>
    /// <param name="positionFactor">How far it stands off the head then: 0 as near as can be, 1 as far.</param>
    public void Initialize(Vector3 topClampVector, Vector3 bottomClampVector, Vector3 ropeRootPosition, float positionFactor)
    {
        var place = Transform.LocalPosition;
        float side = place.X >= 0 ? 1 : -1;
        Transform.LocalPosition = place with { X = float.Lerp(MinDistance, MaxDistance, positionFactor) } * side;
        cachedPosition = Transform.Position;
        (startLocalPosition, startLocalRotation) = (Transform.LocalPosition, Transform.LocalRotation);
        ropeStartPosition = ropeRootPosition;
    }

    /// <summary>Back to the pose of rest.</summary>
    public Tween CreateReturnTween(float duration) =>
        this.LocalMoveTo(startLocalPosition, duration).With().LocalTurnTo(startLocalRotation, duration);

    /// <summary>Turns the hose's end into a direction.</summary>
    public Tween CreateDirectionFacingSequence(Vector3 direction, float duration)
    {
        var place = Transform.Parent!.DirectionToLocal(-direction) * MaxDistance;
        var angles = Transform.WorldAngles;
        angles.Z += Transform.Right.SignedAngleTo(direction, Vector3.UnitZ);
        return this.LocalMoveTo(place, duration).With().TurnTo(angles, duration);
    }
}
