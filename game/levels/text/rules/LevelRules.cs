using Quellan.Data;

namespace Quellan.Plans;

/// <summary>Levels and their order: whoever plays through all groups must never come to nothing.</summary>
public static class LevelRules
{
    private const string Settings = "Data/Levels/Data_Levels";
    private const string Segments = "Data/LevelSegments/Data_LevelSegments";
    private const string GameScene = "Scenes/Game";

    /// <summary>Who comes into a room, and what happens there, is decided by the kind of the level.</summary>
    private static readonly Dictionary<string, LevelContentType> kindsOfRooms = new()
    {
        ["Bathroom"] = LevelContentType.Bathroom,
        ["Kitchen"] = LevelContentType.Fire,
        ["BBQ"] = LevelContentType.BBQ,
        ["Bank"] = LevelContentType.Thief,
        ["Gas"] = LevelContentType.Gas,
        ["Farm"] = LevelContentType.Pig,
        ["Lab"] = LevelContentType.Lab,
        ["Dungeon"] = LevelContentType.Dungeon,
    };

    /// <summary>Each names the file.</summary>
    public static IEnumerable<string> Find()
    {
        var levels = DataHub.Instance.Levels;
        foreach (var group in levels.SequenceLevelsGroups)
            if (PathOf(() => levels.GetGroupLevelsDataPath(group)) is not { } path)
                yield return Tell(Settings, $"groupsLevelsDataPaths: there is no path to the levels of {group}.");
            else if (FaultOf<GroupLevelsData>(Settings, group, path) is { } fault)
                yield return fault;
            else
                foreach (var type in Assets.Load<GroupLevelsData>(path)?.levelsGroupInfo.levels.Where(type => !levels.LevelsDataPaths.ContainsKey(type)) ?? [])
                    yield return Tell(Settings, $"levelsDataPaths: there is no path to {type}, which {group} contains.");
        foreach (var (type, info) in DataHub.Instance.Segments.TemplatePaths)
            if (FaultOf<LevelSegmentBase>(Segments, type, info.path) is { } fault)
                yield return fault;
        foreach (var (type, info) in levels.LevelsDataPaths)
            if (FaultOf<LevelData>(Settings, type, info.path) is { } fault)
                yield return fault;
            else if (Assets.Load<LevelData>(info.path) is { } level)
                foreach (string wrong in Find(level))
                    yield return Tell(info.path, wrong);
        // Plans count from the middle of the picture.
        if (Assets.Load<GameManager>(GameScene)?.GameRoot is { } root && !IsInMiddle(root))
            yield return Tell(GameScene, $"{root.Name}: levels stand below it, so it must be at the origin, neither turned nor scaled.");
        if (FirstSegment(levels) is { } first && Assets.Load<SegmentPlan>(first) is { } plan)
            foreach (var fault in SegmentRules.FindInFirst(plan))
                yield return fault.In(first);
    }

    internal static bool IsInMiddle(Transform place) =>
        place.Position == Vector3.Zero && place.Rotation == Quaternion.Identity && place.LocalScale == Vector3.One;

    /// <summary>The path of its plan.</summary>
    private static string? FirstSegment(LevelsData levels) =>
        levels.SequenceLevelsGroups is [var group, ..]
        && Load<GroupLevelsData>(PathOf(() => levels.GetGroupLevelsDataPath(group)))?.levelsGroupInfo.levels is [var type, ..]
        && Load<LevelData>(PathOf(() => levels.GetLevelDataPath(type)))?.LevelSegments is [var segment, ..]
            ? DataHub.Instance.Segments.GetLevelSegmentTemplatePath(segment.segmentType)
            : null;

    private static IEnumerable<string> Find(LevelData level)
    {
        if (level.LevelSegments.Count == 0)
            yield return "levelSegments: a level needs one at least.";
        if (!level.IsSpecialLevelTheme || level.ThemeType == ThemeType.None || DataHub.Instance.ThemesData.GetThemeInfoByType(level.ThemeType) is null)
            yield return "themeType: a level needs a theme, such as First, and 'isSpecialLevelTheme: yes'.";
        foreach (var segment in level.LevelSegments)
            if (
                DataHub.Instance.Segments.GetLevelSegmentTemplatePath(segment.segmentType) is { } path
                && Assets.Load<SegmentPlan>(path) is { } plan
                && kindsOfRooms.TryGetValue(plan.Room, out var kind)
                && kind != level.LevelSpecialType
            )
                yield return $"levelSpecialType: {PlanFolder.NameOf(path)} plays in the room {plan.Room}, so this must be {kind}.";
    }

    private static string Tell(string path, string fault) => new PlanFault(0, fault).In(path);

    /// <summary>What one of the settings' names leads to. Nothing where it is there, or has complained itself.</summary>
    private static string? FaultOf<T>(string settings, Enum name, string path)
        where T : class =>
        Assets.Load<T>(path) is null && Assets.FindFault(path, typeof(T)) is { } fault ? $"{Assets.PlaceOf(settings, $"{name}")}: {fault}" : null;

    private static T? Load<T>(string? path)
        where T : class => path is null ? null : Assets.Load<T>(path);

    private static string? PathOf(Func<string> path)
    {
        try
        {
            return path();
        }
        catch (KeyNotFoundException)
        {
            return null;
        }
    }
}
