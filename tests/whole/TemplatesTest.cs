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

    private static UiManager Manager => UiManager.Instance!;

    private static ServicesHub Hub => ServicesHub.Instance;

    public static TheoryData<string> Keys
    {
        get
        {
            var manager = Assets.Load<UiManager>("Prefabs/Gui/UiManager")!;
            return [.. manager.ScreenManager.ItemsTemplates.Keys, .. manager.PopupManager.ItemsTemplates.Keys];
        }
    }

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

    private static void StartGame()
    {
        Preferences.Set("was_privacy_popups_shown", 1);
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        WaitUntil("the game runs", static () => Hub.LevelService.ActiveLevel?.ActiveSegment is not null, 20);
        // Nobody reacts to what closes here.
        var flow = GameManager.Instance!.Sequencer!;
        flow.SetState(flow.CreateState("rests", null, null), suspendCurrent: false, StateExitType.Exit);
        Manager.ScreenManager.HideCurrent(null, null);
        WaitUntil("all have gone", static () => Manager.ScreenManager.CurrentlyAnimatingItems.Count == 0 && Manager.PopupManager.ActiveItems.Count == 0);
    }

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
            Frame(Step);
        }
    }

    /// <summary>What lives, who listens to it, and what is heard.</summary>
    private static Dictionary<string, int> Count()
    {
        var counts = new Dictionary<string, int>();
        var all = new List<Component>();
        World.All(all, evenInactive: true);
        // The level below goes on: its liquid comes and goes.
        var level = ((LevelService)Hub.LevelService).ActiveLevel!.Transform;
        foreach (var one in all.Where(one => !one.Transform.IsWithin(level) && one.Get<AudioSource>() is null or { IsLooping: true }))
        {
            Add($"{one.GetType().Name}", 1);
            foreach (var field in FieldsOf(one.GetType()))
                Add($"listeners of {one.GetType().Name}.{field.Name}", ((Delegate?)field.GetValue(one))?.GetInvocationList().Length ?? 0);
            if (one is AudioSource { IsPlaying: true })
                Add($"sound of {one.Get<AudioSource>()!.Clip?.Name}", 1);
        }
        return counts;

        void Add(string what, int count) => counts[what] = counts.GetValueOrDefault(what) + count;
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.FieldType.IsSubclassOf(typeof(Delegate)))
                    yield return field;
    }
}
