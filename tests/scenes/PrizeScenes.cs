using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Modules.Sound;
using Modules.UiKit;

namespace Scenes;

/// <summary>Prizes between the levels, in the running game.</summary>
public sealed class PrizeScenes : SceneBook
{
    private static ILevelService Levels => ServicesHub.Instance.LevelService;

    private static string? Place => UiManager.Instance?.ScreenManager.ActiveItem?.ItemType;

    private static bool IsHeard(string key)
    {
        var sources = new List<AudioSource>();
        World.All(sources);
        var clip = SoundManager.Instance!.Catalogue[key].LoadReferencedClip();
        return sources.Exists(source => source.Clip == clip && source.IsPlaying);
    }

    /// <summary>
    /// The result of a level, which begins with its stars: they fill the next building, and an advert brings the rest.
    /// "stars-of-result content" wins a skin or a pet instead.
    /// </summary>
    public IEnumerable<SceneStep> StarsOfResult(string kind = "building")
    {
        bool isBuilding = kind == "building";
        int stars = 2, paid = 0;
        var prize = isBuilding ? new Photo(Assets.Load<Mesh>("Meshes/Toys/House")!, 640, new Vector3(-12, 28, -6)) : Assets.Load<Sprite>("Textures/Shop/Shop_Icons_Pet_Dragon");
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Levels.ActiveLevel?.ActiveSegment is not null, 10);
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        var record = new ResultUnlockSettings
        {
            FirstShowStarsReward = true,
            StarsRewardType = isBuilding ? UiScreenResultUnlock.StarsRewardType.Builder : UiScreenResultUnlock.StarsRewardType.Content,
            FillBuilderRewardSettings = false,
            StarsReward = 3,
            CurrentStarsCount = stars,
            CurrentShapeStarsCount = isBuilding ? 8 : 5,
            NextShapeStarsCount = static () => 10,
            RewardImageSettings = new UiScreenResultUnlock.RewardImageSettings(prize, prize),
            CoinsReward = 120,
            CoinsRewardMultiplier = 3,
            GetCurrency = Purse.GetMoney,
            OnGetCoins = coins => paid += coins,
            OnGetStars = count => stars += count,
            OnHide = GameManager.Instance!.Sequencer!.CloseCurrentState,
        };
        yield return Do("a result", () =>
        {
            var flow = GameManager.Instance.Sequencer;
            flow.GetState(State.ResultWin)!.Settings = record;
            flow.ExecuteTransition(Modules.UiKit.Transition.ToResult);
        });
        yield return Watch("the stars fly", 3.8f);
        if (isBuilding)
        {
            yield return Do("three more", static () => Hand.Click(Hand.FindFilmButton()!));
            foreach (var step in Hand.SeeFilm())
                yield return step;
            yield return Watch("they fly", 2.5f);
            yield return Check("they are mine", () => stars == 8);
            yield return Do("build it", static () => Hand.Click(World.Find("Builder button")!.GetBelow<Button>()!));
        }
        else
        {
            foreach (var step in Hand.GoOn("GREAT!"))
                yield return step;
            yield return Check("it was paid with stars", () => stars == 0);
            yield return Watch("there is a next one", 1);
            yield return Do("it can wait", static () => Keys.Report(Key.Escape));
        }
        yield return Watch("the coins come, too", 2);
        foreach (var step in Hand.GoOn("No thanks"))
            yield return step;
        yield return Check("they are paid", () => paid == 120);
        yield return Until("it is over", static () => Place != UiScreenType.ResultWin);
    }

    /// <summary>After the first level, the second, and so on, as long as there are no three keys.</summary>
    private static string[] FirstPlaces { get; } =
        [
            UiScreenType.SingleChest, UiScreenType.SingleChest, UiScreenType.Builder, UiScreenType.SingleChest, UiScreenType.ThreeItemShop,
            UiScreenType.Builder, UiScreenType.Roulette, UiScreenType.SingleChest, UiScreenType.Builder, UiScreenType.ThreeItemShop,
            UiScreenType.SingleChest, UiScreenType.Builder, UiScreenType.SingleChest, UiScreenType.ThreeItemShop,
        ];

    /// <summary>Chests, town, stall and wheel as they come between the first seven levels, which are won at once: "between-levels 14" goes on.</summary>
    public IEnumerable<SceneStep> BetweenLevels(string levels = "7")
    {
        var met = new SortedDictionary<int, string>();
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        foreach (var step in PlayersRound.Go(WinAtOnce, int.Parse(levels, System.Globalization.CultureInfo.InvariantCulture)))
        {
            // Nothing but these counts as a place of its own.
            if (Place is { } place and (UiScreenType.SingleChest or UiScreenType.ChestRoom or UiScreenType.Builder or UiScreenType.ThreeItemShop or UiScreenType.Roulette))
            {
                int won = ServicesHub.Instance.PlayerDataService.CurrentLevel - 1;
                string before = met.GetValueOrDefault(won, "");
                if (!before.EndsWith(place, StringComparison.Ordinal))
                    met[won] = $"{before} {place}".Trim();
            }
            yield return step;
        }
        yield return Check(
            "each has had its turn",
            () => $"{string.Join(", ", met.Values)}, ".StartsWith(
                string.Concat(FirstPlaces.Take(met.Count).Select(static place => $"{place}, ")), StringComparison.Ordinal)
        );

        static IEnumerable<SceneStep> WinAtOnce()
        {
            yield return Watch("look who is there", 0.5f);
            yield return Do("win", static () => Levels.ActiveLevel!.FinishActiveSegment(true));
        }
    }

    /// <summary>The chest after the first level: somebody knocks in it, and is won.</summary>
    public IEnumerable<SceneStep> FirstChest()
    {
        int owned = 0;
        return Join(
            Win(1),
            [Until("a chest", static () => Place == UiScreenType.SingleChest), Do("count", () => owned = Owned)],
            [Until("it can be heard", static () => IsHeard("chest_respawn_rotate"), 0.5f), Watch("it knocks", 2)],
            Hand.GoOn("OPEN"),
            [Check("he is mine at once", () => Owned == owned + 1), Until("so can its lid", static () => IsHeard("chest_big_open"), 1), Watch("there he is", 2)],
            Hand.GoOn("GREAT!"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("once", () => Owned == owned + 1), Watch("he is in the lobby", 2)]
        );
    }

    /// <summary>The results of two levels: the second begins as the first did, with dark places for the stars.</summary>
    public IEnumerable<SceneStep> ResultAgain() =>
        Join(
            Win(2),
            Hand.GoOn("No thanks"),
            Hand.GoOn("PLAY"),
            Finish(4),
            [Until("the result again", static () => World.Find("Purse") is null && World.Find("Stars")!.GetBelow<Animator>() is { State: "Is to come" }, 0.5f)],
            [Until("its stars fall", static () => World.Find("Stars")!.GetBelow<Animator>() is { State: "Shines" }, 3), Watch("all of them", 1)]
        );

    /// <summary>The result of a bonus level, which pays more, and twice as much for an advert.</summary>
    public IEnumerable<SceneStep> BonusForFilm()
    {
        int coins = 0;
        return Join(
            Finish(4, isBonus: true),
            [Until("the result", static () => Hand.FindFilmButton() is not null, 6), Do("count", () => coins = Purse.GetMoney())],
            [Do("a film", static () => Hand.Click(Hand.FindFilmButton()!))],
            Hand.SeeFilm(),
            [Until("it is mine, twice", () => Purse.GetMoney() == coins + 600, 1), Watch("coins fly", 3)]
        );
    }

    /// <summary>From the menu to the collection: a new hose end for what the first levels paid.</summary>
    public IEnumerable<SceneStep> FirstPurchase()
    {
        int owned = 0, coins = 0;
        return Join(
            Win(2, coins: 600),
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Watch("look round", 1)],
            Hand.GoOn("Skins"),
            [Watch("the shelf", 1), Do("hose ends", static () => Hand.Click(World.Find("Hose ends")!.Get<Toggle>()!)), Watch("they come", 1)],
            [Do("count", () => (owned, coins) = (Owned, Purse.GetMoney())), Do("buy", static () => Hand.Click(Hand.FindButton("Button")!))],
            [Until("it is mine, and paid", () => Owned == owned + 1 && Purse.GetMoney() == coins - 500, 0.1f), Watch("there it is", 2)],
            Hand.GoOn("GREAT!"),
            [Watch("it is on the shelf", 1), Do("another one is too dear", static () => Hand.Click(World.Find("Dear")!.Get<Button>()!)), Watch("the purse shakes its head", 0.6f)],
            [Check("once", () => Owned == owned + 1 && Purse.GetMoney() == coins - 500)]
        );
    }

    /// <summary>A chest that costs an advert: the player wants none, and goes on with empty hands.</summary>
    public IEnumerable<SceneStep> RefusedChest()
    {
        int owned = 0;
        return Join(
            Win(2),
            [Until("a chest", static () => Place == UiScreenType.SingleChest), Do("count", () => owned = Owned)],
            [Until("he can refuse", static () => Hand.FindButton("No thanks") is not null)],
            [Do("a film", static () => Hand.Click(Hand.FindButton("Open")!)), Watch("it is long", 1.5f)],
            [Do("enough of it", Hand.CloseFilm), Until("he can still refuse", static () => Hand.FindButton("No thanks") is not null, 0.3f)],
            [Do("Escape does it, too", static () => Keys.Report(Key.Escape))],
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("nothing is won", () => Owned == owned)]
        );
    }

    /// <summary>A chest that costs an advert: it is seen to its end, and the chest opens.</summary>
    public IEnumerable<SceneStep> ChestForFilm()
    {
        int owned = 0;
        return Join(
            Win(2),
            [Until("a chest", static () => Place == UiScreenType.SingleChest), Do("count", () => owned = Owned), Watch("it knocks", 1)],
            Hand.GoOn("Open"),
            [Check("not yet", () => Owned == owned)],
            Hand.SeeFilm(),
            [Until("it is mine", () => Owned == owned + 1), Watch("three knocks, and there it is", 2)],
            Hand.GoOn("GREAT!"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("once", () => Owned == owned + 1)]
        );
    }

    /// <summary>The room with nine chests: three keys open three, and an advert brings three more keys.</summary>
    public IEnumerable<SceneStep> NineChests()
    {
        int owned = 0;
        return Join(
            Win(4, keys: 3),
            [Until("nine chests", static () => Place == UiScreenType.ChestRoom), Do("count", () => owned = Owned), Watch("they come", 1.7f)],
            PickChests(),
            [Check("the best prize is among three", () => Owned == owned + 1)],
            Hand.GoOn("More keys"),
            Hand.SeeFilm(),
            [Until("three keys", static () => Purse.GetKeys() == 3), Watch("he is back", 1.5f)],
            PickChests(),
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("one skin", () => Owned == owned + 1)]
        );
    }

    /// <summary>The room with nine chests: three are opened before the first lid is up, and all three prizes come.</summary>
    public IEnumerable<SceneStep> ChestsInAHurry()
    {
        int owned = 0, coins = 0;
        return Join(
            Win(4, keys: 3),
            [Until("nine chests", static () => Place == UiScreenType.ChestRoom), Watch("they come", 1.7f), Do("count", () => (owned, coins) = (Owned, Purse.GetMoney()))],
            Enumerable.Range(1, 3).SelectMany(static key => new[] { Do($"key {key}", static () => Hand.Click(Hand.FindButton("Chest")!)), Watch("a moment", 0.06f) }),
            [Check("three keys for three prizes", () => Purse.GetKeys() == 0 && Owned == owned + 1 && Purse.GetMoney() > coins)],
            Hand.GoOn("GREAT!"),
            [Do("count", () => coins = Purse.GetMoney())],
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("no more", () => Owned == owned + 1 && Purse.GetMoney() == coins)]
        );
    }

    /// <summary>The market stall after the fifth level: one skin for coins, one for an advert; the third is left.</summary>
    public IEnumerable<SceneStep> MarketStall()
    {
        int owned = 0, coins = 0;
        return Join(
            Win(5, coins: 3000),
            [Until("the stall", static () => Place == UiScreenType.ThreeItemShop, 6)],
            [Watch("they greet", 3)],
            [Do("look at a card", static () => Pointer.Report(new Vector2(540, 630), false)), Watch("she points", 1.2f)],
            [Do("count", () => (owned, coins) = (Owned, Purse.GetMoney()))],
            [Do("buy the first", static () => Hand.Click(Hand.FindButton("Price button")!))],
            [Until("it is mine", () => Owned == owned + 1 && Purse.GetMoney() == coins - 1500, 0.1f), Watch("he puts it on", 1.5f)],
            Hand.GoOn("GREAT!"),
            [Do("a film", static () => Hand.Click(Hand.FindFilmButton()!))],
            Hand.SeeFilm(),
            [Until("it is mine", () => Owned == owned + 2), Watch("he puts it on", 1.5f)],
            Hand.GoOn("GREAT!"),
            Hand.GoOn("CONTINUE"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("no more", () => Owned == owned + 2)]
        );
    }

    /// <summary>The market stall: a second skin is bought while the plumber still puts on the first.</summary>
    public IEnumerable<SceneStep> StallInAHurry()
    {
        int owned = 0;
        return Join(
            Win(5, coins: 9000),
            [Until("the plumber comes", static () => Plumber is not null && Hand.FindButton("Price button") is not null, 6), Do("count", () => owned = Owned)],
            Enumerable.Range(1, 2).SelectMany(static card => new[] { Do($"card {card}", static () => Hand.Click(Hand.FindButton("Price button")!)), Watch("a moment", 0.5f) }),
            [Check("both are mine", () => Owned == owned + 2), Check("he has arrived", static () => !Plumber!.GetBool("IsWalking"))],
            Hand.GoOn("GREAT!"),
            Hand.GoOn("GREAT!"),
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main)]
        );
    }

    /// <summary>As long as there are keys. What is best comes with a popup, at any of them.</summary>
    private static IEnumerable<SceneStep> PickChests()
    {
        while (Purse.GetKeys() > 0)
        {
            int coins = Purse.GetMoney(), owned = Owned, keys = Purse.GetKeys();
            yield return Until("one can be opened", static () => Hand.FindButton("Chest") is not null || Hand.FindButton("GREAT!") is not null);
            if (Hand.FindButton("GREAT!") is { } thanks)
            {
                yield return Do("GREAT!", () => Hand.Click(thanks));
                yield return Watch("it leaves", 1);
                continue;
            }
            yield return Do("that one", static () => Hand.Click(Hand.FindButton("Chest")!));
            yield return Until("key and prize change hands at once", () => Purse.GetKeys() < keys && (Purse.GetMoney() > coins || Owned > owned), 0.1f);
            yield return Watch("it opens", 2.5f);
        }
        if (Hand.FindButton("GREAT!") is { } last)
            yield return Do("GREAT!", () => Hand.Click(last));
    }

    private static ICurrencyService Purse => ServicesHub.Instance.CurrencyService;

    /// <summary>The wheel of prizes after the seventh level: whoever saves his free spin finds it again in the menu.</summary>
    public IEnumerable<SceneStep> FirstWheel() =>
        Join(
            Win(7),
            [Until("the wheel", static () => Place == UiScreenType.Roulette)],
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main)],
            // He is asked how he likes it.
            Hand.GoOn("Close"),
            [Watch("look round", 1)],
            Hand.GoOn("Spin"),
            [Until("the wheel again", static () => Place == UiScreenType.Roulette)],
            Hand.GoOn("Free spin"),
            Hand.GoOn("GREAT!"),
            Hand.GoOn("No thanks"),
            [Until("back to the menu", static () => Place == UiScreenType.Main), Watch("look round", 1)]
        );

    private static int Owned => ServicesHub.Instance.ShopService.AllItems.Count(static item => item.IsUnlocked);

    /// <summary>At the stall.</summary>
    private static Animator? Plumber => World.First<CustomThreeItemShopView>()?.GetBelow<MetaCharactersController>()?.CurrentAnimator;

    /// <summary>Wins a level without playing it, and refuses more coins.</summary>
    private static IEnumerable<SceneStep> Win(int level, int keys = 0, int coins = 0) => Finish(level, keys, coins).Concat(Hand.GoOn("No thanks"));

    /// <param name="isBonus">This level or the next that pays more.</param>
    private static IEnumerable<SceneStep> Finish(int level, int keys = 0, int coins = 0, bool isBonus = false)
    {
        if (GameManager.InstanceIfExist is null)
            Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Levels.ActiveLevel?.ActiveSegment is not null, 10);
        yield return Do(isBonus ? "win a bonus level" : $"win level {level}", () =>
        {
            var player = ServicesHub.Instance.PlayerDataService;
            player.CurrentLevel = level;
            for (Levels.Initialize(); isBonus && !Levels.IsCurrentLevelBonus; Levels.Initialize())
                player.CurrentLevel++;
            Modules.General.Services.StatisticsManager!.CurrentLevelNumber = player.CurrentLevel;
            Purse.EarnKeys(keys);
            Purse.EarnMoney(coins);
            ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
            Levels.StopAndFinishLevel(isWin: true, 0);
        });
    }
}
