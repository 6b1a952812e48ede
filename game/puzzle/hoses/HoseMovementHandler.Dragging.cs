using Kvor.Services;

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

    private static readonly int taken = Animator.Parameter("taken");

    private bool isDragging;
    private Vector3 lastTouchPosition;
    private Vector3? lastTouchDirection;
    private Vector3 lastDragPosition;

    /// <param name="touchPosition">Where the pointer is in the world.</param>
    public void OnFingerTouch(Vector2 touchPosition)
    {
        if (!TryDisconnect())
            return;
        connector.Get<Animator>()?.SetTrigger(taken);
        sounds.Play("pop");
        vibration.PlayVibration(HapticType.LightImpact);
        // Away from the touch, so that the first step counts as a move and points where the hose does.
        lastTouchPosition = (touchPosition + hoseRightVector).WithZ(0);
        lastTouchDirection = null;
        lastDragPosition = Transform.Position;
        tweener.StopAllTweens();
        isDragging = connector.IsMoving = true;
        connector.CallSockets();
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
        if (isDragging && !connector.TryConnect())
            Arrive();
        EndDrag();
    }

    /// <summary>After a quick throw the head is still on its way to where the finger let go.</summary>
    private void Arrive()
    {
        if (Vector2.Distance(lastDragPosition.Flat, Transform.Position.Flat) < 1)
            FlyHome();
        else
            tweener.CreateReturnSequence(0.12f, lastDragPosition with { Z = Transform.Position.Z }, () =>
            {
                if (!connector.TryConnect())
                    FlyHome();
            });

        void FlyHome()
        {
            sounds.Play("hose_home");
            CreateReturnSequence();
        }
    }

    public bool TryDisconnect() => connector.TryDisconnect(isForce: false);

    /// <summary>Sets the place to which the head glides.</summary>
    public void TryDrag(Vector2 position)
    {
        var touch = position.WithZ(Transform.Position.Z);
        OnDragAttempt.Raise(true);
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
    /// The head covers its share of the way in the time of each physics step. It does so picture by picture, after the pointer's news:
    /// moved in the steps themselves, it would tremble in the player's hand.
    /// </summary>
    protected override void Update()
    {
        if (!isDragging)
            return;
        var place = Transform.Position;
        float left = MathF.Pow(1 - FingerFollowCoeff, Time.Frame / Time.StepLength);
        Transform.Position = Vector3.Lerp(lastDragPosition with { Z = place.Z }, place, left);
        Transform.LocalPosition = Transform.LocalPosition with { Z = 0 };
    }

    protected override void Step()
    {
        if (!isDragging || Transform.Position.Flat == lastDragPosition.Flat)
            return;
        node.UpdatePosition();
        tensionController?.UpdateHoseLength((Transform.Position - hoseStartRootPosition).Flat.Length());
    }

    private void EndDrag()
    {
        if (isDragging)
        {
            hoseSoundHandler?.OnFingerTouchEnd();
            connector.LetSocketsRest();
            isDragging = node.IsActive = connector.IsMoving = false;
            tensionController?.IsHoseMaxTensionReached = false;
        }
        OnDragAttempt.Raise(false);
    }
}
