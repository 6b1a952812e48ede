using Modules.UiKit;

namespace Kvor.Services;

public static class RewardItemExtension
{
    /// <summary>What screens show and the shop gives: the same for a gift, a prize and a thing of the gallery.</summary>
    public static Reward ToReward(this IRewardItem item) =>
        item.CreateInventoryItem() is { } skin
            ? Reward.CreateFromContentItem(CustomContentDatabase.Service.Find(skin) ?? throw new KeyNotFoundException($"The content database does not know {skin.AsEnum()}."))
            : Reward.CreateCurrencyReward(item.RewardAmount, item.GetIcon());

    public static bool IsTicketsReward(this IRewardItem? reward) => reward is TicketsRewardItem;
}
