using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Scenes;

/// <summary>
/// What a player goes through between levels, played on the game's own services: earning, buying, winning, gifts and chests.
/// It begins with what is stored, so that a second life goes on where the first one stopped.
/// </summary>
public sealed class PlayersLife
{
    private static readonly string[] chestLists = ["DefaultPlumbers", "DefaultConnectors", "DefaultPets"];

    /// <summary>A key lies in every second level, and a video for the chest is watched after every fourth.</summary>
    private const int LevelsPerKey = 2;
    private const int LevelsPerChest = 4;

    private const int Stars = 3;

    private readonly CustomRewardsPool pool = Assets.Load<CustomRewardsPool>("Data/Rewards/RewardsPool")!;
    private readonly CustomContentDatabase database = Assets.Load<CustomContentDatabase>("Data/Rewards/ContentDatabase")!;
    private Gains gains = new(0, 0, 0, 0);

    public PlayersLife()
    {
        if (RewardsPool.Service is null)
            InitializationQueue
                .Instance.AddService<CustomContentDatabase>(database)
                .AddService<CustomRewardsPool>(pool.JoinTo(Hub.ShopService, Hub.GameEventService.ShopEvents))
                .Apply();
    }

    public static int Coins => Hub.CurrencyService.GetMoney();

    public static int Level => Hub.PlayerDataService.CurrentLevel;

    public IEnumerable<IContentItem> Owned => pool.GetReceivedRewards(["AllPlumbers", "AllConnectors", "AllPets"]).Select(reward => database.Get(reward.Id)!);

    private static ServicesHub Hub => ServicesHub.Instance;

    private static ICurrencyService Purse => Hub.CurrencyService;

    private static RewardItemsController Gifts => Hub.ShopService.RewardItemsController;

    public void Earn(int coins)
    {
        Purse.EarnMoney(coins);
        gains = gains with { Earned = gains.Earned + coins };
    }

    /// <summary>The first skin of a list that the player lacks, at the gallery's price, if he can pay it.</summary>
    public void Buy(string list)
    {
        int price = pool.PoolsList[list].UnlockPrice;
        if (Coins < price || pool.Rewards[list].Find(one => !pool.IsReceived(one.Id)) is not { } wanted)
            return;
        Purse.SpendMoney(price);
        Hub.ShopService.TryGive(Reward.CreateFromRewardInfo(wanted), select: true);
        gains = gains with { Bought = gains.Bought + 1 };
    }

    /// <summary>A level with three stars, its pay, the gift's progress, and the chests that follow it.</summary>
    public void WinLevel()
    {
        int level = Level;
        Hub.LevelService.Initialize();
        var money = DataHub.Instance.Levels.SettingsMoney;
        Hub.GameEventService.ResultEvents.PrepareResultEnter();
        Earn(Stars * (Hub.LevelService.IsCurrentLevelBonus ? money.bonusMoneyReward : money.maxMoneyReward));
        if (level % LevelsPerKey == 0)
            Purse.EarnKeys(1);
        if (!Gifts.IsAllGiftProgressReceived)
            Gifts.ClaimProgress();
        else if (Gifts.GetSpecialRewardItem(InventoryItemType.Plumber) is { } gift)
        {
            CountWon(gift.ToReward());
            Gifts.ClaimGiftProgress(gift, RewardedVideoShowingAdsState.FreeReward, isAutoSelect: true);
        }
        else
            Gifts.SkipGiftProgress();
        Hub.GameEventService.ResultEvents.PrepareLevelExit();
        if (Purse.GetKeys() >= NineChests.KeysRequiredToShowScreen)
            OpenNineChests();
        else if (level % LevelsPerChest == 0)
            OpenSingleChest();
    }

    public void OpenSingleChest()
    {
        if (Reward.CreateFromPool("single_chest", chestLists, skipReserved: false, shouldReserve: true) is { } prize)
            Win(prize);
        else
            Earn(DataHub.Instance.Shop.AdReward);
    }

    public Gains TakeGains()
    {
        var taken = gains;
        gains = new Gains(0, 0, 0, 0);
        return taken;
    }

    private void OpenNineChests()
    {
        Purse.SpendKeys(NineChests.KeysRequiredToShowScreen);
        // The best prize hides in one of nine: three keys find it every third time.
        bool findsBest = Hub.Chests.NineChests.BestPrizeOpenIndex() % 3 == 0;
        if (findsBest && Reward.CreateFromPool("chest_room", chestLists, skipReserved: false, shouldReserve: true) is { } best)
            Win(best);
        int others = NineChests.KeysRequiredToShowScreen - (findsBest ? 1 : 0);
        Earn(Hub.Chests.NineChests.GetCommonItems(others).OfType<CoinsRewardItem>().Sum(static prize => prize.RewardAmount));
    }

    private void Win(Reward reward)
    {
        CountWon(reward);
        Hub.ShopService.TryGive(reward, select: true);
    }

    private void CountWon(Reward reward) =>
        gains = gains with { Won = gains.Won + 1, WonTwice = gains.WonTwice + (Hub.ShopService.IsOwned(reward) ? 1 : 0) };

    /// <summary>What has come since somebody last asked.</summary>
    public sealed record Gains(int Earned, int Bought, int Won, int WonTwice);
}
