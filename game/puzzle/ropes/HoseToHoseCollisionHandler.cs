using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>A dragged hose end that touches another one knocks it aside.</summary>
public sealed class HoseToHoseCollisionHandler : Component, IFlatTriggerListener
{
    [Service] private ISoundsService sounds;

    /// <summary>Seconds without further blows after one; 0 lasts until the next frame.</summary>
    private const float CollisionFreeTimer = 0;

    private HoseConnector? connector;
    private HoseToHoseCollisionHandler? pusher;
    private bool isBlockedForCollision;

    /// <summary>This end was hit: the way on which it is pushed, and what to call when it gives way.</summary>
    public event Action<Vector3, Action>? OnContactWithAnotherHose;

    /// <summary>Between the middles of two ends that just touch.</summary>
    private float Room => 2 * (Get<CircleCollider>()?.Radius ?? 0);

    public bool IsMovable => connector is { IsMovableConnector: true };

    public void TriggerEntered(FlatCollider other)
    {
        if (connector is not { IsInitialized: true, IsMovableConnector: true, IsMoving: true } || isBlockedForCollision)
            return;
        if (other.GetAbove<HoseToHoseCollisionHandler>() is not { IsMovable: true } touched || touched == this)
            return;
        touched.pusher = this;
        touched.CollideWithAnotherHose(connector.Transform.Position);
    }

    /// <summary>The end that pushed this one away is still held so near to a place that both would lie on each other there.</summary>
    public bool IsKeptFrom(Vector3 place) =>
        pusher.Exists() && pusher.connector is { IsMoving: true } && Vector2.Distance(pusher.Transform.Position.Flat, place.Flat) < Room;

    /// <summary>It has come back, and the end that pushed it away is still there.</summary>
    public void GiveWayAgain()
    {
        var away = (Transform.Position - pusher!.Transform.Position) with { Z = 0 };
        CollideWithAnotherHose(Transform.Position - away.Normalized * Room);
    }

    public void CollideWithAnotherHose(Vector3 anotherHosePosition)
    {
        if (connector is { IsConnected: true } || isBlockedForCollision)
            return;
        sounds.Play("gofra_collision");
        OnContactWithAnotherHose.Raise(Transform.Position - anotherHosePosition, Block);
    }

    protected override void Created() => connector = GetAbove<HoseConnector>();

    private void Block()
    {
        isBlockedForCollision = true;
        Tween.After(CollisionFreeTimer, () => isBlockedForCollision = false).EndsWith(this);
    }
}
