using Modules.UiKit;

namespace Kvor.Services;

public static class RewardItemExtension
{
    /// <summary>What screens show and the shop gives: the same for a gift, a prize and a thing of the gallery.</summary>
    public static Reward ToReward(this IRewardItem item) =>
        item.CreateInventoryItem() is { } skin
            ? Reward.CreateFromContentItem(CustomContentDatabase.Service.Find(skin) ?? throw new KeyNotFoundException($"The content database does not know {skin.AsEnum()}."))
            : Reward.CreateCurrencyReward(item.RewardAmount, item.GetIcon());

    /// <summary>The player gets it, and wears it where it is a skin. False when he did not get it.</summary>
    public static bool TryGive(this IRewardItem item, IShopService shop) =>
        item.CreateInventoryItem() is { } skin ? shop.TryUnlockItem(skin, select: true) is not null : shop.TryGive(item.ToReward(), select: true);

    public static bool IsTicketsReward(this IRewardItem? reward) => reward is TicketsRewardItem;
}
