using Modules.General;

namespace Modules.UiKit;

/// <summary>Makes the shelf's tabs out of the rewards pool.</summary>
public static class GalleryTabs
{
    /// <summary>Whether the player would find something on the shelf that he can pay.</summary>
    public static bool HaveAnythingFor(int money, IRewardsPool pool) =>
        Read(pool).Exists(tab => tab.isButtonsVisible && money >= tab.unlockPrice && tab.itemsData.Exists(static item => !item.isOpened));

    public static List<GalleryTabData> Read(IRewardsPool pool)
    {
        var content = Services.GetRequiredService<IContentDatabase>();
        var tabs = new List<GalleryTabData>();
        foreach (var (list, settings) in pool.PoolsList)
            if (settings.IsVisibleInGallery && pool.Rewards.TryGetValue(list, out var rewards))
                tabs.Add(Read(pool, content, list, settings, rewards));
        return tabs;
    }

    /// <summary>Opened before closed, then as listed.</summary>
    public static int Compare(GalleryItemData x, GalleryItemData y) => x.isOpened == y.isOpened ? x.order.CompareTo(y.order) : y.isOpened.CompareTo(x.isOpened);

    /// <summary>Adds the empty places.</summary>
    public static void Fill(GalleryTabData tab, int pageSize)
    {
        int count = tab.itemsData.Count;
        int more = tab.fillMode switch
        {
            GalleryFillMode.AddCount => tab.fillCount,
            GalleryFillMode.MatchCount => tab.fillCount - count,
            GalleryFillMode.Fit => (pageSize - count % pageSize) % pageSize,
            _ => 0,
        };
        for (int i = 0; i < more; i++)
            tab.itemsData.Add(new GalleryItemData { isTemporal = true });
    }

    private static GalleryTabData Read(IRewardsPool pool, IContentDatabase content, string list, PoolSettings settings, List<RewardInfo> rewards)
    {
        var tab = new GalleryTabData
        {
            id = list,
            order = settings.Order,
            icon = settings.Icon,
            unlockPrice = settings.UnlockPrice,
            isButtonsVisible = settings.IsPurchasableInGallery,
            isItemsSelectable = settings.IsItemsSelectable,
        };
        string? selected = pool.GetSelectedItem(list);
        foreach (var info in rewards)
        {
            if (!info.IsActive || content.Get(info.Id) is not { } item || item.IsPremium && !pool.IsReceived(info.Id))
                continue;
            tab.itemsData.Add(
                new GalleryItemData
                {
                    reward = Reward.CreateFromRewardInfo(info),
                    order = tab.itemsData.Count,
                    isPremium = item.IsPremium,
                    isOpened = pool.IsReceived(info.Id),
                    isSelected = selected == info.Id,
                }
            );
        }
        return tab;
    }
}
