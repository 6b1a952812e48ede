using Modules.General;

namespace Modules.UiKit;

/// <summary>Fills chests. Ask once for each visit: the next answer is another one.</summary>
public static class ChestPrizes
{
    /// <summary>Who draws, for the rewards pool.</summary>
    public const string SingleChest = "single_chest";

    /// <inheritdoc cref="SingleChest"/>
    public const string ChestRoom = "chest_room";

    private const int CurrencyPrizes = 8;

    public static Reward DrawPrize(this ISingleChestSettings settings) =>
        Draw(SingleChest, settings.RewardPoolLists, settings) ?? settings.GetCurrencyForReward();

    /// <summary>In the order in which they come out.</summary>
    public static List<Reward> DrawPrizes(this IChestRoomSettings settings)
    {
        List<Reward> prizes = [.. settings.CurrencyRewards];
        if (prizes.Count != CurrencyPrizes || prizes.Exists(static prize => prize.Icon is null))
            CustomDebug.LogError("Settings are empty or have incorrect setup! Check UiScreenChestRoom chestPrizes list!");
        prizes.Shuffle();
        prizes.Insert(Math.Min(settings.BestPrizeOpenIndex, prizes.Count), Draw(ChestRoom, settings.RewardsPoolLists, settings) ?? settings.GetCurrencyForBestReward());
        return prizes;
    }

    private static Reward? Draw(string meta, string[] lists, IRewardedScreenSettings settings) =>
        Reward.CreateFromPool(meta, lists, settings.ShouldSkipReservedReward, settings.ShouldReserveReward);
}
