/*
 * Filters a shop's items of one type by IsUnlocked, which OpenAllItems also sets for skins nobody
 * owns.
 */
namespace Kvor.Services;

public static class ShopServiceExtension
{
    public static int GetUnlockedCount(this IShopService shop, InventoryItemType itemType) => shop.GetItems(itemType).Count(static item => item.IsUnlocked);

    public static List<ShopItem> GetUnlockedItems(this IShopService shop, InventoryItemType itemType) => [.. shop.GetItems(itemType).Where(static item => item.IsUnlocked)];
}
