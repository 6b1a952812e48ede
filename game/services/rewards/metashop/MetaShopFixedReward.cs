namespace Kvor.Services;

/// <summary>Only for callers from outside: no slot of the game has one. A reward of the shop after a level that is always the same.</summary>
public sealed class MetaShopFixedReward
{
    [Authored] private InventoryItemType inventoryItemType;
    [Authored] private PipeSkinType cannonSkinType;
    [Authored] private MetaShopRewardUnlockType unlockType;
    [Authored] private int price;

    public MetaShopRewardUnlockType UnlockType => unlockType;

    public int GetUnlockPrice() =>
        unlockType == MetaShopRewardUnlockType.Tickets ? price : throw new InvalidOperationException($"A reward that is unlocked by {unlockType} has no price.");

    public InventoryItem CreateInventoryItem() =>
        inventoryItemType == InventoryItemType.Plumber
            ? new InventoryItem(InventoryItemType.Plumber, cannonSkinType, isTaken: false)
            : throw new InvalidOperationException($"There is no fixed reward of the kind {inventoryItemType}.");

    public IMetaShopReward GenerateReward(IShopService shopService) => new MetaShopInventoryItemReward(shopService, CreateInventoryItem());

    /// <summary>The player does not own it yet.</summary>
    /// <exception cref="InvalidOperationException">The shop does not know it.</exception>
    public bool CanBeGiven(IShopService shopService)
    {
        var reward = CreateInventoryItem();
        return !shopService.GetItems(inventoryItemType).Single(item => !item.IsPremium && item.InventoryItem.Equals(reward)).IsUnlocked;
    }
}
