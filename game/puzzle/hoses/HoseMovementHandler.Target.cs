using Kvor.Services;
using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>Where the head wants to be while the finger holds it.</summary>
public sealed partial class HoseMovementHandler
{
    /// <summary>A hose that hangs straight down is held at its end.</summary>
    private const float HangingAngle = 175;

    private HoseMovementType movementType;
    private float fingerOffset;

    /// <summary>
    /// The nearest place, seen from the root, that the hose can reach: not back through its own socket, and neither too near nor too far.
    /// </summary>
    public Vector3 BoundPosition(Vector3 position)
    {
        var (away, place) = (-hoseRightVector, position.Flat);
        var (one, other) = (away.Turned(boundAngle), away.Turned(-boundAngle));
        var (overOne, overOther) = (Vector2.Dot(place, one), Vector2.Dot(place, other));
        if (overOne < 0 && overOther < 0)
        {
            var edge = overOne > overOther ? one : other;
            place -= edge * Vector2.Dot(place, edge);
            float missing = minMaxDragDistance.X * minMaxDragDistance.X - place.LengthSquared();
            if (missing > 0)
                place += away * MathF.Sqrt(missing);
        }
        float distance = Math.Clamp(place.Length(), minMaxDragDistance.X, minMaxDragDistance.Y);
        return (place.Normalized * distance).WithZ(0);
    }

    private Vector3 OffsetFromFinger(Vector3 direction)
    {
        var offset = DataHub.Instance.HoseData.HoseMovementOffset;
        var misc = tuning.Misc;
        return movementType switch
        {
            HoseMovementType.MovementDirection => direction * (misc.IsUaCustomOffset ? misc.UaCustomOffset : fingerOffset),
            HoseMovementType.FixedLocalOffset => (hoseRightVector * offset.X - hoseUpVector * offset.Y).WithZ(0),
            HoseMovementType.WorldOffset when tweener.CachedStartAngle < HangingAngle => offset.WithZ(0),
            _ => default,
        };
    }
}
