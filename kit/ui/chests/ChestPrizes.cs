namespace Modules.UiKit;

/// <summary>Fills chests. Ask once for each visit: the next answer is another one.</summary>
public static class ChestPrizes
{
    /// <summary>Who draws, for the rewards pool.</summary>
    public const string SingleChest = "single_chest";

    /// <inheritdoc cref="SingleChest"/>
    public const string ChestRoom = "chest_room";

    public static Reward DrawPrize(this ISingleChestSettings settings) =>
        Draw(SingleChest, settings.RewardPoolLists, settings) ?? settings.GetCurrencyForReward();

    /// <summary>In the order in which they come out.</summary>
    public static List<Reward> DrawPrizes(this IChestRoomSettings settings)
    {
        List<Reward> prizes = [.. settings.CurrencyRewards];
        prizes.Insert(settings.BestPrizeOpenIndex, Draw(ChestRoom, settings.RewardsPoolLists, settings) ?? settings.GetCurrencyForBestReward());
        return prizes;
    }

    private static Reward? Draw(string meta, string[] lists, IRewardedScreenSettings settings) =>
        Reward.CreateFromPool(meta, lists, settings.ShouldSkipReservedReward, settings.ShouldReserveReward);
}
