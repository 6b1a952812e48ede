using Modules.UiKit;

namespace Kvor.Services;

/// <summary>All skins that there are to get. Every way of getting one ends in <see cref="TryUnlockItem(InventoryItem, bool)"/>.</summary>
public interface IShopService
{
    IReadOnlyList<ShopItem> AllItems { get; }

    IReadOnlyList<ShopItem> GetItems(InventoryItemType itemType);

    bool IsItemSelectable(ShopItem shopItem);

    /// <summary>The player wears it.</summary>
    bool IsItemSelected(ShopItem shopItem);

    /// <summary>The player puts it on.</summary>
    bool TrySelectItem(ShopItem shopItem);

    /// <summary>Puts on the skin that a reward stands for.</summary>
    bool TrySelectItem(Reward reward);

    /// <summary>Coins are never owned: there are always more.</summary>
    bool IsOwned(Reward reward);

    /// <summary>Pays coins, or gives a skin, which the player wears at once with <paramref name="select"/>. False when it was owned already.</summary>
    bool TryGive(Reward reward, bool select);

    /// <summary>Nothing when the catalogue lacks the skin or the player owns it already.</summary>
    ShopItem? TryUnlockItem(InventoryItem inventoryItem, bool select);

    /// <summary>The player loses a skin, and wears the starting one instead, which nobody can lose.</summary>
    bool TryLockItem(InventoryItem inventoryItem);

    bool TryUnlockItem(InventoryItemType itemType, Enum itemEnum, bool select);

    bool TryUnlockItem(PlumberSkinType skin, bool select);

    /// <summary>The next of the rotation: which one comes is stored, not drawn.</summary>
    ShopItem? TryUnlockRandomItem(InventoryItemType itemType, bool select);

    bool HasNewItems();

    bool HasNewItems(InventoryItemType itemType);

    /// <summary>The last unlocked first.</summary>
    IReadOnlyList<ShopItem> GetItemsToHighlight();

    void ResetNewItems();

    void ResetNewItems(InventoryItemType itemType);

    /// <summary>Until the next start, and without giving them to the player.</summary>
    void OpenAllItems();

    bool CanUnlockWithMoney(InventoryItemType itemType);

    /// <summary>There is one left, and the coins suffice.</summary>
    bool IsUnlockWithMoneyAvailable(InventoryItemType itemType);

    IReadOnlyList<InventoryItemType> GetItemTypesUnlockWithMoneyAvailable();

    RewardItemsController RewardItemsController { get; }
}
