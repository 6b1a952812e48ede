/// <summary>Each coin of its effect that falls into a cart counts there, and is gone. Where no carts roll it does nothing.</summary>
public sealed class CoinTriggerController : Component, IParticleListener
{
    private static readonly List<Collider> under = [];

    private readonly List<Particle> entered = [];
    private ParticleEffect? system;
    private CartsController? carts;
    private int knownVersion = -1;

    public void ParticlesEntered(ParticleEffect effect)
    {
        effect.ReadEntered(entered);
        for (int i = 0; i < entered.Count; i++)
        {
            var coin = entered[i];
            entered[i] = coin with { Remaining = 0 };
            SpacePhysics.Overlap(coin.Position, coin.StartSize / 2, under);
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
        carts = GetAbove<LevelSegmentDungeon>()?.Carts;
        if (carts is null)
            IsEnabled = false;
    }

    protected override void Update()
    {
        if (carts is null || carts.Version == knownVersion)
            return;
        knownVersion = carts.Version;
        for (int i = 0; i < ParticleEffect.MostTriggers; i++)
            system?.SetTrigger(i, i < carts.Carts.Count ? carts.Carts[i].Collider : null);
    }
}
