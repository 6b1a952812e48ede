using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Modules.UiKit;
using PrefsKeys = Kvor.Services.PrefsKeys;

namespace Scenes;

/// <summary>Town visits: the player builds between two levels, and looks around from the menu.</summary>
public sealed class TownVisitScenes : SceneBook
{
    private static IBuilderService Town => BuilderService.Service!;

    private static ICurrencyService Purse => ServicesHub.Instance.CurrencyService;

    private static ItemData Next => Town.UnlockService.FindNextItemDataToUnlock()!;

    /// <summary>After a won level, the player chooses how the next building looks: "town-visit 30" begins with thirty things built.</summary>
    public IEnumerable<SceneStep> TownVisit(string built = "0") => Begin(built, level: 3).Concat(TryLook()).Concat(TakeLook());

    /// <summary>The player is called away at the result of a level, and again while he chooses a building. His stars stay his, and he is asked anew after the next level.</summary>
    public IEnumerable<SceneStep> TownInterrupted() =>
        Begin("3", level: 3)
            .Append(Do("the result of a level", static () => GameManager.Instance!.Sequencer!.SetState(State.ResultWin, suspendCurrent: false, StateExitType.Exit)))
            .Append(Do("he closes the game there, and plays on", static () => Services.StatisticsManager!.CurrentLevelNumber = 4))
            .Concat(TryLook())
            .Append(Do("he is called away", static () => Town.HideBuilder()))
            .Append(Check("what he has tried out is gone", static () => BuilderController.Instance!.QueryItem(Next.Id)!.itemGroup.Shown is null))
            .Append(Watch("he comes back", 2))
            .Concat(ChooseLook())
            .Concat(TakeLook());

    /// <summary>From the menu to the town: the player looks around, touches a building, gets a decoration, and goes back.</summary>
    public IEnumerable<SceneStep> TownFreeLook(string built = "12")
    {
        foreach (var step in Begin(built, level: 3).Concat(Hand.GoOn("City")))
            yield return step;
        yield return Watch("the town", 1);
        yield return Do("he touches a building", static () => Pointer.Report(Screen.Size / 2, true));
        yield return Do("and lets go", static () => Pointer.Report(Screen.Size / 2, false));
        yield return Watch("it is seen from near", 1.5f);
        yield return Do("he touches again", static () => Pointer.Report(Screen.Size / 2, true));
        yield return Do("and lets go", static () => Pointer.Report(Screen.Size / 2, false));
        yield return Until("decorations are offered", static () => Cell() is { Status: DecorObjectStatus.Incomplete } && Hand.FindButton("Refuse") is not null, 5);
        yield return Do("he tries one out", static () => Hand.Click(Cell().GetBelow<Button>()!));
        yield return Watch("it grows", 2);
        yield return Do("he gets it for a film", static () => Hand.Click(Hand.FindButton("Video")!));
        foreach (var step in Hand.SeeFilm())
            yield return step;
        yield return Until("it is his", static () => Town.DecorService.DecorObjects.Any(static one => one.ItemCompletedCount > 0));
        yield return Watch("it stays", 1.5f);
        yield return Check("he declines nothing any more", static () => Hand.FindButton("CONTINUE") is not null);
        yield return Do("he tries one out in another place", static () => Hand.Click(Cells().Last(static cell => cell.Status == DecorObjectStatus.Incomplete).GetBelow<Button>()!));
        yield return Watch("the camera goes there", 2);
        yield return Check("he sees it", static () => BuilderController.Instance!.BuilderCamera.WorldToViewport(LastToGet.DecorItems[0].Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 });
        yield return Do("he closes twice", static () =>
        {
            Town.HideBuilder();
            Town.HideBuilder();
        });
        yield return Until("he is back in the menu", static () => Hand.FindButton("PLAY") is not null, 5);
        yield return Watch("the menu", 1);
    }

    private static IEnumerable<SceneStep> TryLook() =>
        ChooseLook().Prepend(Do("a level is won", static () => GameManager.Instance!.Sequencer!.SetState(State.BuilderUnlock, suspendCurrent: false, StateExitType.Exit)));

    private static IEnumerable<SceneStep> ChooseLook()
    {
        yield return Until("he can choose", static () => Hand.FindButton("Plate") is not null, 10);
        yield return Watch("he thinks", 1.5f);
        yield return Do("he tries one look", static () => Hand.Click(Hand.FindButton("Plate")!));
        yield return Watch("it grows", 1.2f);
    }

    private static IEnumerable<SceneStep> TakeLook()
    {
        ItemData? wanted = null;
        yield return Do("he takes it", () =>
        {
            wanted = Next;
            Hand.Click(Hand.FindButton("Action")!);
        });
        yield return Until("it is paid and his", () => Purse.GetStars() == 0 && Town.UnlockService.GetUnlockedVariantId(wanted!.Id) == wanted.Variants[0].VariantId);
        yield return Until("he may go on", static () => Hand.FindButton("CONTINUE") is not null, 12);
        yield return Watch("he looks at it", 1);
        yield return Do("he goes on", static () => Hand.Click(Hand.FindButton("CONTINUE")!));
        yield return Watch("the town is left", 2);
        if (Town.Mode != BuilderMode.None)
        {
            yield return Until("decorations are offered", static () => Hand.FindButton("Refuse") is not null, 5);
            yield return Watch("he looks at them", 1.5f);
            yield return Do("he wants none", static () => Hand.Click(Hand.FindButton("Refuse")!));
            yield return Watch("the town is left", 2);
        }
        yield return Check("nobody is in the town any more", static () => Town.Mode == BuilderMode.None);
    }

    /// <summary>The menu, with so many things built.</summary>
    internal static IEnumerable<SceneStep> Begin(string built, int level, int look = 1)
    {
        Preferences.DeleteAll();
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => GameManager.InstanceIfExist?.Sequencer is not null, 20);
        var storage = new ItemsUnlockStorage();
        ItemData[] standing = [.. BuilderData.Instance.ItemsUnlockOrder.Take(int.Parse(built, System.Globalization.CultureInfo.InvariantCulture))];
        foreach (var item in standing)
            storage.UnlockVariantId(item.Id, item.Variants[Math.Min(look, item.Variants.Length) - 1].VariantId);
        // The models of a place's buildings lie in a folder of its name.
        foreach (string place in BuilderData.Instance.LocationIds)
            if (Array.Exists(standing, item => item.Variants[0].Model.Path.Contains($"/{place}/", StringComparison.OrdinalIgnoreCase)))
                new LocationsUnlockStorage().UnlockLocation(place);
        CustomPrefs.SetBool(PrefsKeys.Builder.WasBuilderShown, standing.Length > 0);
        yield return Do("the menu", static () =>
        {
            ServicesHub.Instance.LevelService.DisposeActiveLevel();
            GameManager.Instance!.Sequencer!.SetState(State.Main, suspendCurrent: false, StateExitType.Exit);
        });
        yield return Watch("it comes", 1);
        // Only now, or he would be asked whether he likes it.
        Services.StatisticsManager!.CurrentLevelNumber = ServicesHub.Instance.PlayerDataService.CurrentLevel = level;
    }

    private static DecorObject LastToGet => Town.DecorService.DecorObjects.Last(static one => one.Status == DecorObjectStatus.Incomplete);

    private static DecorCell Cell() => Cells()[0];

    private static List<DecorCell> Cells()
    {
        var cells = new List<DecorCell>();
        UiManager.Instance!.GetBelow(cells);
        return cells;
    }
}
