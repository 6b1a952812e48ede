/// <summary>Each coin of its effect that falls into a cart counts there, and is gone. Where no carts roll it does nothing.</summary>
public sealed class CoinTriggerController : Component, IParticleListener
{
    private readonly List<Collider> under = [];
    private readonly List<Particle> entered = [];
    private ParticleEffect? system;

    /// <summary>The openings of the carts that are there, the oldest first.</summary>
    private List<Collider> activeColliders = [];

    public void ParticlesEntered(ParticleEffect effect)
    {
        effect.ReadEntered(entered);
        for (int i = 0; i < entered.Count; i++)
        {
            var coin = entered[i];
            entered[i] = coin with { Remaining = 0 };
            // The whole of its size, not half: since it came in, the cart has rolled on.
            SpacePhysics.Overlap(coin.Position, coin.StartSize, under);
            foreach (var collider in under)
                if (collider.Get<CartCoreCollisionHandler>() is { } core)
                {
                    core.PerformCollision();
                    break;
                }
        }
        effect.WriteEntered(entered);
    }

    protected override void Created()
    {
        system = Get<ParticleEffect>();
        IsEnabled = GetAbove<LevelSegmentDungeon>() is not null;
    }

    protected override void Enabled()
    {
        // Carts come and go while nothing is poured, too.
        activeColliders = GetAbove<LevelSegmentDungeon>()!.GetActiveCartsColliders();
        RefreshColliders();
        CoinsCart.OnCoinsCartSpawned += Add;
        CoinsCart.OnCoinsCartStopped += Remove;
    }

    protected override void Disabled()
    {
        CoinsCart.OnCoinsCartSpawned -= Add;
        CoinsCart.OnCoinsCartStopped -= Remove;
    }

    private void Add(CoinsCart cart)
    {
        if (activeColliders.Contains(cart.Collider))
            return;
        activeColliders.Add(cart.Collider);
        RefreshColliders();
    }

    private void Remove(CoinsCart cart)
    {
        activeColliders.Remove(cart.Collider);
        RefreshColliders();
    }

    private void RefreshColliders()
    {
        while (activeColliders.Count > ParticleEffect.MostTriggers)
            activeColliders.RemoveAt(0);
        for (int i = 0; i < ParticleEffect.MostTriggers; i++)
            system?.SetTrigger(i, i < activeColliders.Count ? activeColliders[i] : null);
    }
}
