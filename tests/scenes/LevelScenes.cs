using Kvor.Services;
using Quellan.Data;

namespace Scenes;

/// <summary>Any level, while its plans are edited: each change is seen at once.</summary>
public sealed class LevelScenes : SceneBook
{
    /// <summary>To be played: "level Bathroom2", or from one of its segments, "level Bathroom2/wheel-first".</summary>
    public IEnumerable<SceneStep> Level(string name = "Bathroom1")
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        Begin(name);
        yield return Watch("play it", 3);
    }

    /// <summary>One segment alone, with nothing over it.</summary>
    public IEnumerable<SceneStep> Segment(string name = "Bathroom1/first-shower")
    {
        Stage.Camera();
        Begin(name);
        yield return Watch("it begins", 1);
    }

    private static void Begin(string name)
    {
        var (number, level, segment) = Find(name);
        ServicesHub.Instance.PlayerDataService.CurrentLevel = number;
        var levels = (LevelService)ServicesHub.Instance.LevelService;
        levels.Initialize();
        levels.PreloadLevel(level, segment);
    }

    private static (int Number, LevelType Level, int Segment) Find(string name)
    {
        var data = DataHub.Instance;
        int number = 0;
        foreach (var group in data.Levels.SequenceLevelsGroups)
            foreach (var level in Assets.Load<GroupLevelsData>(data.Levels.GetGroupLevelsDataPath(group))!.levelsGroupInfo.levels)
            {
                number++;
                var segments = Assets.Load<LevelData>(data.Levels.GetLevelDataPath(level))!.LevelSegments;
                int found = segments.FindIndex(segment => data.Segments.GetLevelSegmentTemplatePath(segment.segmentType)!.StartsWith($"Levels/{name}", StringComparison.Ordinal));
                if (found >= 0)
                    return (number, level, found);
            }
        throw new SceneFailure($"No level has a segment in content/Levels/{name}.");
    }
}
