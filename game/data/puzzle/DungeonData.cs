namespace Quellan.Data;

/// <summary>The carts that roll through a dungeon.</summary>
public sealed class DungeonData : Asset
{
    [Authored] private SceneObject? cartTemplate;

    public SceneObject? CoinsCartTemplate => cartTemplate;

    /// <summary>Coins that fill one.</summary>
    [field: Authored] public int CartCapacity { get; } = 100;

    /// <summary>What a full one is worth.</summary>
    [field: Authored] public int PerCartReward { get; } = 50;

    /// <summary>Where a segment does not say its own.</summary>
    [field: Authored] public float DefaultMovementSpeed { get; }

    [field: Authored] public Curve MovementCurve { get; }

    /// <summary>How full a cart is when its heap no longer rises.</summary>
    [field: Authored] public float CartCoinsHillFillPercent { get; } = 0.65f;

    /// <summary>How full it is when something special comes up.</summary>
    [field: Authored] public float MinFillPercentForSpecialObjectsShow { get; } = 0.3f;

    /// <summary>The label that counts above it.</summary>
    [field: Authored] public SceneObject? Announcer { get; }
}
