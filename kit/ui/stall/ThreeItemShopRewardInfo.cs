namespace Modules.UiKit;

/// <summary>One offer of the stall: for coins, or for a film.</summary>
public sealed record ThreeItemShopRewardInfo(int Price)
{
    public Reward Reward { get; init; } = null!;

    public bool IsAds { get; init; }
}

public static class ThreeItemShopOffers
{
    private const string RewardsPoolMetaPrefix = "three_item_shop_";

    /// <summary>Ask once for each visit: the next answer is another one. The last card always costs a film, and has a thing as long as there is one.</summary>
    public static ThreeItemShopRewardInfo[] DrawOffers(this IThreeItemShopScreenSettings settings)
    {
        var (third, second, first) = (Draw(2), Draw(1), Draw(0));
        var coins = settings.GetRewardForSlot;
        Reward[] rewards = (first, second, third) switch
        {
            ({ } a, { } b, { } c) => [a, b, c],
            (null, { } b, { } c) => [b, coins(0), c],
            (_, null, { } c) => [first ?? coins(0), coins(1), c],
            (_, { } b, null) => [first ?? coins(0), coins(2), b],
            ({ } a, null, null) => [coins(2), coins(1), a],
            _ => [coins(0), coins(1), coins(2)],
        };
        return [.. settings.RewardInfos.Take(rewards.Length).Select((info, i) => info with { Reward = rewards[i], IsAds = i == 2 || rewards[i].Type == RewardType.Currency })];

        Reward? Draw(int slot) =>
            Reward.CreateFromPool($"{RewardsPoolMetaPrefix}{slot + 1}", settings.GetRewardsPoolListsSlot(slot), settings.ShouldSkipReservedReward, settings.ShouldReserveReward);
    }
}
