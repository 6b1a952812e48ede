using Modules.General;

namespace Modules.UiKit;

/// <summary>What the example flow gives away between its levels: coins, until a game has lists of things.</summary>
internal sealed class QuellanPrizes(IRouletteAbTestData values, Sprite? coin)
{
    private const int WheelSlots = 8;
    private const int CoinChests = 8;
    private const int StallPrice = 300;

    public SingleChestSettings SingleChest() => new() { ShouldUseUnlockPopup = true, GetCurrencyForReward = () => Coins(0), OnClaimedCallback = Pay };

    public ChestRoomSettings ChestRoom() =>
        new()
        {
            CurrencyRewards = [.. Enumerable.Range(0, CoinChests).Select(Coins)],
            GetCurrencyForBestReward = () => Coins(values.RouletteCurrencyRewards.Count - 1),
            GetMoney = GetMoney,
            GetKeys = static () => Services.StatisticsManager?.CurrentKeysCount ?? 0,
            AddKeys = static keys => Services.StatisticsManager?.CurrentKeysCount += keys,
            OnClaimedCallback = Pay,
        };

    public RouletteSettings Wheel() =>
        new()
        {
            RouletteRewardContainers = [.. Enumerable.Range(0, WheelSlots).Select(static _ => new RouletteRewardContainer(weight: 1))],
            RouletteUpdateInterval = TimeSpan.FromSeconds(values.RouletteRefreshInterval),
            GetRewardForSlot = Coins,
            GetCurrency = GetMoney,
            OnRewardClaimed = Pay,
        };

    public PowerMeterSettings Strength() => new() { CurrencyReward = Coins(0), GetRewardForSlot = Coins, GetMoney = GetMoney, OnRewardGet = Pay };

    public ThreeItemShopScreenSettings Stall() =>
        new()
        {
            RewardInfos = [new(StallPrice), new(StallPrice), new(StallPrice)],
            GetRewardForSlot = Coins,
            GetMoney = GetMoney,
            SpendMoney = static price => Services.StatisticsManager?.SoftCurrency -= price,
            OnOpen = Pay,
        };

    private static int GetMoney() => Services.StatisticsManager?.SoftCurrency ?? 0;

    private static void Pay(Reward reward) => Services.StatisticsManager?.SoftCurrency += reward.Amount;

    private Reward Coins(int slot) => Reward.CreateCurrencyReward(values.RouletteCurrencyRewards[slot % values.RouletteCurrencyRewards.Count], coin);
}
