using Kvor.Services;
using Kvor.Gui;
using Modules.Advertising;
using Modules.General;
using Modules.UiKit;
using Quellan.Game;
using Quellan.Pipes;
using Quellan.Plans;
using Pointer = Engine.Pointer;

namespace Scenes;

/// <summary>Levels from their first to their last second, played with the pointer, and the screens over them.</summary>
public sealed class GameScenes : Solver
{
    private static LevelService Levels => (LevelService)ServicesHub.Instance.LevelService;

    /// <summary>The first level as a new player meets it, solved without a mistake, and on to the next.</summary>
    public IEnumerable<SceneStep> PlayLevels()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        return Join(
            [Until("the first segment is there", static () => Segment is not null), Watch("look who is waiting", 2)],
            [Until("a finger shows how", static () => Segment!.Get<TutorialController>().Exists())],
            Plug("Hose a", "shower"),
            [Check("now he knows", static () => !Segment!.Get<TutorialController>().Exists())],
            Hand.GoOn("Continue"),
            Plug("Hose a", "shower"),
            Hand.GoOn("Continue"),
            Hand.GoOn("No thanks"),
            [Until("somebody knocks", static () => Hand.FindButton("OPEN") is not null), Watch("look at the chest", 1)],
            Hand.GoOn("OPEN"),
            Hand.GoOn("GREAT!"),
            [Until("the menu is there", static () => Find<MenuScreen>("Menu") is { IsRunning: true, IsInteractable: true })],
            Hand.GoOn("PLAY"),
            [
                Until("another level begins", static () => Levels.CurrentLevelType != LevelType.LevelFebruaryBathroom1 && Segment is not null),
                Check("it paid", static () => ServicesHub.Instance.CurrencyService.GetMoney() > 0),
                Watch("look who is waiting", 2),
            ]
        );
    }

    /// <summary>
    /// A new player from the first question on: he solves three levels, and takes what he is given between them.
    /// "play-game 7" solves seven, "play-game 18-33" begins with the eighteenth.
    /// </summary>
    public IEnumerable<SceneStep> PlayGame(string levels = "3")
    {
        int[] ends = [.. levels.Split('-').Select(static end => int.Parse(end, System.Globalization.CultureInfo.InvariantCulture))];
        if (ends.Length > 1)
            Preferences.Set(PrefsKeys.CurrentLevel, ends[0]);
        Preferences.Delete("was_privacy_popups_shown");
        Assets.Load<SceneObject>("Scenes/Title")!.Copy();
        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        return PlayersRound.Go(SolveSeen, ends[^1]);
    }

    /// <summary>Whoever is clicked is glad about it: the client who waits in a level, and the plumber in the menu.</summary>
    public IEnumerable<SceneStep> TouchedPeople() =>
        Join(
            LevelScenes.StartGame("Kitchen1/hot-pan"),
            [Watch("look who is waiting", 1), SeeWhole()],
            TouchSomebody(static () => Segment!.GirlTransform, AnimTrigger.Girl_GoodReaction_Clap),
            Hand.GoOn("Home"),
            [Until("the menu is there", static () => Find<MenuScreen>("Menu") is { IsRunning: true, IsInteractable: true }), Watch("he waves", 2)],
            TouchSomebody(
                static () => World.Find("Character root")!.Transform,
                AnimTrigger.Plumber_GoodReaction_LvlCompleted,
                AnimTrigger.Plumber_Victory_00,
                AnimTrigger.Plumber_Victory_01
            )
        );

    /// <summary>Water washes a key out of its pipe, and it flies to the player's other keys.</summary>
    public IEnumerable<SceneStep> FoundKey()
    {
        ServicesHub.Instance.CurrencyService.EarnKeys(1);
        return Join(
            LevelScenes.StartGame("Kitchen1/which-pipe"),
            [Watch("look who is waiting", 1), SeeWhole()],
            Plug("Hose a", "away"),
            [Until("it is the second", static () => HasKey(1), 6), Check("one is missing", static () => !HasKey(2)), Watch("the counter leaves", 3)]
        );

        static bool HasKey(int place)
        {
            var places = new List<InGameKeyItem>();
            World.First<InGameKeysCounter>()!.GetBelow(places);
            return places[place].IsFilled;
        }
    }

    private static IEnumerable<SceneStep> TouchSomebody(Func<Transform> place, params AnimTrigger[] answers)
    {
        yield return Do("touch", () => Pointer.Report(Seen(place().GetBelow<Character>()!.Transform.PointToWorld(new Vector3(0, 3, 0))), true));
        yield return Until("an answer", () => answers.Contains(place().GetBelow<Character>()!.LastState), 0.1f);
        yield return Do("let go", () => Pointer.Report(Pointer.Position, false));
        yield return Watch("he goes on", 3);
    }

    /// <summary>Any puzzle, solved by a hand: "solve Gas1/fill-her-up".</summary>
    public IEnumerable<SceneStep> Solve(string name = "Bathroom1/first-shower") => Solve(name, withMud: false);

    private static IEnumerable<SceneStep> Solve(string name, bool withMud)
    {
        foreach (var step in LevelScenes.StartGame(name, withMud))
            yield return step;
        yield return Watch("look who is waiting", 2);
        yield return SeeWhole();
        foreach (var step in Solve(LevelScenes.PlanOf(name)))
            yield return step;
        foreach (var step in Hand.GoOn("Continue"))
            yield return step;
    }

    /// <summary>Any puzzle with any moves, up to its end, good or bad: "ending Gas1/fill-her-up: a in hat".</summary>
    public IEnumerable<SceneStep> Ending(string way = "Gas1/fill-her-up: a in hat")
    {
        var (name, moves) = way.Split(": ") is [var segment, var rest]
            ? (segment, rest.Split(", "))
            : throw new SceneFailure($"'{way}' names no moves. Write: Gas1/fill-her-up: a in hat");
        foreach (var step in LevelScenes.StartGame(name))
            yield return step;
        bool isDecided = false;
        Segment!.OnComplete += () => isDecided = true;
        yield return Watch("look who is waiting", 1);
        yield return SeeWhole();
        var plan = LevelScenes.PlanOf(name);
        foreach (var step in Make(moves, plan))
            yield return step;
        yield return Until(Flowing, () => isDecided, 40);
        yield return Watch(Joking, 1.4f);
        yield return Until(
            Looking,
            static () => Levels.InGameScreen is InGameScreen { CanPressReplay: true } && (!Segment!.WasSegmentCompletedSuccessfully || Hand.FindButton("Continue") is not null),
            8
        );
    }

    /// <summary>
    /// Any puzzle under any hand, clumsy ones too. Places are those of plans, and a way takes its seconds:
    /// "mouse Gas1/fill-her-up: press 0 8, to 9 -3 in 0.4, wait 1, release, a in hat, wait 2".
    /// </summary>
    public IEnumerable<SceneStep> Mouse(string way = "Gas1/fill-her-up: press 0 8, to 9 -3 in 0.4, wait 1, release, a in hat")
    {
        var (name, acts) = way.Split(": ") is [var segment, var rest]
            ? (segment, rest.Split(", "))
            : throw new SceneFailure($"'{way}' does nothing. Write: Gas1/fill-her-up: press 0 8, release");
        foreach (var step in LevelScenes.StartGame(name))
            yield return step;
        // He has learnt to drag long ago.
        ServicesHub.Instance.PlayerDataService.WasFirstSegmentCompleted = true;
        yield return Watch("look who is waiting", 1);
        yield return SeeWhole();
        var plan = LevelScenes.PlanOf(name);
        var at = Vector2.Zero;
        foreach (string act in acts)
        {
            string[] words = act.Split(' ');
            float Number(int word) => float.Parse(words[word], System.Globalization.CultureInfo.InvariantCulture);
            switch (words[0])
            {
                case "press":
                    at = new Vector2(Number(1), Number(2));
                    yield return Do(act, () => Pointer.Report(Seen(at.WithZ(0)), true));
                    break;
                case "to":
                    var (from, to, seconds) = (at, new Vector2(Number(1), Number(2)), words.Length > 4 ? Number(4) : 0.3f);
                    int moves = Math.Max(1, (int)(seconds * 60));
                    for (int i = 1; i <= moves; i++)
                    {
                        at = Vector2.Lerp(from, to, i / (float)moves);
                        yield return Do(act, () => Pointer.Report(Seen(at.WithZ(0)), true));
                        yield return Watch(act, 1 / 60f);
                    }
                    break;
                case "release":
                    yield return Do(act, () => Pointer.Report(Seen(at.WithZ(0)), false));
                    break;
                case "wait":
                    yield return Watch(act, Number(1));
                    break;
                default:
                    foreach (var step in Make([act], plan))
                        yield return step;
                    break;
            }
        }
        yield return Watch(Joking, 3);
    }

    /// <summary>What lies between the last move and the next: the liquid is on its way, people take it, and the report comes.</summary>
    public const string Flowing = "it gets there", Joking = "see what happens", Looking = "he can go on";

    /// <summary>A puzzle with mud, which no player meets yet: "mud Spare/two-lumps".</summary>
    public IEnumerable<SceneStep> Mud(string name = "Spare/mud-cap") => Solve(name, withMud: true);

    /// <summary>Two puzzles go wrong and are tried again: a shower for the plumber, and water where fire is wanted.</summary>
    public IEnumerable<SceneStep> LostSegments() =>
        Join(
            Begin(LevelType.LevelFebruaryGas1),
            Plug("Hose a", "car"),
            Hand.GoOn("Restart"),
            [Check("the hose hangs free again", static () => !Part("Hose a").GetBelow<CorrugatedHose>()!.FreeConnector!.IsConnected), Watch("liquid comes anew", 1)],
            Plug("Hose a", "hat"),
            Hand.GoOn("Try again"),
            Plug("Hose a", "car"),
            Hand.GoOn("Continue"),
            Begin(LevelType.LevelFebruaryBBQ1),
            Plug("Hose a", "grill"),
            Hand.GoOn("Try again"),
            [Check("a mistake costs a star", static () => Levels.LevelMistakes!.GetStarsCountForLevel() == 2)]
        );

    /// <summary>The player restarts a puzzle in the moment in which the liquid arrives: it is won, and counts once.</summary>
    public IEnumerable<SceneStep> RestartTooLate() =>
        Join(
            Begin(LevelType.LevelFebruaryGas1),
            [
                Do("he presses \"Restart\"", static () => Hand.Click(Hand.FindButton("Restart")!)),
                Watch("the picture begins to change", 0.1f),
                Do("the liquid arrives", static () => Segment!.Complete(true, BaseConnector.LiquidType.Water)),
            ],
            Hand.GoOn("Continue")
        );

    /// <summary>The player wants to skip a lost puzzle for an advert, finds none and tries again. One that comes then is not shown.</summary>
    public IEnumerable<SceneStep> FilmTooLate() =>
        Join(
            Begin(LevelType.LevelFebruaryGas1),
            [Do("no film is there", static () => AdvertisingManager.Instance!.LockAd(AdModule.RewardedVideo, "scene"))],
            Plug("Hose a", "hat"),
            Hand.GoOn("Skip"),
            [
                Do("he tries again", static () => Hand.Click(Hand.FindButton("Try again")!)),
                Watch("the picture begins to change", 0.1f),
                Do("a film arrives", static () => AdvertisingManager.Instance!.UnlockAd(AdModule.RewardedVideo, "scene")),
                Watch("it is not shown", 0.5f),
                Check("he plays on", static () => !AdvertisingManager.Instance!.IsFullScreenAdShowing),
            ]
        );

    /// <summary>Two puzzles in which wheels turn the pipes.</summary>
    public IEnumerable<SceneStep> Wheels() =>
        Join(Begin(LevelType.LevelFebruaryBathroom2), Touch("Valve herwheel"), Hand.GoOn("Continue"), Touch("Valve wheel"), Plug("Hose a", "inlet"), Hand.GoOn("Continue"));

    /// <summary>Two puzzles with rods to pull. One rod lies across the way of another, which only knocks until it is out.</summary>
    public IEnumerable<SceneStep> Rods() =>
        Join(
            Begin(LevelType.LevelFebruaryBank1),
            Touch("Pin gold"),
            Hand.GoOn("Continue"),
            Begin(LevelType.LevelFebruaryBank2),
            Touch("Pin gold"),
            [Check("it is held", static () => !Part("Pin gold").GetBelow<PinStickHandler>()!.IsReleased), Watch("it falls back", 1)],
            Touch("Pin blue"),
            Touch("Pin gold"),
            Hand.GoOn("Continue")
        );

    /// <summary>From a level home to the menu, back to play, and home again.</summary>
    public IEnumerable<SceneStep> HomeAndBack() =>
        Join(
            Begin(LevelType.LevelFebruaryKitchen1),
            Hand.GoOn("Home"),
            Hand.GoOn("PLAY"),
            [Until("a segment is there", static () => Segment is not null), Watch("look who is waiting", 2)],
            Hand.GoOn("Home"),
            [Until("the menu is there", static () => Find<MenuScreen>("Menu") is { IsRunning: true, IsInteractable: true })]
        );

    /// <summary>A puzzle without a room: the plumber alone, and two jars that want different liquids.</summary>
    public IEnumerable<SceneStep> RoomlessSegment() =>
        Join(
            Begin(LevelType.LevelFebruaryLab3),
            Plug("Hose b", "high"),
            Hand.GoOn("Try again"),
            Plug("Hose a", "high"),
            Plug("Hose b", "low"),
            Hand.GoOn("Continue")
        );

    private static IEnumerable<SceneStep> Begin(LevelType level)
    {
        if (GameManager.InstanceIfExist is null)
            Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Segment is not null);
        yield return Do($"{level}", () => JumpTo(level));
        yield return Watch("look who is waiting", 2);
    }

    private static void JumpTo(LevelType level)
    {
        var player = ServicesHub.Instance.PlayerDataService;
        for (player.CurrentLevel = 1; Levels.CurrentLevelType != level && !Levels.AreLevelsOnRepeat; Levels.Initialize())
            player.CurrentLevel++;
        Levels.UaJumpToLevel(player.CurrentLevel);
    }

    private static T Find<T>(string name)
        where T : Component
    {
        var all = new List<T>();
        UiManager.Instance!.GetBelow(all, evenInactive: true);
        return all.Find(one => one.Owner.Name == name)!;
    }
}
