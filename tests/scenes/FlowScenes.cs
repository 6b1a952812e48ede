using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>Screens and popups: how they come and go, and what leads from one to the next.</summary>
public sealed class FlowScenes : SceneBook
{
    private readonly List<string> said = [];

    /// <summary>Three screens and three popups come, each in its own way. Escape closes one after the other.</summary>
    public IEnumerable<SceneStep> ScreensAndPopups()
    {
        var manager = Open("Scenes/Flow/Ways");
        foreach (string key in (string[])[UiScreenType.Main, UiScreenType.Ingame, UiScreenType.ResultWin])
        {
            yield return Do(key, () => manager.ScreenManager.HideCurrentAndShow<UiScreen>(key, null, null));
            yield return Until("it can be used", () => manager.ScreenManager.ActiveItem is { IsInteractable: true } shown && shown.ItemType == key);
            yield return Watch("look", 0.5f);
        }
        foreach (string key in (string[])[UiPopupType.Settings, UiPopupType.Message, UiPopupType.RateUs])
        {
            yield return Do(key, () => manager.Show(key, null, null));
            yield return Watch("it stands above the others", 0.8f);
        }
        for (int i = 3; i > 0; i--)
        {
            int left = i - 1;
            yield return Do("Escape", static () => Keys.Report(Key.Escape));
            yield return Until("the top one goes", () => manager.PopupManager.ActiveItems.Count == left);
            yield return Watch("it is gone", 0.4f);
        }
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Until("the screen goes, too", () => manager.ScreenManager.ActiveItem is null);
    }

