using Quellan.Game;
using Quellan.Pipes;

namespace Quellan.Level;

/// <summary>A coin: liquid takes it along, and so does a hose on its way.</summary>
public sealed class LevelCoin : LevelCollectible, ICollisionListener
{
    /// <summary>Before the pipes.</summary>
    [Authored]
    private float zOffset = -3;

    public override CollectibleType ItemType => CollectibleType.Coin;

    protected override IFlyCounter? Counter => GameManager.InstanceIfExist?.InGameScreen?.CoinsCounter;

    protected override void Created()
    {
        Transform.Position = Transform.Position with { Z = zOffset };
        base.Created();
    }

    public void CollisionBegan(in Collision collision)
    {
        // A hose that only rests against a coin leaves it alone.
        if (collision.Other.GetBelow<HoseMovementHandler>() is not { } hose || hose.IsDragging || hose.CanCollectCoin)
            Collect();
    }
}
