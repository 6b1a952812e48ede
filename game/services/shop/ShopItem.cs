namespace Kvor.Services;

/// <summary>A skin of the shop's catalogue, and what it is to this player.</summary>
public sealed class ShopItem(InventoryItem inventoryItem)
{
    public InventoryItem InventoryItem { get; } = inventoryItem;

    public bool IsUnlocked { get; set; }

    /// <summary>To be highlighted: the player has not looked at it yet.</summary>
    public bool IsNew { get; set; }

    public bool IsPremium { get; init; }

    /// <summary>Game time in seconds; 0 for what was unlocked before this start.</summary>
    public float UnlockedAt { get; set; }

    public bool IsUnknown => !IsUnlocked && !IsPremium;

    public override string ToString() => $"{InventoryItem} Unlocked: {IsUnlocked} New: {IsNew}";
}
