using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>A dragged hose end that touches another one knocks it aside.</summary>
public sealed class HoseToHoseCollisionHandler : Component, IFlatTriggerListener
{
    /// <summary>Seconds without further blows after one; 0 lasts until the next frame.</summary>
    private const float CollisionFreeTimer = 0;

    private HoseConnector? connector;
    private bool isBlockedForCollision;

    /// <summary>This end was hit: the way on which it is pushed, and what to call when it gives way.</summary>
    public event Action<Vector3, Action>? OnContactWithAnotherHose;

    public bool IsMovable => connector is { IsMovableConnector: true };

    public void TriggerEntered(FlatCollider other)
    {
        if (connector is not { IsInitialized: true, IsMovableConnector: true, IsMoving: true } || isBlockedForCollision)
            return;
        if (other.GetAbove<HoseToHoseCollisionHandler>() is { IsMovable: true } touched && touched != this)
            touched.CollideWithAnotherHose(connector.Transform.Position);
    }

    public void CollideWithAnotherHose(Vector3 anotherHosePosition)
    {
        if (connector is { IsConnected: true } || isBlockedForCollision)
            return;
        ServicesHub.Instance.Sounds.Play("gofra_collision");
        OnContactWithAnotherHose?.Invoke(Transform.Position - anotherHosePosition, Block);
    }

    protected override void Created() => connector = GetAbove<HoseConnector>();

    private void Block()
    {
        isBlockedForCollision = true;
        Tween.After(CollisionFreeTimer, () => isBlockedForCollision = false).EndsWith(this);
    }
}
