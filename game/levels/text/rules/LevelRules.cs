using Quellan.Data;

namespace Quellan.Plans;

/// <summary>Levels and their order: whoever plays through all groups must never come to nothing.</summary>
internal static class LevelRules
{
    public static IEnumerable<string> Find()
    {
        var levels = DataHub.Instance.Levels;
        foreach (var group in levels.SequenceLevelsGroups)
            if (Load<GroupLevelsData>(() => levels.GetGroupLevelsDataPath(group)) is not { } data)
                yield return $"{group} has no path in Data/Levels/Data_Levels under which its levels stand.";
            else
                foreach (var type in data.levelsGroupInfo.levels.Where(type => !levels.LevelsDataPaths.ContainsKey(type)))
                    yield return $"{type} of {group} has no path in Data/Levels/Data_Levels under which it stands.";
        foreach (var (type, path) in levels.LevelsDataPaths)
        foreach (
            string fault in Assets.Load<LevelData>(path.path) is { } level ? Find(level) : [$"does not stand in content/{path.path}.yaml."]
        )
            yield return $"{type} {fault}";
        // Plans count from the middle of the picture.
        if (Assets.Load<GameManager>("Scenes/Game")?.GameRoot is { } root && !IsInMiddle(root))
            yield return "Scenes/Game: levels stand below the game root, which must be at the origin, neither turned nor scaled.";
        if (FirstSegment(levels) is { } first)
            foreach (string fault in SegmentRules.FindInFirst(first))
                yield return fault;
    }

    internal static bool IsInMiddle(Transform place) =>
        place.Position == Vector3.Zero && place.Rotation == Quaternion.Identity && place.LocalScale == Vector3.One;

    private static SegmentPlan? FirstSegment(LevelsData levels) =>
        levels.SequenceLevelsGroups is [var group, ..]
        && Load<GroupLevelsData>(() => levels.GetGroupLevelsDataPath(group))?.levelsGroupInfo.levels is [var type, ..]
        && Load<LevelData>(() => levels.GetLevelDataPath(type))?.LevelSegments is [var segment, ..]
            ? Assets.Load<SegmentPlan>(DataHub.Instance.Segments.GetLevelSegmentTemplatePath(segment.segmentType) ?? "")
            : null;

    private static IEnumerable<string> Find(LevelData level)
    {
        if (level.LevelSegments.Count == 0)
            yield return "has no segments.";
        if (!level.IsSpecialLevelTheme || DataHub.Instance.ThemesData.GetThemeInfoByType(level.ThemeType) is null)
            yield return "needs a theme: 'isSpecialLevelTheme: yes', and a 'themeType'.";
        foreach (var segment in level.LevelSegments)
            if (
                DataHub.Instance.Segments.GetLevelSegmentTemplatePath(segment.segmentType) is not { } path
                || Assets.Load<LevelSegmentBase>(path) is null
            )
                yield return $"has a segment {segment.segmentType} without a template.";
    }

    private static T? Load<T>(Func<string> path)
        where T : Asset
    {
        try
        {
            return Assets.Load<T>(path());
        }
        catch (KeyNotFoundException)
        {
            return null;
        }
    }
}
