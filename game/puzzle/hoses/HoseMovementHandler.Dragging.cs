using Kvor.Services;
using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>In the player's hand.</summary>
public sealed partial class HoseMovementHandler
{
    /// <summary>Of the way that is left, how much the head covers in each physics step: it follows softly and never stops dead.</summary>
    private const float FingerFollowCoeff = 0.22f;

    /// <summary>Of a new direction of the finger, how much counts at once.</summary>
    private const float DirectionShare = 0.1f;

    private const float SmallestFingerMove = 0.1f;
    private const float SmallestHeadMove = 0.05f;

    /// <summary>A hose that hangs straight down is held at its end.</summary>
    private const float HangingAngle = 175;

    private static readonly int taken = Animator.Parameter("taken");

    private HoseMovementType movementType;
    private float fingerOffset;
    private bool isDragging;
    private Vector3 lastTouchPosition;
    private Vector3? lastTouchDirection;
    private Vector3 lastDragPosition;

    /// <summary>Of the head, as of the last physics step.</summary>
    private Vector2 glidePosition;

    /// <param name="touchPosition">Where the pointer is in the world.</param>
    public void OnFingerTouch(Vector2 touchPosition)
    {
        if (!TryDisconnect())
            return;
        connector.Get<Animator>()?.SetTrigger(taken);
        ServicesHub.Instance.Sounds.Play("pop");
        ServicesHub.Instance.VibrationService.PlayVibration(HapticType.LightImpact);
        // Away from the touch, so that the first step counts as a move and points where the hose does.
        lastTouchPosition = (touchPosition + hoseRightVector).WithZ(0);
        lastTouchDirection = null;
        lastDragPosition = Transform.Position;
        glidePosition = Transform.Position.Flat;
        tweener.StopAllTweens();
        isDragging = connector.IsMoving = true;
        TryDrag(touchPosition);
        hoseSoundHandler?.OnFingerTouch(touchPosition);
        if (!node.IsActive)
            node.IsActive = true;
    }

    /// <param name="delta">Where the pointer is in the world now.</param>
    public void OnFingerDrag(Vector2 delta)
    {
        if (!isDragging)
            return;
        TryDrag(delta);
        hoseSoundHandler?.OnFingerDrag(delta);
    }

    public void OnFingerTouchEnd()
    {
        if (isDragging)
        {
            if (!connector.TryConnect())
                CreateReturnSequence();
            hoseSoundHandler?.OnFingerTouchEnd();
            isDragging = node.IsActive = connector.IsMoving = false;
            tensionController?.IsHoseMaxTensionReached = false;
        }
        OnDragAttempt?.Invoke(isDragging);
    }

    public bool TryDisconnect() => connector.TryDisconnect(isForce: false);

    /// <summary>Sets the place to which the head glides.</summary>
    public void TryDrag(Vector2 position)
    {
        var touch = position.WithZ(Transform.Position.Z);
        OnDragAttempt?.Invoke(true);
        if (Vector3.Distance(lastTouchPosition, touch) < SmallestFingerMove)
            return;
        var direction = (touch - lastTouchPosition).Normalized;
        if (lastTouchDirection is { } before)
            direction = before.Slerp(direction, DirectionShare);
        var target = touch + OffsetFromFinger(direction);
        if (!isDragging || Vector3.Distance(target, Transform.Position) <= SmallestHeadMove)
            return;
        (lastTouchDirection, lastTouchPosition) = (direction, touch);
        var fromRoot = BoundPosition((target - hoseStartRootPosition) with { Z = 0 });
        lastDragPosition = (hoseStartRootPosition + fromRoot) with { Z = lastDragPosition.Z };
    }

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

    protected override void Step()
    {
        if (!isDragging || glidePosition == lastDragPosition.Flat)
            return;
        glidePosition = Glide(1);
        ShowAt(glidePosition);
        Transform.LocalPosition = Transform.LocalPosition with { Z = 0 };
        node.UpdatePosition();
        tensionController?.UpdateHoseLength((glidePosition - hoseStartRootPosition.Flat).Length());
    }

    /// <summary>Pictures come at any time between two steps: without this the head would tremble in the player's hand.</summary>
    protected override void Update()
    {
        if (isDragging)
            ShowAt(Glide(Time.SinceStep / Time.StepLength));
    }

    /// <summary>Where the head is some steps after the last one. Each covers the same share of what is left.</summary>
    private Vector2 Glide(float steps) => Vector2.Lerp(lastDragPosition.Flat, glidePosition, MathF.Pow(1 - FingerFollowCoeff, steps));

    private void ShowAt(Vector2 place) => Transform.Position = place.WithZ(Transform.Position.Z);

    private Vector3 OffsetFromFinger(Vector3 direction)
    {
        var offset = DataHub.Instance.HoseData.HoseMovementOffset;
        var tuning = ServicesHub.Instance.UaService.Misc;
        return movementType switch
        {
            HoseMovementType.MovementDirection => direction * (tuning.IsUaCustomOffset ? tuning.UaCustomOffset : fingerOffset),
            HoseMovementType.FixedLocalOffset => (hoseRightVector * offset.X - hoseUpVector * offset.Y).WithZ(0),
            HoseMovementType.WorldOffset when tweener.CachedStartAngle < HangingAngle => offset.WithZ(0),
            _ => default,
        };
    }
}
