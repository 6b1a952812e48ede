namespace Quellan.Pipes;

public sealed partial class HoseTweener
{
    /// <summary>A hose this near to upright dangles to the side.</summary>
    private const float HalfAngle = 5;

    private const float ConnectionDuration = 0.25f;
    private const float PauseBeforeSeat = 0.1f;
    private const float SeatDuration = 0.2f;

    /// <summary>It has come to rest.</summary>
    public void LaunchDangleTween()
    {
        if (currentTweenState is HoseTweenState.Dangling or HoseTweenState.Returning)
            return;
        StopAllTweens();
        var settings = hoseTweenSettings;
        bool isUpright = CachedStartAngle is <= HalfAngle or >= 180 - HalfAngle;
        var (way, distance, curve) = isUpright
            ? (Vector3.UnitX, settings.VerticalDangleTargetValue, settings.DangleCurveVertical)
            : (-Vector3.UnitY, settings.DangleTargetValue, settings.DangleCurve);
        // The hose behind the head goes a little the other way.
        var back = handler.Transform.DirectionToLocal(-way) * (distance / settings.DangleInertiaReduceCoeff);
        var bend = node.LocalMoveTo(node.Transform.LocalPosition + back, settings.DangleDuration, curve).OnUpdate(AimNode);
        Play(
            HoseTweenState.Dangling,
            handler.MoveTo(handler.Transform.Position + way * distance, settings.DangleDuration, curve).With(bend)
        );
    }

    public void CreateReturnSequence(float duration, Vector3 targetPosition, Action? onComplete)
    {
        if (currentTweenState == HoseTweenState.Returning)
            return;
        StopAllTweens();
        Play(
            HoseTweenState.Returning,
            handler.MoveTo(targetPosition, duration, Ease.OutCubic).With(node.CreateReturnTween(duration).Eased(Ease.OutCubic)),
            onComplete
        );
    }

    /// <summary>In front of the socket, a short halt, and in.</summary>
    /// <param name="nodeDirection">Where the plug points.</param>
    public void CreateConnectionTween(Vector3 targetPositionOffset, Vector3 targetPosition, Vector3 nodeDirection, Action? completeAction)
    {
        StopAllTweens();
        handler.CanCollectCoin = true;
        var plug = handler.HoseConnectorLocalPosition;
        Play(
            HoseTweenState.Connecting,
            handler
                .MoveTo(targetPositionOffset, ConnectionDuration, Ease.OutCubic)
                .With(node.CreateDirectionFacingSequence(nodeDirection, ConnectionDuration).Eased(Ease.OutCubic))
                .Wait(PauseBeforeSeat)
                .Then(handler.MoveTo(targetPosition, SeatDuration, Ease.InCubic))
                // The hose would put it at its own depth.
                .OnUpdate(() => handler.HoseConnectorLocalPosition = plug),
            () =>
            {
                handler.CanCollectCoin = false;
                completeAction?.Invoke();
            }
        );
    }

    /// <summary>Liquid runs through: the hose throbs behind its plug, which stays in the socket.</summary>
    public void SetWaterPressureTween()
    {
        if (movementSequence.IsActive)
            return;
        var settings = hoseTweenSettings;
        var plug = handler.HoseConnectorPosition;
        var way = WayToHead;
        var aside = node.Transform.Position + new Vector3(way.Y, -way.X, 0) * settings.MovementDistance;
        Play(
            HoseTweenState.PassingLiquid,
            node.MoveTo(aside, settings.MovementDuration, settings.MovementCurve).Loops().OnUpdate(() => handler.HoseConnectorPosition = plug)
        );
    }

    /// <summary>Another hose pushes it aside. False on its way home: that cannot be stopped.</summary>
    /// <param name="hitDirection">From the other to this one.</param>
    public bool TryPlayHitTween(Vector3 hitDirection, Action? onCompleteAction)
    {
        if (currentTweenState == HoseTweenState.Returning)
            return false;
        StopAllTweens();
        var settings = hoseTweenSettings;
        var aside = handler.Transform.Position + hitDirection * settings.HitTargetValue;
        Play(HoseTweenState.Colliding, handler.MoveTo(aside, settings.HitTweenDuration, settings.HitAnimationCurve), onCompleteAction);
        return true;
    }

    /// <summary>Its right side looks at the head.</summary>
    private void AimNode()
    {
        var place = node.Transform;
        place.TurnInWorld(Vector3.UnitZ, place.Right.SignedAngleTo(WayToHead, Vector3.UnitZ));
    }
}
