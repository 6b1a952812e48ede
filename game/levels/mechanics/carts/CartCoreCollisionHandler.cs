/// <summary>The opening of a cart: coins that fall into it count.</summary>
public sealed class CartCoreCollisionHandler : Component
{
    private int collisionEventsCount;

    /// <summary>With the number of all that have come so far.</summary>
    public event Action<int>? OnCoin;

    public Collider CoreCollider => Get<Collider>() ?? throw new InvalidOperationException($"{this} needs a collider that coins enter.");

    public void PerformCollision() => OnCoin.Raise(++collisionEventsCount);
}
