using Quellan.Game;
using Quellan.Pipes;

namespace Quellan.Level;

/// <summary>A coin: liquid takes it along, and so does a hose on its way.</summary>
public sealed class LevelCoin : LevelCollectible, IFlatTriggerListener, IParticleListener
{
    /// <summary>Before the pipes.</summary>
    [Authored] private float zOffset = -3;

    public override CollectibleType ItemType => CollectibleType.Coin;

    protected override IFlyCounter? Counter => GameScreen?.CoinsCounter;

    protected override void Created()
    {
        Transform.Position = Transform.Position with { Z = zOffset };
        base.Created();
    }

    public void TriggerEntered(FlatCollider other)
    {
        // A pet reveals coins close beside others.
        if (other.GetAbove<LevelCollectible>() is not null)
            return;
        // A hose that rests here or swings home by itself leaves it alone, its body as its end.
        if (other.GetAbove<CorrugatedHose>()?.GetBelow<HoseMovementHandler>() is not { } head || head.IsDragging || head.CanCollectCoin)
            Collect();
    }

    public void ParticlesHit(ParticleEffect effect, FlatCollider target, List<ParticleHit> hits) => Collect();
}
