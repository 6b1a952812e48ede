using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>Moves the head of a hose where the player does not. One movement at a time, and none cuts into its way home but a flight into a socket.</summary>
public sealed partial class HoseTweener
{
    private HoseMovementHandler handler = null!;
    private FollowingNode node = null!;
    private HoseTweenSettings hoseTweenSettings = null!;
    private Tween? movementSequence;
    private HoseTweenState currentTweenState;

    public enum HoseTweenState
    {
        None = 0,
        Dangling = 1,
        Returning = 2,
        Connecting = 3,
        PassingLiquid = 4,
        Colliding = 5,
    }

    /// <summary>Degrees between straight up and the way in which the hose rests: 180 hangs down.</summary>
    public float CachedStartAngle { get; private set; }

    public void Initialize(HoseMovementHandler handler, FollowingNode node, HoseTweenSettings settings)
    {
        (this.handler, this.node, hoseTweenSettings) = (handler, node, settings);
        CachedStartAngle = WayToHead.AngleTo(Vector3.UnitY);
        currentTweenState = HoseTweenState.None;
    }

    /// <summary>Ends what goes on where it stands. Nobody hears of it, but a socket that was waiting is free again.</summary>
    public void StopAllTweens()
    {
        movementSequence.Kill();
        movementSequence = null;
        bool wasFlying = currentTweenState == HoseTweenState.Connecting;
        currentTweenState = HoseTweenState.None;
        if (wasFlying)
            handler.GiveUpFlight();
    }

    private Vector3 WayToHead => (handler.Transform.Position - node.Transform.Position).Normalized;

    private void Play(HoseTweenState state, Tween movement, Action? onComplete = null)
    {
        movementSequence = movement
            .EndsWith(handler)
            .OnComplete(() =>
            {
                movementSequence = null;
                // A head that has dangled out stays as it is, until something else happens to it.
                if (state != HoseTweenState.Dangling)
                    currentTweenState = HoseTweenState.None;
                onComplete?.Invoke();
            });
        currentTweenState = state;
    }
}
