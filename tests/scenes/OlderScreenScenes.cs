using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Game;

namespace Scenes;

/// <summary>Older screens, whose places others have taken, in the running game.</summary>
public sealed class OlderScreenScenes : SceneBook
{
    private static ServicesHub Hub => ServicesHub.Instance;

    private static string? Place => UiManager.Instance?.ScreenManager.ActiveItem?.ItemType;

    /// <summary>A shop with nine cards a page: look at another tab, turn the page, buy a surprise.</summary>
    public IEnumerable<SceneStep> OlderShop()
    {
        int owned = 0, coins = 0;
        return Join(
            Start(),
            [
                Do("the shop", static () => Show(UiScreenType.Skins, new CustomGallerySettings(GameManager.Instance!.Sequencer!, Hub.ShopService, Hub.CurrencyService))),
                Watch("cards pop in", 1.2f),
            ],
            Hand.GoOn("Hose ends"),
            [
                Do("the next page", static () => Hand.Drag(World.Find("Pages")!.Transform, new Vector2(-700, 0))),
                Until("it comes to rest there", static () => World.Find("Dots")!.Get<PagesHandler>()!.CurrentPage == 1 && !Tweens.Any(World.Find("Pages")!.Get<ScrollView>()), 3),
                Do("count", () => (owned, coins) = (Owned, Hub.CurrencyService.GetMoney())),
                Do("something new", static () => Hand.Click(Hand.FindButton("Surprise")!)),
                Until("it is paid and mine", () => Owned == owned + 1 && Hub.CurrencyService.GetMoney() < coins, 2),
                Watch("there it is", 1.5f),
            ],
            Hand.GoOn("GREAT!"),
            [
                Do("the old one again", static () => Hand.Click(World.Find("One")!.Get<Button>()!)),
                Until(
                    "one of them is worn",
                    static () =>
                        Hub.ShopService.GetItems(InventoryItemType.Connector).Count(Hub.ShopService.IsItemSelected) == 1
                        && Hub.PlayerDataService.Skins.IsWorn(new InventoryItem(InventoryItemType.Connector, ConnectorType.Default, isTaken: true)),
                    1
                ),
                Watch("it hops", 1),
            ]
        );
    }

    /// <summary>The result of a level: coins are counted, and two levels later there is a new skin to win.</summary>
    public IEnumerable<SceneStep> OlderResult()
    {
        int owned = 0, coins = 0;
        return Join(
            Start(),
            [
                Do("a level is over", static () => Show(UiScreenType.ResultProgress, null)),
                Watch("the gift comes nearer", 2.6f),
                Do("count", () => coins = Hub.CurrencyService.GetMoney()),
            ],
            Hand.GoOn("No thanks"),
            [
                Until("the coins are there", () => Hub.CurrencyService.GetMoney() > coins, 3),
                Until("the next level", static () => Place == UiScreenType.Ingame, 4),
                Do("the gift is due", static () =>
                {
                    while (!Hub.ShopService.RewardItemsController.IsAllGiftProgressReceived)
                        Hub.ShopService.RewardItemsController.ClaimProgress();
                }),
                Do("the next level is over", static () => Show(UiScreenType.ResultProgress, null)),
                Until("he can be taken", static () => Hand.FindFilmButton() is not null, 3),
                Watch("look at him", 1),
                Do("count", () => owned = Owned),
                Do("a film", static () => Hand.Click(Hand.FindFilmButton()!)),
            ],
            Hand.SeeFilm(),
            [Until("he is mine", () => Owned == owned + 1, 2), Watch("here he comes", 2)],
            Hand.GoOn("GREAT!"),
            [Watch("and the coins", 1.5f)],
            Hand.GoOn("No thanks"),
            [Watch("they fly", 1)]
        );
    }

    /// <summary>The result of a bonus level: only coins, and three times as many for an advert.</summary>
    public IEnumerable<SceneStep> OlderBonus()
    {
        int coins = 0;
        var money = DataHub.Instance.Levels.SettingsMoney;
        return Join(
            Start(),
            [
                Do("a robbery is over", static () => Show(UiScreenType.ResultUnlock, null)),
                Watch("coins", 1.5f),
                Do("count", () => coins = Hub.CurrencyService.GetMoney()),
                Do("a film", static () => Hand.Click(Hand.FindFilmButton()!)),
            ],
            Hand.SeeFilm(),
            [
                Until("all of them are mine", () => Hub.CurrencyService.GetMoney() - coins == money.bonusMoneyReward * money.bonusMoneyMultiplier, 4),
                Watch("on it goes", 1),
            ]
        );
    }

    /// <summary>A wheel of prizes with coins and skins in turn.</summary>
    public IEnumerable<SceneStep> OlderWheel()
    {
        PlayersLife.Begin();
        Sheet.Eye();
        Assets.Load<SceneObject>("Scenes/OlderWheel")!.Copy();
        var wheel = World.Find("Wheel")!.Transform;
        PlumberSkinType[] people = [PlumberSkinType.Plumber, PlumberSkinType.Fireman, PlumberSkinType.Ninja, PlumberSkinType.Clown];
        var slots = new List<Quellan.Roulette.RouletteElement>();
        wheel.GetBelow(slots);
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].SetupReward(i % 2 == 0 ? new CurrencyRouletteRewardInfo { Value = 50 + 25 * i } : new CannonRouletteRewardInfo { SkinType = people[i / 2] });
            slots[i].SetBackColor(Color.Parse(i % 2 == 0 ? "#F5A524" : "#8E6FE0"));
            slots[i].RefreshVisual();
        }
        var spin = new Quellan.Roulette.CommonAnimation { duration = 2.2f, delay = 0.2f };
        yield return Watch("it waits", 1);
        yield return Do("it turns", () => wheel.TurnBy(new Vector3(0, 0, 360 + 135), spin.duration, Ease.InOutSine).Delayed(spin.delay));
        yield return Watch("round and round", spin.Time);
        yield return Do("somebody new", slots[3].ShowWinEffect);
        yield return Watch("there he is", 1);
    }

    private static void Show(string screen, IScreenSettings? settings)
    {
        var flow = GameManager.Instance!.Sequencer!;
        flow.SetState(flow.GetState(screen) ?? flow.CreateState(screen, screen, settings), suspendCurrent: false, StateExitType.Rollback);
    }

    private static int Owned => Hub.ShopService.AllItems.Count(static item => item.IsUnlocked);

    private static IEnumerable<SceneStep> Start()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Place is not null && Hub.LevelService.ActiveLevel?.ActiveSegment is not null, 10);
        yield return Do("some money", static () =>
        {
            ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
            Hub.CurrencyService.EarnMoney(3000);
        });
    }
}
