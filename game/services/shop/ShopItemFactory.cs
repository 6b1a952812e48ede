/*
 * Pairs a catalogue skin with the player's own copy of it; without such a copy the item stays
 * locked.
 */
namespace Kvor.Services;

/// <summary>Makes the shop's items out of what the player owns.</summary>
internal static class ShopItemFactory
{
    public static ShopItem Create(InventoryItem skin, IReadOnlyList<InventoryItem> unlockedItems, IReadOnlyList<InventoryItem> premiumItems)
    {
        var item = new ShopItem(skin) { IsPremium = premiumItems.Contains(skin) };
        if (unlockedItems.FirstOrDefault(skin.Equals) is not { } held)
            return item;
        // ShopService.HasNewItems reads this flag from the skin itself, not from IsNew.
        skin.IsTaken = held.IsTaken;
        (item.IsUnlocked, item.IsNew) = (true, !held.IsTaken);
        return item;
    }
}
