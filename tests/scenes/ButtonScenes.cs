using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Buttons that stand in no screen of this game.</summary>
public sealed class ButtonScenes : SceneBook
{
    private const string Placement = "ResultCoinsReward";
    private const int TicketPrice = 60;

    private static ICurrencyService Purse => ServicesHub.Instance.CurrencyService;

    /// <summary>All of them on one sheet over the running game: some give way or beat, others cost coins or an advert.</summary>
    public IEnumerable<SceneStep> Buttons()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null, 10);
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        var sheet = Assets.Load<SceneObject>("Scenes/Buttons")!.Copy();
        sheet.Get<Canvas>()!.Camera = UiManager.Instance!.UiCamera;
        Connect(sheet);
        yield return Watch("look at them", 2.4f);
        foreach (var step in TouchThem().Concat(PayAndAsk()).Concat(ReadTheNotice()).Concat(TakeAll()))
            yield return step;
        yield return Do("play", static () => Hand.Click(Hand.FindButton("Play")!));
        yield return Until("the level is there again", () => !sheet.Exists());
    }

    private static IEnumerable<SceneStep> TouchThem()
    {
        var soft = World.Find("Gives way")!;
        var beating = World.Find("Beats")!;
        yield return Do("hold one", () => Hand.Hold(soft.Transform));
        yield return Until("it gives way", () => soft.Transform.LocalScale.Y < 0.95f);
        yield return Do("let go", Hand.LetGo);
        yield return Until("it springs back", () => soft.Transform.LocalScale.Y > 1);
        yield return Until("the other one beats", () => beating.Transform.LocalScale.X > 1.04f);
        yield return Do("press it", () => Hand.Click(beating.Transform));
        yield return Until("one would feel it", static () => Haptics.Count(HapticType.MediumImpact) == 1);
    }

    private static IEnumerable<SceneStep> PayAndAsk()
    {
        int coins = Purse.GetMoney();
        while (Purse.GetMoney() >= TicketPrice)
        {
            yield return Do("a ticket", static () => Hand.Click(World.Find("Pay")!.Transform));
            yield return Watch("it is paid", 0.5f);
        }
        yield return Check("no more for so little", () => World.Find("Pay") is null && Purse.GetMoney() == coins % TicketPrice);
        yield return Do("pull the plug", static () => ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.NotReachable));
        yield return Until("no film without a line", static () => !World.Find("Watch")!.Get<Button>()!.IsInteractable);
        yield return Do("the line is back", static () => ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi));
        yield return Until("it can be pressed", static () => Hand.FindButton("Watch") is not null);
    }

    private static IEnumerable<SceneStep> ReadTheNotice()
    {
        yield return Do("the settings", static () => Hand.Click(Hand.FindButton("Gear")!));
        foreach (var key in (Key[])[Key.Enter, Key.Escape])
        {
            yield return Until("they are there", static () => Hand.FindButton("PRIVACY") is not null);
            yield return Do("privacy", static () => Hand.Click(Hand.FindButton("PRIVACY")!));
            yield return Until("a notice", static () => Dialog.IsAnyThere);
            yield return Watch("he reads", 0.8f);
            yield return Do($"{key}", () => Keys.Report(key));
            yield return Until("it closes", static () => !Dialog.IsAnyThere);
        }
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Until("the settings go, too", static () => Hand.FindButton("Watch") is not null);
    }

    private static IEnumerable<SceneStep> TakeAll()
    {
        int coins = Purse.GetMoney(), stars = Purse.GetStars();
        foreach (string offer in (string[])["Watch", "Film or not/Film", "Always a film/Film", "Result/More coins"])
        {
            yield return Do(offer, () => Hand.Click(Find(offer)));
            foreach (var step in Hand.SeeFilm())
                yield return step;
            yield return Watch("it pays", 0.6f);
        }
        yield return Check("all have paid", () => Purse.GetMoney() == coins + 50 + 100 + 200 + 240);
        yield return Do("stars as a present", static () => Hand.Click(Find("Result/Free stars")));
        yield return Watch("thanks", 0.5f);
        yield return Do("go on", static () => Hand.Click(Find("Result/Continue")));
        yield return Watch("the offer is over", 0.7f);
        yield return Check("the stars came", () => Purse.GetStars() == stars + 3);
    }

    private static Button Find(string path)
    {
        string[] names = path.Split('/');
        var buttons = new List<Button>();
        World.Find(names[0])!.Transform.GetBelow(buttons, evenInactive: true);
        return buttons.Find(one => one.Owner.Name == names[^1])!;
    }

    /// <summary>What screens would do with them.</summary>
    private static void Connect(SceneObject sheet)
    {
        var told = World.Find("Told")!.Get<Label>()!;
        var ticket = sheet.GetBelow<BuyTicketsButton>()!;
        ticket.SetCounter($"TICKET {TicketPrice}");
        ticket.AddListener(() =>
        {
            Purse.SpendMoney(TicketPrice);
            ticket.SetVisual(Purse.GetMoney() >= TicketPrice);
        });
        var line = sheet.GetBelow<AdsButtonInternetChecker>()!;
        World.Find("Watch")!.Get<Button>()!.Clicked += () =>
        {
            line.SetDownloadingVideoState(true);
            Tween.After(1, () =>
            {
                line.SetDownloadingVideoState(false);
                Services.AdvertisingManager!.TryShowAdByModule(AdModule.RewardedVideo, Placement, result => Pay(result, 50));
            });
        };
        var film = sheet.GetBelow<CustomRewardVideoButton>()!;
        film.Initialize(Placement);
        film.OnRewardedVideoButtonShow += (_, result, _) => Pay(result, 100);
        film.OnSkipButtonClick += Decline;
        var always = sheet.GetBelow<CustomRewardedVideoAdvertisingButton>()!;
        always.Initialize(Placement);
        always.OnRewardedVideoButtonShow += result => Pay(result, 200);
        always.OnSkipButtonClick += Decline;
        ConnectResult(sheet.GetBelow<ResultButtonsController>()!);
        var start = sheet.GetBelow<GameStartButtonBounceProvider>()!;
        start.SetBounceActive(start.IsBounceAvailable());
        start.Get<Button>()!.Clicked += sheet.Destroy;

        void Decline() => told.Text = "NO, THANKS";

        void Pay(AdActionResultType result, int coins)
        {
            told.Text = result == AdActionResultType.Success ? $"+{coins}" : $"{result}";
            if (result == AdActionResultType.Success)
                Purse.EarnMoney(coins);
        }
    }

    /// <summary>Coins for a film, then stars as a present, then the way on.</summary>
    private static void ConnectResult(ResultButtonsController result)
    {
        const int coins = 240;
        result.SetTicketsRewardShowingAdsState(RewardedVideoShowingAdsState.Rewarded);
        result.SetExtraTicketsReward(coins);
        result.SetCallbacks(() => result.Hide(isAnimated: true), OfferStars, TakeStars, null);
        result.Show(ResultScreen.ResultStateType.ShowCoinsReward);

        void OfferStars()
        {
            Purse.EarnMoney(coins);
            result.RefreshButtons(RewardedVideoShowingAdsState.None, Find("Result/Free coins"), Find("Result/More coins").Get<CancellableRewardVideoButton>()!);
            result.RefreshButtons(RewardedVideoShowingAdsState.FreeReward, Find("Result/Free stars"), Find("Result/More stars").Get<CancellableRewardVideoButton>()!);
        }

        void TakeStars()
        {
            Purse.EarnStars(3);
            result.MakeContinueOnly();
        }
    }
}
