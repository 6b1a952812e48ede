using Kvor.Services;
using Quellan.Data;
using Quellan.Plans;
using Quellan.Sand;

namespace Scenes;

/// <summary>Levels while their plans are edited: each change is seen at once.</summary>
public sealed class LevelScenes : SceneBook
{
    /// <summary>Any level, to be played: "level Bathroom2", or from one of its puzzles on, "level Bathroom2/wheel-first".</summary>
    public IEnumerable<SceneStep> Level(string name = "Bathroom1")
    {
        foreach (var step in StartGame(name))
            yield return step;
        yield return Watch("play it", 3);
    }

    /// <summary>A puzzle with sand that is three pictures high: the camera shows the way up, and comes down with the water.</summary>
    public IEnumerable<SceneStep> DeepSand()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        Begin("Swampy3/deep-sand");
        LevelSandHandler? sand = null;
        float Height() => GameManager.Instance!.GameCamera.Transform.Position.Y;
        yield return Until("the room", () => (sand = World.First<LevelSandHandler>()) is { CanDig: false });
        yield return Until("up to the pond", () => sand!.CanDig, 6);
        yield return Check("it is far up", () => Height() > 25);
        yield return Watch("look", 0.5f);
        Vector2[] way = [new(0, 42), new(5, 38), new(5, 34), new(-5, 30), new(-5, 20), new(5, 16), new(5, 0.5f)];
        for (int i = 1; i < way.Length; i++)
        {
            var (from, to) = (way[i - 1], way[i]);
            yield return Do("dig", () => sand!.Dig(from, to));
            yield return Watch("the water comes", 0.6f);
        }
        yield return Until("it has come down with the water", () => Height() < 8, 12);
        yield return Watch("who gets it?", 3);
    }

    /// <summary>The first puzzle with sand: a hand shows how to dig, until the player does it himself.</summary>
    public IEnumerable<SceneStep> FirstSand()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        var player = ServicesHub.Instance.PlayerDataService;
        player.WasFirstSegmentCompleted = true;
        Begin("Swampy1/dig-down");
        yield return Until("a hand and a few words", static () => World.First<TutorialAnnouncer>() is not null);
        yield return Watch("it digs", 3);
        yield return Do("he digs", static () =>
        {
            for (int y = 7; y >= 4; y--)
                Engine.Pointer.Report(GameManager.Instance!.GameCamera.WorldToScreen(new Vector3(3, y, 0)).Flat, isHeld: y > 4);
        });
        yield return Until("he knows", () => player.WasSandTutorialCompleted && World.First<TutorialAnnouncer>() is null, 0.5f);
    }

    /// <summary>Any puzzle alone, without buttons and counters: "segment Gas1/fill-her-up".</summary>
    public IEnumerable<SceneStep> Segment(string name = "Bathroom1/first-shower")
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        Begin(name);
        yield return Watch("it begins", 1);
    }

    /// <summary>The whole game, which begins with a segment of this name.</summary>
    /// <param name="withMud">As a remote test may decide.</param>
    internal static IEnumerable<SceneStep> StartGame(string name, bool withMud = false)
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        // It chooses the player's own level first.
        yield return Until("the game runs", static () => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null);
        ServicesHub.Instance.GameEventService.LevelEvents.ResetSublevel();
        Modules.General.Services.AbTestService.GetAbTestData().isMudTurnedOn = withMud;
        Begin(name);
    }

    internal static void Begin(string name)
    {
        var data = DataHub.Instance;
        if (Find(path => path.StartsWith(PlanFolder.PathOf(name), StringComparison.Ordinal)) is not { } place)
        {
            // A plan that is in no level yet is played in the place of another segment. Who comes into a room depends on the level.
            string path = PlanFolder.Paths.FirstOrDefault(path => path.StartsWith(PlanFolder.PathOf(name), StringComparison.Ordinal))
                ?? throw new SceneFailure($"There is no plan content/{PlanFolder.PathOf(name)}.");
            place = Find(other => RoomOf(other) == RoomOf(path)) ?? Find(static _ => true)!.Value;
            data.Segments.PutInPlace(SegmentsOf(place.Level)[place.Segment].segmentType, path);
        }
        // Until the scene is closed the game has no other level.
        data.Levels.UpdateAbTestValues(new AbTestData { levelsGroupsInfos = [new LevelsGroupInfo { levels = [place.Level] }] });
        var levels = (LevelService)ServicesHub.Instance.LevelService;
        levels.Initialize();
        levels.PreloadLevel(place.Level, place.Segment);
    }

    /// <summary>Of one segment: a level has several.</summary>
    internal static SegmentPlan PlanOf(string name) =>
        Assets.Load<SegmentPlan>(PlanFolder.PathOf(name)) ?? throw new SceneFailure($"There is no plan content/{PlanFolder.PathOf(name)}.yaml.");

    private static string? RoomOf(string path) => Assets.Load<SegmentPlan>(path)?.Room;

    private static (LevelType Level, int Segment)? Find(Predicate<string> isWanted)
    {
        var data = DataHub.Instance;
        foreach (var level in data.Levels.LevelsDataPaths.Keys)
        {
            int found = SegmentsOf(level).FindIndex(segment => isWanted(data.Segments.GetLevelSegmentTemplatePath(segment.segmentType)!));
            if (found >= 0)
                return (level, found);
        }
        return null;
    }

    private static List<LevelData.Segment> SegmentsOf(LevelType level) =>
        Assets.Load<LevelData>(DataHub.Instance.Levels.GetLevelDataPath(level))!.LevelSegments;
}
