using Kvor.Gui;
using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Plans;

namespace Scenes;

/// <summary>
/// What a player goes through between levels, played on the game's own services: what a level pays, and then whatever comes after it.
/// It begins with what is stored, so that a second life goes on where the first one stopped.
/// </summary>
/// <param name="seesFilms">One on every screen that offers any.</param>
/// <param name="buys">Spends coins as soon as they suffice.</param>
public sealed class PlayersLife(bool seesFilms = true, bool buys = true)
{
    /// <summary>A dozen levels a day in two sittings, each with a free spin.</summary>
    private const int LevelsPerSitting = 6;

    /// <summary>Of the coins and keys in a level, some stay hanging.</summary>
    private const float CoinsCollected = 0.8f;
    private const float KeysCollected = 0.85f;

    private static readonly string[] gallery = ["AllConnectors", "AllPets", "AllPlumbers"];
    private static readonly RewardedVideoAbTestData offers = new();

    private readonly BuilderUnlockService town = new();
    private Gains gains = new();
    private int lastNews = Level - 1;

    public static int Coins => Hub.CurrencyService.GetMoney();

    public static int Level => Hub.PlayerDataService.CurrentLevel;

    public static int Built => BuilderData.Instance.ItemsUnlockOrder.Count(static item => new ItemsUnlockStorage().GetUnlockedVariantIds(item.Id).Any());

    public static IEnumerable<IContentItem> Owned => Pool.GetReceivedRewards(gallery).Select(static reward => CustomContentDatabase.Service.Get(reward.Id)!);

    private static ServicesHub Hub => ServicesHub.Instance;

    private static ICurrencyService Purse => Hub.CurrencyService;

    private static float Luck => Chance.Between(0f, 1f);

    private static CustomRewardsPool Pool => (CustomRewardsPool)RewardsPool.Service!;

    /// <summary>Before anything else, once.</summary>
    public static void Begin()
    {
        if (RewardsPool.Service is not null)
            return;
        InitializationQueue
            .Instance.AddService<CustomContentDatabase>(Assets.Load<CustomContentDatabase>("Data/Rewards/ContentDatabase")!)
            .AddService<CustomRewardsPool>(Assets.Load<CustomRewardsPool>("Data/Rewards/RewardsPool")!.JoinTo(Hub.ShopService, Hub.GameEventService.ShopEvents))
            .Apply();
    }

    /// <summary>A level, what follows it on the player's way, and the gallery on his way to the next.</summary>
    public void WinLevel()
    {
        int level = Level;
        Hub.LevelService.Initialize();
        TakePay();
        Hub.LevelService.StopAndFinishLevel(isWin: true, 0);
        if (offers.builderUnlockSettings.CalculateRewardedState(level) != RewardedVideoShowingAdsState.None)
            Build();
        if (Purse.GetKeys() >= NineChests.KeysRequiredToShowScreen)
            OpenNineChests();
        else if (offers.singleChestSettings.CalculateRewardedState(level) is not RewardedVideoShowingAdsState.None and var offer)
            OpenSingleChest(offer == RewardedVideoShowingAdsState.FreeReward);
        if (offers.metaShopSettings.CalculateRewardedState(level) != RewardedVideoShowingAdsState.None && !CustomContentDatabase.Service.IsAllItemsReceived())
            VisitStall();
        if (level % LevelsPerSitting == 1 && offers.rouletteSettings.CalculateRewardedState(level) != RewardedVideoShowingAdsState.None)
            SpinWheel();
        while (buys && BuyCheapest()) { }
    }

    public void Earn(int coins)
    {
        Purse.EarnMoney(coins);
        gains.Earned += coins;
    }

    /// <summary>The next skin of the gallery's cheapest shelf.</summary>
    /// <returns>False where the player lacks the coins, or nothing.</returns>
    public bool BuyCheapest()
    {
        foreach (string shelf in gallery.OrderBy(static shelf => Pool.PoolsList[shelf].UnlockPrice))
        {
            if (Pool.Rewards[shelf].Find(static skin => !Pool.IsReceived(skin.Id) && !CustomContentDatabase.Service.Get(skin.Id)!.IsPremium) is not { } wanted)
                continue;
            return Pay(Pool.PoolsList[shelf].UnlockPrice, Reward.CreateFromRewardInfo(wanted));
        }
        return false;
    }

    public void OpenSingleChest(bool isFree)
    {
        if (Hub.Chests.SingleChest.GetRewardItem() is not { } gift)
            return;
        var prize = new CustomSingleChestSettings(gift, Hub.ShopService, Hub.PlayerDataService, Hub.GameEventService.ChestEvents).DrawPrize();
        if (isFree || seesFilms)
            Win(prize);
        Pool.ClearCachedRewards();
    }

