using Modules.General;
using Quellan.Data;

/// <summary>The active group: found by the player's level number, which walks through the groups again and again.</summary>
public sealed partial class LevelService
{
    /// <summary>Found in this run. They are left out, and nobody looks at them again.</summary>
    private readonly HashSet<LevelType> damagedLevels = [];

    private LevelGroupCache levelGroupCache;

    public bool GetIsBonusLevel(int levelIndexInGroup) => LevelsInfoCache[levelIndexInGroup].isBonus;

    public bool GetIsGasLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Gas);

    public bool GetIsFireLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Fire);

    public bool GetIsBbqLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.BBQ);

    public bool GetIsThiefLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Thief);

    public void GetGroupLevelsProgress(out int currentGroupLevelIndex, out int maxLevels) =>
        (currentGroupLevelIndex, maxLevels) = (levelGroupCache.currentLevelIndexInGroup, levelGroupCache.activeGroup.levels.Count);

    private bool Is(int levelIndexInGroup, LevelContentType type) => LevelsInfoCache[levelIndexInGroup].levelSpecialType == type;

    private void SetActualActiveLevelGroup()
    {
        var groups = ReadGroups();
        var (groupIndex, levelIndex) = GetActiveGroup(groups, Math.Max(playerDataService.CurrentLevel, 1) - 1);
        var levels = groups[groupIndex % groups.Count].ConvertAll(level => FindPlayable(groups, level));

        AreLevelsOnRepeat = groupIndex >= groups.Count;
        levelGroupCache = CreateLevelGroupCache(levels, groupIndex, levelIndex, AreLevelsOnRepeat);
        // The shuffle may have put another level first; what a group is about was decided by its authors.
        CurrentGroupContentType = ReadInfo(levels[0]).levelSpecialType;
        NextGroupContentType = ReadInfo(FindPlayable(groups, groups[(groupIndex + 1) % groups.Count][0])).levelSpecialType;
    }

    /// <summary>In place of a damaged level comes the next one that is whole, so that all others keep their numbers.</summary>
    private LevelType FindPlayable(List<List<LevelType>> groups, LevelType level)
    {
        if (CanBePlayed(level))
            return level;
        List<LevelType> all = [.. groups.SelectMany(static levels => levels)];
        int place = all.IndexOf(level);
        for (int i = 1; i < all.Count; i++)
            if (all[(place + i) % all.Count] is var other && CanBePlayed(other))
                return other;
        throw new InvalidOperationException("There is nothing to play: no level of content/Data/Levels/Data_Levels.yaml loads.");
    }

    private bool CanBePlayed(LevelType type)
    {
        if (damagedLevels.Contains(type))
            return false;
        if (FindLevel(type) is { LevelSegments.Count: > 0 })
            return true;
        Log.Error($"{type} is left out: there is no level with segments in content/{DataHub.Instance.Levels.GetLevelDataPath(type)}.yaml.");
        damagedLevels.Add(type);
        return false;
    }

    /// <returns>The group's place in the walk, which goes on counting over all passes, and the level's place in the group.</returns>
    private static (int Group, int Level) GetActiveGroup(List<List<LevelType>> groups, int levelIndex)
    {
        int all = groups.Sum(static levels => levels.Count);
        int group = levelIndex / all * groups.Count;
        levelIndex %= all;
        for (; levelIndex >= groups[group % groups.Count].Count; group++)
            levelIndex -= groups[group % groups.Count].Count;
        return (group, levelIndex);
    }

    private static LevelGroupCache CreateLevelGroupCache(List<LevelType> levels, int groupIndex, int currentLevelIndexInGroup, bool isRandom)
    {
        // A copy: the authored order is needed again. The same group comes in the same order after a restart of the game.
        var order = new List<LevelType>(levels);
        if (isRandom)
            order.Shuffle(new Random(groupIndex).Next);
        return new LevelGroupCache
        {
            activeGroup = new LevelsGroupInfo { levels = order },
            levelsInfoCache = order.ConvertAll(ReadInfo),
            currentLevelIndexInGroup = currentLevelIndexInGroup,
            currentGroupIndex = groupIndex,
        };
    }

    /// <summary>All groups that have levels, in the order of play.</summary>
    public static List<List<LevelType>> ReadGroups()
    {
        var data = DataHub.Instance.Levels;
        var groups = data.AbSequenceLevelsGroups is { Count: > 0 } tested
            ? tested.ConvertAll(static group => group.levels)
            : data.SequenceLevelsGroups.ConvertAll(ReadGroup);
        groups = groups.ConvertAll(levels => levels.FindAll(level => !data.LeftOut.Contains(level)));
        groups.RemoveAll(static levels => levels.Count == 0);
        return groups.Count > 0 ? groups : throw new InvalidOperationException("There is nothing to play: name groups with levels in content/Data/Levels/Data_Levels.yaml.");
    }

    private static List<LevelType> ReadGroup(GroupLevelsType type)
    {
        string path = DataHub.Instance.Levels.GetGroupLevelsDataPath(type);
        if (Assets.Load<GroupLevelsData>(path) is not { } data)
        {
            Log.Error($"{type} is left out: there are no levels in content/{path}.yaml.");
            return [];
        }
        var levels = data.levelsGroupInfo.levels;
        Assets.Unload(data);
        return levels;
    }

    private static LevelCacheInfo ReadInfo(LevelType type)
    {
        var level = FindLevel(type)!;
        var info = new LevelCacheInfo(level);
        Assets.Unload(level);
        return info;
    }
}
