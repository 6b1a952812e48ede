using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;

namespace Scenes;

/// <summary>The player in the town: he builds between two levels, and looks around from the menu.</summary>
public sealed class TownVisitScenes : SceneBook
{
    /// <summary>After a won level, with so many things built already: the next one is chosen, and the way goes on.</summary>
    public IEnumerable<SceneStep> TownVisit(string built = "0")
    {
        foreach (var step in Begin(int.Parse(built, System.Globalization.CultureInfo.InvariantCulture)))
            yield return step;
        yield return Do("a level is won", () => GameManager.Instance!.Sequencer!.SetState(State.BuilderUnlock, suspendCurrent: false, StateExitType.Exit));
        yield return Watch("he comes to the town", 3);
        yield return Until("he can choose", static () => Hand.FindButton("Plate") is not null, 8);
        yield return Watch("he thinks", 1.5f);
        yield return Do("he tries one look", static () => Hand.Click(Hand.FindButton("Plate")!));
        yield return Watch("it grows", 1.2f);
        yield return Do("he takes it", static () => Hand.Click(Hand.FindButton("Action")!));
        yield return Watch("it comes", 6);
        yield return Until("he may go on", static () => Hand.FindButton("CONTINUE") is not null, 8);
        yield return Watch("he looks at it", 1);
        yield return Do("he goes on", static () => Hand.Click(Hand.FindButton("CONTINUE")!));
        yield return Watch("the town is left", 2);
    }

    /// <summary>From the menu: he looks around, touches a building, gets a decoration, and goes back.</summary>
    public IEnumerable<SceneStep> TownFreeLook(string built = "5")
    {
        foreach (var step in Begin(int.Parse(built, System.Globalization.CultureInfo.InvariantCulture)))
            yield return step;
        yield return Do("the menu", static () => GameManager.Instance!.Sequencer!.SetState(State.Main, suspendCurrent: false, StateExitType.Exit));
        yield return Watch("it comes", 1);
        foreach (var step in Hand.GoOn("City"))
            yield return step;
        yield return Watch("the town", 1);
        yield return Do("he touches a building", static () => Pointer.Report(Screen.Size / 2, true));
        yield return Do("and lets go", static () => Pointer.Report(Screen.Size / 2, false));
        yield return Watch("it is seen from near", 1.5f);
        yield return Do("he touches again", static () => Pointer.Report(Screen.Size / 2, true));
        yield return Do("and lets go", static () => Pointer.Report(Screen.Size / 2, false));
        yield return Watch("all is seen again", 1.5f);
        foreach (var step in Hand.GoOn("Close"))
            yield return step;
        yield return Until("he is back in the menu", static () => Hand.FindButton("PLAY") is not null, 5);
        yield return Watch("the menu", 1);
    }

    /// <summary>The game runs, and its first things stand in the town.</summary>
    private static IEnumerable<SceneStep> Begin(int built)
    {
        Preferences.DeleteAll();
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => GameManager.InstanceIfExist?.Sequencer is not null, 20);
        var storage = new ItemsUnlockStorage();
        foreach (var item in BuilderData.Instance.ItemsUnlockOrder.Take(built))
            storage.UnlockVariantId(item.Id, item.Variants[0].VariantId);
        ServicesHub.Instance.PlayerDataService.CurrentLevel = 3;
        Services.StatisticsManager!.CurrentLevelNumber = 3;
        if (built > 0)
            CustomPrefs.SetBool(Kvor.Services.PrefsKeys.Builder.WasBuilderShown, true);
    }
}
