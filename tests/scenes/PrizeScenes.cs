using Kvor.Services;
using Modules.UiKit;

namespace Scenes;

/// <summary>What comes between the levels, in the game itself.</summary>
public sealed class PrizeScenes : SceneBook
{
    private static ILevelService Levels => ServicesHub.Instance.LevelService;

    private static string? Place => UiManager.Instance?.ScreenManager.ActiveItem?.ItemType;

    /// <summary>The first level is won: somebody knocks in a chest.</summary>
    public IEnumerable<SceneStep> FirstChest()
    {
        int owned = 0;
        return Join(
            Win(1),
            [Until("a chest", static () => Place == UiScreenType.SingleChest), Do("count", () => owned = Owned), Watch("it knocks", 2)],
            Hand.GoOn("OPEN"),
            [Check("he is mine at once", () => Owned == owned + 1), Watch("there he is", 2)],
            Hand.GoOn("GREAT!"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("once", () => Owned == owned + 1), Watch("he is in the lobby", 2)]
        );
    }

    /// <summary>After the second level it costs a film. Who wants none goes on with empty hands.</summary>
    public IEnumerable<SceneStep> RefusedChest()
    {
        int owned = 0;
        return Join(
            Win(2),
            [Until("a chest", static () => Place == UiScreenType.SingleChest), Do("count", () => owned = Owned), Watch("it knocks", 1)],
            Hand.GoOn("No thanks"),
            [Until("on to the menu", static () => Place == UiScreenType.Main), Check("nothing is won", () => Owned == owned)]
        );
    }

    private static int Owned => ServicesHub.Instance.ShopService.AllItems.Count(static item => item.IsUnlocked);

    /// <summary>Wins a level without playing it, and refuses more coins.</summary>
    private static IEnumerable<SceneStep> Win(int level)
    {
        if (GameManager.InstanceIfExist is null)
            Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("the game runs", static () => Levels.ActiveLevel?.ActiveSegment is not null, 10);
        yield return Do($"win level {level}", () =>
        {
            var player = ServicesHub.Instance.PlayerDataService;
            player.CurrentLevel = level;
            Modules.General.Services.StatisticsManager!.CurrentLevelNumber = level;
            Levels.Initialize();
            Levels.StopAndFinishLevel(isWin: true, 0);
        });
        foreach (var step in Hand.GoOn("No thanks"))
            yield return step;
    }

    private static IEnumerable<SceneStep> Join(params IEnumerable<SceneStep>[] parts) => parts.SelectMany(static part => part);
}
