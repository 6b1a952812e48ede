using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>Four slots with coins, and four with skins. When a list of skins has nothing left, its slot holds coins, too.</summary>
public sealed class CustomRouletteSettings(IShopService shop, ICurrencyService currency, IPlayerDataService player) : IRouletteSettings
{
    public static readonly TimeSpan UpdateInterval = TimeSpan.FromHours(12);

    private const int SlotsCount = 8;

    public string Placement => "RouletteReward";

    public List<RouletteRewardContainer> RouletteRewardContainers { get; } = [.. Enumerable.Range(0, SlotsCount).Select(static _ => new RouletteRewardContainer(weight: 1))];

    public TimeSpan RouletteUpdateInterval => UpdateInterval;

    public Func<int, string[]> GetRewardPoolListsSlot { get; } = static slot => [.. DataHub.Instance.Roulette.GetRewardsType(slot)];

    public Func<int, Reward> GetRewardForSlot { get; } = GetCoins;

    public Func<int> GetCurrency { get; } = currency.GetMoney;

    public Action<Reward> OnRewardClaimed =>
        reward =>
        {
            shop.TryGive(reward, select: true);
            player.IsFirstRouletteSpin = false;
        };

    public Action OnScreenHide { get; } = CustomRewardsPool.ForgetDrawn;

    public bool IsRewardOrderReserved => false;

    public Func<List<Reward>, List<int>>? GetRewardOrder => null;

    private static Reward GetCoins(int slot)
    {
        var amounts = DataHub.Instance.Roulette.CoinRewards;
        return Reward.CreateCurrencyReward(amounts[slot % amounts.Count], DataHub.Instance.Shop.CoinsIcon);
    }
}
