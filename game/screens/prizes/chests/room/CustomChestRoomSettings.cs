using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>Nine chests: coins in eight of them, and somewhere the next skin; more coins when the player has them all.</summary>
public sealed class CustomChestRoomSettings(NineChests chests, IShopService shop, ICurrencyService currency, IPlayerDataService player) : IChestRoomSettings
{
    private const int CoinPrizes = 8;

    public bool ShouldSkipReservedReward => true;

    public bool ShouldReserveReward => false;

    public List<Reward> CurrencyRewards
    {
        get
        {
            var items = chests.GetCommonItems(CoinPrizes);
            // Settings with fewer different prizes give some of them twice.
            return [.. Enumerable.Range(0, CoinPrizes).Select(i => items[i % items.Length].ToReward())];
        }
    }

    public string[] RewardsPoolLists => ChestLists.Next(player);

    public int BestPrizeOpenIndex { get; set; } = chests.BestPrizeOpenIndex();

    public Func<Reward> GetCurrencyForBestReward { get; } =
        static () => Reward.CreateCurrencyReward(DataHub.Instance.Shop.ShopPremiumReward, DataHub.Instance.Shop.CoinsIcon);

    public Func<int> GetMoney { get; } = currency.GetMoney;

    public Func<int> GetKeys { get; } = currency.GetKeys;

    public Action<int> AddKeys { get; } = currency.EarnKeys;

    public Action<Reward> OnClaimedCallback => OnClaimed;

    public Action OnScreenHide { get; } = CustomRewardsPool.ForgetDrawn;

    /// <inheritdoc cref="CustomSingleChestSettings.OnClaimed"/>
    public void OnClaimed(Reward reward) => shop.TryGive(reward, select: true);
}
