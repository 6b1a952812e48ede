using Modules.UiKit;

namespace Kvor.Services;

/// <summary>All skins that the player can collect.</summary>
public sealed class CustomContentDatabase : ContentDatabase<CustomContentItem>
{
    private static readonly string[] allRewardLists = [.. PrizeLists.Default, .. PrizeLists.Premium];

    /// <summary>There from the start-up queue on.</summary>
    public static CustomContentDatabase Service => (CustomContentDatabase)KitServices.GetRequiredService<IContentDatabase>();

    /// <summary>A skin by what the shop calls it.</summary>
    public CustomContentItem? Find(InventoryItem skin)
    {
        string name = skin.AsEnum().ToString();
        foreach (var item in Items)
            if (item.ItemType == skin.ItemType && item.SkinName == name)
                return item;
        return null;
    }

    /// <summary>A skin by what the rewards pool calls it.</summary>
    public InventoryItem? FindSkin(string id) => (Get(id) as CustomContentItem)?.CreateInventoryItem();

    /// <summary>Nothing is left to hand out but coins.</summary>
    public bool IsAllItemsReceived() => Array.TrueForAll(allRewardLists, IsComplete);

    /// <summary>The player has all of a list of the rewards pool.</summary>
    public static bool IsComplete(string list)
    {
        var pool = KitServices.GetRequiredService<IRewardsPool>();
        return pool.Rewards[list].TrueForAll(reward => pool.IsReceived(reward.Id));
    }
}