    public Gains TakeGains()
    {
        var taken = gains;
        gains = new Gains();
        return taken;
    }

    private void TakePay()
    {
        var levels = DataHub.Instance.Levels;
        var level = Assets.Load<LevelData>(levels.GetLevelDataPath(Hub.LevelService.CurrentLevelType))!;
        var segments = level.LevelSegments.Select(static one => Assets.Load<SegmentPlan>(DataHub.Instance.Segments.TemplatePaths[one.segmentType].path)!).ToList();
        int carts = segments.Sum(static segment => segment.Carts.Count) * DataHub.Instance.DungeonData.PerCartReward;
        int coins = (int)(segments.Sum(static segment => segment.Coins.Count) * CoinsCollected) * levels.SettingsMoney.coinMoneyReward;
        int keys = segments.Sum(static segment => segment.Pipes.Values.SelectMany(static pipe => pipe.Corners).Count(static corner => corner.Kind == CornerKind.Key));
        if (keys > 0 && Purse.GetKeys() < NineChests.MaxKeysCount && Luck < KeysCollected)
            Purse.EarnKeys(1);

        var money = levels.SettingsMoney;
        bool isBonus = Hub.LevelService.IsCurrentLevelBonus;
        int stars = Luck switch { < 0.7f => 3, < 0.9f => 2, _ => 1 };
        int pay = (carts > 0 ? carts : coins) + stars * (isBonus ? money.bonusMoneyReward : money.maxMoneyReward);
        // What hung in the pipes is paid as it is collected, and again with the result.
        Earn((carts > 0 ? 0 : coins) + pay * (seesFilms ? isBonus ? money.bonusMoneyMultiplier : money.moneyMultiplier : 1));
    }

    private void Build()
    {
        if (town.FindNextItemDataToUnlock() is not { } item)
            return;
        new ItemsUnlockStorage().UnlockVariantId(item.Id, item.Variants[0].VariantId);
        gains.Built++;
        HearNews();
    }

    private void OpenNineChests()
    {
        var settings = new CustomChestRoomSettings(Hub.Chests.NineChests, Hub.ShopService, Hub.CurrencyService, Hub.PlayerDataService);
        if (!Hub.PlayerDataService.WasChestRoomShowed)
            settings.BestPrizeOpenIndex = Chance.Between(0, NineChests.KeysRequiredToShowScreen);
        Hub.PlayerDataService.WasChestRoomShowed = true;
        Purse.SpendKeys(NineChests.KeysRequiredToShowScreen);
        settings.DrawPrizes().Take(NineChests.KeysRequiredToShowScreen * (seesFilms ? 2 : 1)).ToList().ForEach(Win);
        Pool.ClearCachedRewards();
    }

    private void VisitStall()
    {
        var cards = new MyThreeItemsShopScreenSettings(Hub.ShopService, Hub.CurrencyService, Hub.PlayerDataService).DrawOffers();
        if (seesFilms)
            Win(cards[^1].Reward);
        foreach (var card in cards.Where(static card => !card.IsAds))
            if (buys)
                Pay(card.Price, card.Reward);
        Pool.ClearCachedRewards();
    }

    private void SpinWheel()
    {
        var settings = new CustomRouletteSettings(Hub.ShopService, Purse, Hub.PlayerDataService);
        var slots = RouletteScreen.DrawPrizes(settings, kept: null);
        for (int spin = 0; spin < (seesFilms ? 2 : 1); spin++)
        {
            var slot = slots[Chance.Between(0, slots.Count)];
            Win(slot.reward);
            if (slot.reward.Type == RewardType.Content)
                slots.Remove(slot);
        }
        settings.OnScreenHide();
    }

    private bool Pay(int price, Reward skin)
    {
        if (Coins < price)
            return false;
        Purse.SpendMoney(price);
        Hub.ShopService.TryGive(skin, select: true);
        gains.Bought++;
        HearNews();
        return true;
    }

    private void Win(Reward reward)
    {
        if (reward.Type == RewardType.Currency)
        {
            Earn(reward.Amount);
            return;
        }
        gains.Won++;
        if (!Hub.ShopService.TryGive(reward, select: true))
            gains.WonTwice++;
        HearNews();
    }

    private void HearNews()
    {
        gains.LongestWait = Math.Max(gains.LongestWait, Level - lastNews);
        lastNews = Level;
    }

    /// <summary>What has come since somebody last asked.</summary>
    public sealed class Gains
    {
        public int Earned { get; set; }
        public int Bought { get; set; }
        public int Won { get; set; }
        public int WonTwice { get; set; }
        public int Built { get; set; }

        /// <summary>Levels from one new thing to the next.</summary>
        public int LongestWait { get; set; }
    }
}
