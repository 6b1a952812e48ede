using Quellan.Data;

/// <summary>The opening of a cart: coins that fall into it count.</summary>
public sealed class CartCoreCollisionHandler : Component
{
    private int collisionEventsCount;

    /// <summary>A coin has come. A full cart is 1, and more may follow.</summary>
    public event Action<float>? OnFillPercentUpdated;

    public Collider CoreCollider => Get<Collider>() ?? throw new InvalidOperationException($"{this} needs a collider that coins enter.");

    public void PerformCollision() => OnFillPercentUpdated.Raise(++collisionEventsCount / (float)DataHub.Instance.DungeonData.CartCapacity);
}
