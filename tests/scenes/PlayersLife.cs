using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Newtonsoft.Json.Linq;
using Quellan.Data;

namespace Scenes;

/// <summary>
/// What a player goes through between levels, played on the game's own services: earning, buying, winning, gifts and chests.
/// It begins with what is stored, so that a second life goes on where the first one stopped.
/// </summary>
public sealed class PlayersLife
{
    private static readonly string[] chestLists = ["DefaultPlumbers", "DefaultConnectors", "DefaultPets"];

    private readonly List<string> news = [];
    private readonly CustomRewardsPool pool = Assets.Load<CustomRewardsPool>("Data/Rewards/RewardsPool")!;
    private readonly CustomContentDatabase database = Assets.Load<CustomContentDatabase>("Data/Rewards/ContentDatabase")!;
    private JObject stored = [];

    public PlayersLife()
    {
        if (RewardsPool.Service is null)
            InitializationQueue
                .Instance.AddService<CustomContentDatabase>(database)
                .AddService<CustomRewardsPool>(pool)
                .Apply();
    }

    public static int Coins => Hub.CurrencyService.GetMoney();

    public static int Level => Hub.PlayerDataService.CurrentLevel;

    public IEnumerable<IContentItem> Owned => pool.GetReceivedRewards(["AllPlumbers", "AllConnectors", "AllPets"]).Select(reward => database.Get(reward.Id)!);

    public IEnumerable<string> Worn => [NameOf(Skins.PlumberSkin), NameOf(Skins.Connector), NameOf(Skins.Pet)];

    private static ServicesHub Hub => ServicesHub.Instance;

    private static Skins Skins => Hub.PlayerDataService.Skins;

    private static ICurrencyService Purse => Hub.CurrencyService;

    private static RewardItemsController Gifts => Hub.ShopService.RewardItemsController;

    public void Earn(int coins)
    {
        Purse.EarnMoney(coins);
        news.Add($"{coins} coins earned");
    }

    /// <summary>The first skin of a list that the player lacks, at the gallery's price.</summary>
    public void Buy(string list)
    {
        int price = pool.PoolsList[list].UnlockPrice;
        if (pool.Rewards[list].Find(one => !pool.IsReceived(one.Id)) is not { } wanted)
            news.Add($"{list} has nothing left to buy");
        else if (Coins < price)
            news.Add($"{NameOf(wanted.Id)} costs {price} coins, too much");
        else
        {
            Purse.SpendMoney(price);
            Receive(Reward.CreateFromRewardInfo(wanted), $"bought for {price} coins");
        }
    }

    /// <summary>A level with three stars, and a key in every second one.</summary>
    public void WinLevel()
    {
        bool hasKey = Level % 2 == 0;
        Hub.GameEventService.ResultEvents.PrepareResultEnter();
        Purse.EarnMoney(150);
        if (hasKey)
            Purse.EarnKeys(1);
        if (!Gifts.IsAllGiftProgressReceived)
            Gifts.ClaimProgress();
        else if (Gifts.GetSpecialRewardItem(InventoryItemType.Plumber) is { } gift)
        {
            Gifts.ClaimGiftProgress(gift, RewardedVideoShowingAdsState.FreeReward, isAutoSelect: true);
            news.Add($"level {Level}: the gift is {NameOf(gift.CreateInventoryItem()!.AsPlumberSkin())}");
        }
        else
            Gifts.SkipGiftProgress();
        Hub.GameEventService.ResultEvents.PrepareLevelExit();
        if (Purse.GetKeys() >= NineChests.KeysRequiredToShowScreen)
            OpenNineChests();
    }

    /// <param name="takesIt">Otherwise the player looks at the prize and declines.</param>
    public void OpenSingleChest(bool takesIt)
    {
        if (Reward.CreateFromPool("single_chest", chestLists, skipReserved: false, shouldReserve: true) is not { } prize)
            Earn(DataHub.Instance.Shop.AdReward);
        else if (takesIt)
            Receive(prize, "out of a chest");
        else
            news.Add($"{prize.DisplayName} stays in the chest");
    }

    /// <summary>What happened, and what is owned, worn, reserved and stored after it.</summary>
    public string Tell()
    {
        Preferences.Save();
        var now = JObject.Parse(File.ReadAllText(Path.Combine(Folders.PersistentData, "preferences.json")));
        var changes = now.Properties().Where(one => !JToken.DeepEquals(one.Value, stored[one.Name])).Select(static one => $"{one.Name} = {one.Value}");
        var reserved = JObject.Parse(CustomPrefs.GetString("prize_pool.saved_data") ?? "{}")["reserved"] as JObject ?? [];
        string story = $"""
            {string.Join('\n', news.Select(static line => "  " + line))}
              owned     {string.Join(", ", Owned.Select(static item => item.DisplayName))}
              shop      {string.Join(", ", Hub.InventoryService.GetAllItems().Select(item => NameOf(item.AsEnum())))}
              worn      {string.Join(", ", Worn)}
              reserved  {string.Join(", ", reserved.Properties().Select(one => $"{NameOf((string)one.Value!)} for {one.Name}"))}
              stored    {string.Join("\n            ", changes)}

            """;
        stored = now;
        news.Clear();
        return story.TrimStart('\n');
    }

    private string NameOf(string id) => database.Get(id) is { } item ? item.DisplayName : id;

    private string NameOf(Enum skin) =>
        database.Items.FirstOrDefault(item => InventoryItem.ItemTypeToEnum[item.ItemType] == skin.GetType() && item.SkinName == skin.ToString())?.DisplayName
        ?? "nothing";

    private void OpenNineChests()
    {
        Purse.SpendKeys(NineChests.KeysRequiredToShowScreen);
        int coins = Hub.Chests.NineChests.GetCommonItems(2).OfType<CoinsRewardItem>().Sum(static prize => prize.RewardAmount);
        Purse.EarnMoney(coins);
        news.Add($"level {Level}: three keys open chests with {coins} coins");
        // The best prize hides in one of nine: three keys find it every third time.
        if (Hub.Chests.NineChests.BestPrizeOpenIndex() % 3 == 0 && Reward.CreateFromPool("chest_room", chestLists, skipReserved: false, shouldReserve: true) is { } best)
            Receive(best, "as the best prize");
    }

    private void Receive(Reward reward, string how)
    {
        Hub.ShopService.TryGive(reward, select: true);
        news.Add($"{reward.DisplayName} {how}");
    }
}
