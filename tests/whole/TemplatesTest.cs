using System.Reflection;
using Kvor.Gui;
using Kvor.Services;
using Kvor.Town;
using Modules.General;
using Modules.UiKit;
using Quellan.Game;
using Scenes;

namespace Tests;

/// <summary>
/// Every screen and popup of the game comes and goes, again and again. One that does not report locks the interface for ever, and what each visit leaves
/// behind adds up over an evening.
/// </summary>
public sealed class TemplatesTest : EngineTest
{
    private const float Longest = 3;
    private const int Rounds = 20;
    private const double Step = 1 / 30.0;

    private static readonly List<FieldInfo> staticEvents =
    [
        .. ((Type[])[typeof(Component), typeof(UiManager), typeof(GameManager)])
            .SelectMany(static one => one.Assembly.GetTypes())
            .Where(static type => !type.ContainsGenericParameters)
            .SelectMany(static type => type.GetEvents(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(static told => told.DeclaringType!.GetField(told.Name, BindingFlags.Static | BindingFlags.NonPublic))
            .OfType<FieldInfo>(),
    ];

    private static UiManager Manager => UiManager.Instance!;

    private static ServicesHub Hub => ServicesHub.Instance;

    public static TheoryData<string> Keys => [.. Showings.Keys];

    [Theory]
    [MemberData(nameof(Keys))]
    public void It_comes_and_goes_in_time_and_leaves_nothing_behind(string key)
    {
        StartGame();
        Dictionary<string, int> before = [];
        for (int round = 1; round <= Rounds; round++)
        {
            // The interface goes on while the game rests.
            Time.Scale = round % 2;
            Visit(key);
            // The first visits make what is kept for the next.
            if (round == 4)
                before = Count();
        }
        Assert.Empty(Count().Where(now => now.Value > before.GetValueOrDefault(now.Key)).Select(now => $"{now.Value - before.GetValueOrDefault(now.Key)} {now.Key}"));
    }

    /// <summary>Two things are won, and the second is presented as soon as the first was seen.</summary>
    [Fact]
    public void A_popup_may_follow_itself()
    {
        StartGame();
        int seen = 0;
        Present();
        WaitUntil("both were seen", () => seen == 2, 2 * Longest);

        void Present()
        {
            var popup = Manager.PopupManager.Show<UiPopupUnlock>(UiPopupType.Unlock, new PopupUnlockSettings { RewardAmount = 5, OnScreenHide = Seen }, null)!;
            popup.AddShownCallback(popup.Hide);
        }

        void Seen()
        {
            if (++seen < 2)
                Present();
        }
    }

    /// <summary>It covers the game, and nothing on it can be pressed.</summary>
    [Fact]
    public void What_announces_something_closes_itself_whoever_opened_it()
    {
        StartGame();
        Manager.Show(UiPopupType.Common, null, null);
        WaitUntil("it is gone", static () => Manager.PopupManager.ActiveItems.Count == 0);
    }

    /// <summary>It begins behind the title, or, for whoever has played before, when he leaves the menu: before its screen was ever there.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_first_level_after_a_start_is_announced_like_all_others(int earlierRuns)
    {
        Preferences.Set("was_first_segment_completed", 1);
        Preferences.Set("was_privacy_popups_shown", 1);
        Preferences.Set(RunsCounterState.RUNS_KEY, earlierRuns);
        Assets.Load<SceneObject>("Scenes/Title")!.Copy();
        WaitUntil("the title is gone", static () => TitleScreen.Instance is null && UiManager.Instance is not null, 20);
        if (earlierRuns > 0)
        {
            WaitUntil("the menu is there", static () => Manager.ScreenManager.ActiveItem is MenuScreen { IsInteractable: true });
            GameManager.Instance!.Sequencer!.ExecuteTransition(Transition.ToGameplay);
        }
        WaitUntil("its picture is seen", static () => Manager.PopupManager.ActiveItem is UiAnnouncerPopup);
    }

    /// <summary>A state whose screen never comes is never left.</summary>
    [Fact]
    public void Every_state_of_the_game_has_its_template()
    {
        StartGame();
        var flow = (FlowSequencer)GameManager.Instance!.Sequencer!;
        Assert.DoesNotContain(
            flow.States.Select(static state => state.TemplateAlias),
            static key => key is not (null or "$runs") && !Manager.ScreenManager.ContainsItem(key) && !Manager.PopupManager.ContainsItem(key)
        );
    }

    private static void StartGame() => Showings.Begin(static condition => WaitUntil("the game runs", condition, 20));

    private static void Visit(string key)
    {
        if (Manager.ScreenManager.ContainsItem(key))
        {
            Manager.Show(key, Showings.SettingsOf(key), null);
            WaitUntil($"{key} is there", static () => Manager.ScreenManager.ActiveItem is { IsInteractable: true });
            bool isGone = false;
            Manager.ScreenManager.HideCurrent(null, () => isGone = true);
            WaitUntil($"{key} is gone", () => isGone);
            Assert.Empty(Manager.ScreenManager.CurrentlyAnimatingItems);
            return;
        }
        var popup = Manager.PopupManager.Show<UiPopup>(key, Showings.SettingsOf(key), null)!;
        bool isShown = false, isHidden = false;
        popup.AddShownCallback(() => isShown = true);
        WaitUntil($"{key} is there", () => isShown);
        Manager.Hide(key, null, () => isHidden = true);
        WaitUntil($"{key} is gone", () => isHidden);
        Assert.False(popup.Owner.IsActive);
        Assert.Null(Manager.PopupManager.ActiveItem);
    }

    private static void WaitUntil(string what, Func<bool> condition, float seconds = Longest)
    {
        for (double passed = 0; !condition(); passed += Step)
        {
            Assert.True(passed < seconds, $"Not within {seconds} s: {what}.");
            NativeHost.CatchUp();
            Beside.CatchUp();
            Frame(Step);
        }
    }

    /// <summary>What lives, who listens to it or to what is always there, and what is heard.</summary>
    private static Dictionary<string, int> Count()
    {
        // What is destroyed lives until the end of a frame.
        Frame(0);
        var counts = new Dictionary<string, int>();
        var all = new List<Component>();
        World.All(all, evenInactive: true);
        // The level below goes on: its liquid comes and goes.
        var level = ((LevelService)Hub.LevelService).ActiveLevel!.Transform;
        foreach (var one in all.Where(one => !one.Transform.IsWithin(level) && one.Get<AudioSource>() is null or { IsLooping: true }))
        {
            Add($"{one.GetType().Name}", 1);
            CountListeners(one);
            if (one is AudioSource { IsPlaying: true })
                Add($"sound of {one.Get<AudioSource>()!.Clip?.Name}", 1);
        }
        foreach (var service in typeof(ServicesHub).GetProperties(BindingFlags.Instance | BindingFlags.Public).Select(static one => one.GetValue(Hub)!))
            if (service is not Component)
                CountListeners(service);
        foreach (var told in staticEvents)
            AddListeners(told, null);
        return counts;

        void Add(string what, int count) => counts[what] = counts.GetValueOrDefault(what) + count;

        void AddListeners(FieldInfo told, object? thing) =>
            Add($"listeners of {(thing?.GetType() ?? told.DeclaringType)!.Name}.{told.Name}", ((Delegate?)told.GetValue(thing))?.GetInvocationList().Length ?? 0);

        // Events often stand in an object of their own.
        void CountListeners(object thing)
        {
            foreach (var field in FieldsOf(thing.GetType()))
                if (field.FieldType.IsSubclassOf(typeof(Delegate)))
                    AddListeners(field, thing);
                else if (field.FieldType.Name.EndsWith("Events", StringComparison.Ordinal) && field.GetValue(thing) is { } events)
                    CountListeners(events);
        }
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
    }
}
