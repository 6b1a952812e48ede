using Modules.Advertising;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Chests and stall as the kit brings them, before a game makes them its own.</summary>
public sealed class KitPrizeScenes : SceneBook
{
    private const string Toys = "toys";

    private int money = 400;
    private int keys = 3;
    private readonly List<Reward> won = [];

    /// <summary>A chest opens and shows its prize. "kit-chest popup" shows it in a popup instead of on the screen.</summary>
    public IEnumerable<SceneStep> KitChest(string way = "panel")
    {
        bool isPopup = way == "popup";
        bool? isReceived = null;
        Open(UiScreenType.SingleChest, new SingleChestSettings
        {
            ShouldUseUnlockPopup = isPopup,
            RewardPoolLists = [Toys],
            GetCurrencyForReward = static () => Coins(500),
            OnClaimedCallback = won.Add,
            OnScreenHide = received => isReceived = received,
        });
        return Join(
            [Watch("it is new, and it is in there", 1.5f)],
            Hand.GoOn("OPEN"),
            Hand.SeeFilm(),
            [Until("it is mine at once", () => won.Count == 1 && RewardsPool.Service!.IsReceived(won[0].Id), 0.2f), Watch("there it is", 1.2f)],
            Hand.GoOn(isPopup ? "GREAT!" : "CLAIM"),
            [Until("the screen goes", () => isReceived == true && Place is null), Check("once", () => won.Count == 1)]
        );
    }

    /// <summary>Nine chests: three keys open three, an advert brings three more keys, and then it is enough.</summary>
    public IEnumerable<SceneStep> KitChestRoom()
    {
        bool isOver = false;
        Open(UiScreenType.ChestRoom, new ChestRoomSettings
        {
            CurrencyRewards = [.. Enumerable.Range(1, 8).Select(static number => Coins(number * 10))],
            RewardsPoolLists = [Toys],
            BestPrizeOpenIndex = 2,
            GetCurrencyForBestReward = static () => Coins(500),
            GetMoney = () => money,
            GetKeys = () => keys,
            AddKeys = more => keys += more,
            OnClaimedCallback = Take,
            OnScreenHide = () => isOver = true,
        });
        return Join(
            [Watch("they come", 1.8f)],
            Pick(3),
            [Check("the third has the thing", () => won is [_, _, { Type: RewardType.Content }])],
            Hand.GoOn("GREAT!"),
            Hand.GoOn("More keys"),
            Hand.SeeFilm(),
            [Until("three keys", () => keys == 3), Watch("they come", 1)],
            Pick(3),
            Hand.GoOn("No thanks"),
            [Until("the screen goes", () => isOver && Place is null), Check("the purse is right", () => won.Count == 6 && money == 400 + won.Sum(static prize => prize.Amount))]
        );
    }

    /// <summary>Three cards with things to buy: one that the player can pay, one that he cannot, and one for an advert.</summary>
    public IEnumerable<SceneStep> KitStall()
    {
        bool isOver = false;
        Open(UiScreenType.ThreeItemShop, new ThreeItemShopScreenSettings
        {
            RewardInfos = [new(300), new(600), new(0)],
            GetRewardsPoolListsSlot = static _ => [Toys],
            GetRewardForSlot = static slot => Coins(100 * slot),
            GetMoney = () => money,
            SpendMoney = price => money -= price,
            OnOpen = Take,
            OnClose = () => isOver = true,
        });
        return Join(
            [Watch("they greet", 2)],
            [Do("buy the first", static () => Hand.Click(Hand.FindButton("Price button")!))],
            [Until("it is mine, and paid", () => money == 100 && won.Count == 1, 0.1f), Watch("look", 1)],
            Hand.GoOn("GREAT!"),
            [Check("he cannot pay the second", static () => Hand.FindButton("Price button") is null), Do("a film", static () => Hand.Click(Hand.FindFilmButton()!))],
            Hand.SeeFilm(),
            [Until("it is mine", () => won.Count == 2), Watch("look", 1)],
            Hand.GoOn("GREAT!"),
            Hand.GoOn("CONTINUE"),
            [Until("the screen goes", () => isOver && Place is null), Check("no more", () => won.Count == 2 && money == 100)]
        );
    }

    private static string? Place => UiManager.Instance!.ScreenManager.ActiveItem?.ItemType;

    private static Reward Coins(int amount) => Reward.CreateCurrencyReward(amount, Assets.Load<Sprite>("Textures/Common/icon_coin"));

    private static IEnumerable<SceneStep> Pick(int chests)
    {
        for (int i = 0; i < chests; i++)
        {
            yield return Until("one can be opened", static () => Hand.FindButton("Chest") is not null);
            yield return Do("that one", static () => Hand.Click(Hand.FindButton("Chest")!));
            yield return Watch("it opens", 1.6f);
        }
    }

    private void Take(Reward prize)
    {
        won.Add(prize);
        money += prize.Amount;
    }

    /// <summary>Everything that such a screen asks for.</summary>
    private static void Open(string screen, IScreenSettings settings)
    {
        string[] toys = ["Gift", "Bulb", "Hammer", "House"];
        var rewards = new Dictionary<string, List<RewardInfo>> { [Toys] = [.. toys.Select(static toy => new RewardInfo(toy))] };
        Services.CreateServiceSingleton<IRewardsPool, RewardsPool>(new RewardsPool { Rewards = rewards });
        Services.CreateServiceSingleton<IContentDatabase, ToyBox>(new ToyBox());
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        // The first chests are free.
        Services.StatisticsManager!.CurrentLevelNumber = 4;
        var adverts = new AdvertisingManager();
        Services.CreateServiceSingleton<IAdvertisingManager, AdvertisingManager>(adverts);
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        adverts.Initialize(
            [new EditorAdvertisingServiceImplementor(AdvertisingEditorSettings.Instance)],
            new AdsNecessaryInfoServiceImplementation(),
            [new DefaultAdvertisingTestData(), new QuellanAbTestData()]
        );
        var manager = Assets.Load<UiManager>("Scenes/Flow/Kit")!.Copy();
        Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        manager.Show(screen, settings, null);
    }

    private sealed class ToyBox : IContentDatabase
    {
        public IContentItem? Get(string id) => new Toy(id);
    }

    private sealed record Toy(string Id) : IContentItem
    {
        public string DisplayName => Id;
        public bool IsPremium => false;

        public Sprite GetIcon() => new Photo(Assets.Load<Mesh>($"Meshes/Toys/{Id}")!);

        public Sprite? GetInactiveIcon() => null;

        public SceneObject? GetPreviewObject() => null;
    }
}