    /// <summary>A map of screens on which the current one is lit, and every kind of way from one to the next.</summary>
    public IEnumerable<SceneStep> FlowGraph()
    {
        var sheet = Sheet.New();
        Log();
        var flow = new FlowSequencer();
        string at = "";
        var ways = CanvasRect.New("ways", sheet);
        var places = new Dictionary<ISequencerState, Vector2>();
        var (menu, level, won, lost) = (Node("menu", 0, 760), Node("level", 0, 420), Node("won", -330, 80), Node("lost", 330, 80));
        var (settings, advert, help) = (Node("settings", 350, 760), Node("advert", -330, -260), Node("help", 330, -260));
        bool isWon = true;
        menu.GoesTo(level, "play");
        menu.MakeTransition(settings).SetAlias("settings").SetShouldSuspendState(true);
        level.GoesTo(lost).GoesTo(won, TransitionPriority.High, () => isWon);
        won.GoesTo(advert, StateExitType.Rollback);
        lost.GoesTo(menu);
        help.GoesAfterAnyState("help", StateExitType.Rollback);
        foreach (var (from, place) in places)
            foreach (var way in from.Transitions)
                Join(place, places[way.To]);
        flow.SetState(menu, suspendCurrent: false, StateExitType.Exit);

        yield return Go("fired by its name: it waits below and goes on afterwards", () => flow.ExecuteTransition("settings"), "settings");
        yield return Go("closed: back to where it came from", flow.CloseCurrentState, "menu");
        yield return Check("it went on, and did not begin anew", () => !menu.IsSuspended);
        yield return Go("fired by its name", () => flow.ExecuteTransition("play"), "level");
        yield return Go("from anywhere", () => flow.ExecuteTransition("help"), "help");
        yield return Go("and back", flow.CloseCurrentState, "level");
        yield return Go("closed: the first whose condition holds, the urgent ones before all", flow.CloseCurrentState, "won");
        yield return Go("on to one that leads back", flow.CloseCurrentState, "advert");
        yield return Go("back", flow.CloseCurrentState, "won");
        advert.StateSkip = StateSkipType.Rollback;
        yield return Go("one that is skipped is not seen", flow.CloseCurrentState, "won");
        yield return Do("again, without luck", () =>
        {
            isWon = false;
            flow.SetState(level, suspendCurrent: false, StateExitType.Exit);
        });
        yield return Go("the urgent one does not pass", flow.CloseCurrentState, "lost");
        yield return Check("all of it was told", () => said.Count >= 12);

        SceneStep Go(string how, Action move, string to)
        {
            move();
            return at == to ? Watch(how, 1.2f) : Check($"{how}: '{to}', not '{at}'", static () => false);
        }

        void Join(Vector2 from, Vector2 to)
        {
            var line = Sheet.Picture(ways, null, (from + to) / 2, new Vector2(Vector2.Distance(from, to), 12));
            line.LocalRotation = Angles.ToRotation(new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X))));
            line.Get<Image>()!.Color = Color.Parse("#5A3FA0");
        }

        SequencerState Node(string name, float x, float y)
        {
            var plate = Sheet.Picture(sheet, new Plate(Color.Parse("#A796E8")), new Vector2(x, y), new Vector2(280, 140));
            Sheet.Text(plate, name.ToUpperInvariant(), new Vector2(0, 8), 50);
            var state = flow.CreateState(name, null, null);
            places[state] = new Vector2(x, y);
            var image = plate.Get<Image>()!;
            state.OnEnterEvent += Light;
            state.OnUnsuspendEvent += Light;
            state.OnExitEvent += () => image.Color = Color.White;
            state.OnSuspendEvent += () => image.Color = Color.Parse("#B0B0D0");
            return state;

            void Light() => (at, image.Color) = (name, Color.Parse("#FFC42E"));
        }
    }

    /// <summary>The screens with which the kit begins a new game, from the first start to the second level. Papers stand for what each game makes itself.</summary>
    public IEnumerable<SceneStep> KitFlow()
    {
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>();
        Services.StatisticsManager!.CurrentLevelNumber = 12;
        Services.StatisticsManager.SoftCurrency = 2450;
        Services.CreateServiceSingleton<IRewardsPool, RewardsPool>(new RewardsPool());
        RouletteService.RouletteStartTime = Time.LocalNow;
        var manager = Open("Scenes/Flow/Kit");
        Log();
        var flow = new FlowSequencer();
        FlowKitBuilder.BuildQuellan(flow, Assets.Load<Sprite>("Textures/Common/icon_coin"));
        ((MainMenuSettings)flow.GetState(State.Main)!.Settings!).ProgressMapDelegate = Assets.Load<ProgressMapDataDelegate>("Scenes/Flow/Map");
        var result = (ResultUnlockSettings)flow.GetState(State.ResultWin)!.Settings!;
        (result.CoinsReward, result.CoinsRewardMultiplier) = (120, 3);
        result.GetCurrency = static () => Services.StatisticsManager.SoftCurrency;
        result.OnGetCoins = static coins => Services.StatisticsManager.SoftCurrency += coins;
        // The town has scenes of its own.
        flow.GetState(State.BuilderUnlock)!.StateSkip = StateSkipType.Exit;
        InitializationQueueConfiguration.Instance.AddBinding(typeof(PatientExampleService));
        yield return Do("the first start", () => flow.SetState(State.Loader, suspendCurrent: false, StateExitType.Exit));
        yield return Until(
            "its services have started, and the loader is gone",
            static () => Services.GetService<PatientExampleService>() is not null && World.First<LoaderScreen>() is null
        );
        foreach (var step in Level())
            yield return step;
        foreach (string key in (string[])[UiScreenType.SingleChest, UiScreenType.PowerMeter, UiScreenType.ThreeItemShop])
            foreach (var step in Close(key))
                yield return step;
        yield return Arrive(UiScreenType.Main);
        yield return Watch("the way so far", 1);
        yield return Do("settings", static () => Hand.Click(Hand.FindButton("Settings")!));
        yield return Watch("a popup", 1);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Arrive(UiScreenType.Main);
        yield return Watch("the menu again", 0.6f);
        yield return Do("the shelf", static () => Hand.Click(Hand.FindButton("Shelf")!));
        foreach (var step in Close(UiScreenType.Gallery))
            yield return step;
        yield return Arrive(UiScreenType.Main);
        yield return Watch("the menu once more", 0.6f);
        yield return Do("play", static () => Hand.Click(Hand.FindButton("Play")!));
        yield return Arrive(UiScreenType.Ingame);

        IEnumerable<SceneStep> Level()
        {
            yield return Arrive(UiScreenType.Ingame);
            World.First<PaperLevel>()!.Flow = flow;
            for (int i = 0; i < 4; i++)
            {
                yield return Do("further", static () => Hand.Click(Hand.FindButton("Gear")!));
                yield return Watch("the bar fills", 0.3f);
            }
            yield return Do("won", static () => Hand.Click(Hand.FindButton("House")!));
            yield return Arrive(UiScreenType.ResultUnlock);
            foreach (var step in Hand.GoOn("No thanks"))
                yield return step;
            yield return Check("it is paid", static () => Services.StatisticsManager!.SoftCurrency == 2570);
            yield return Until("how does he like it?", () => manager.PopupManager.ActiveItem?.ItemType == UiPopupType.RateUs);
            yield return Watch("he thinks", 0.8f);
            yield return Do("Escape", static () => Keys.Report(Key.Escape));
        }

        IEnumerable<SceneStep> Close(string key)
        {
            yield return Arrive(key);
            yield return Watch("look", 0.4f);
            yield return Do("Escape", static () => Keys.Report(Key.Escape));
        }

        SceneStep Arrive(string key) => Until(key, () => manager.ScreenManager.ActiveItem is { IsInteractable: true } shown && shown.ItemType == key);
    }

    /// <summary>The kit's own result of a level: first coins, then stars and what they build.</summary>
    public IEnumerable<SceneStep> KitResult()
    {
        int coins = 0, stars = 4;
        bool isOver = false;
        Open("Scenes/Flow/Kit").Show(
            UiScreenType.ResultUnlock,
            new ResultUnlockSettings
            {
                CoinsReward = 120,
                CoinsRewardMultiplier = 3,
                GetCurrency = () => coins,
                OnGetCoins = more => coins += more,
                StarsReward = 2,
                CurrentStarsCount = stars,
                CurrentShapeStarsCount = 8,
                FillBuilderRewardSettings = false,
                OnGetStars = more => stars += more,
                OnHide = () => isOver = true,
            },
            null
        );
        yield return Watch("two stars", 1.5f);
        foreach (var step in Hand.GoOn("No thanks"))
            yield return step;
        yield return Until("what they build", static () => Hand.FindButton("No thanks") is not null);
        yield return Watch("six of eight", 1);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Until("it is over", () => isOver && coins == 120 && stars == 6);
    }

    /// <summary>Escape closes whatever the menu opens, but leaves neither a level nor the menu itself.</summary>
    public IEnumerable<SceneStep> EscapeEverywhere()
    {
        CustomPrefs.SetBool(Kvor.Services.PrefsKeys.Builder.WasBuilderShown, true);
        RateUsSettings.Instance.WasGameRateShown = true;
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Kvor.Services.ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null, 10);
        Kvor.Services.ServicesHub.Instance.PlayerDataService.CurrentLevel = 9;
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Watch("nobody leaves a level like that", 1);
        yield return Check("it goes on", static () => Place == UiScreenType.Ingame);
        foreach (var step in Hand.GoOn("Home"))
            yield return step;
        foreach (string way in (string[])["Settings", "Skins", "Spin", "City"])
        {
            yield return Until(
                "the menu",
                static () => Place == UiScreenType.Main && UiManager.Instance!.PopupManager.ActiveItems.Count == 0 && Hand.FindButton("PLAY") is not null,
                6
            );
            yield return Watch("look", 0.7f);
            yield return Do(way, () => Hand.Click(Hand.FindButton(way)!));
            yield return Until("something else", static () => Place != UiScreenType.Main || UiManager.Instance!.PopupManager.ActiveItems.Count > 0, 4);
            yield return Watch("look", 2.5f);
            yield return Do("Escape", static () => Keys.Report(Key.Escape));
        }
        yield return Until("the menu", static () => Place == UiScreenType.Main && Hand.FindButton("PLAY") is not null, 6);
        yield return Watch("look", 0.7f);
        yield return Do("Escape", static () => Keys.Report(Key.Escape));
        yield return Watch("there is no way back from here", 1);
        yield return Check("the menu stays", static () => Place == UiScreenType.Main);
    }

    private static string? Place => UiManager.Instance?.ScreenManager.ActiveItem?.ItemType;

    private UiManager Open(string template)
    {
        var manager = Assets.Load<UiManager>(template)!.Copy();
        Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        return manager;
    }

    /// <summary>Shows what the flow says from now on.</summary>
    private void Log()
    {
        const int most = 10;
        var lines = Assets.Load<SceneObject>("Scenes/Flow/Log")!.Copy().GetBelow<Label>()!;
        Engine.Log.Written += line =>
        {
            if (!line.Text.StartsWith("State:", StringComparison.Ordinal))
                return;
            said.Add(line.Text);
            lines.Text = string.Join('\n', said.TakeLast(most));
        };
    }
}
