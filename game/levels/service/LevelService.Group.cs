using Modules.General;
using Quellan.Data;

/// <summary>The active group: found by the player's level number, which walks through the groups again and again.</summary>
public sealed partial class LevelService
{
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
        var levels = groups[groupIndex % groups.Count];

        AreLevelsOnRepeat = groupIndex >= groups.Count;
        levelGroupCache = CreateLevelGroupCache(levels, groupIndex, levelIndex, AreLevelsOnRepeat);
        // The shuffle may have put another level first; what a group is about was decided by its authors.
        CurrentGroupContentType = ReadInfo(levels[0]).levelSpecialType;
        NextGroupContentType = ReadInfo(groups[(groupIndex + 1) % groups.Count][0]).levelSpecialType;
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
    private static List<List<LevelType>> ReadGroups()
    {
        var data = DataHub.Instance.Levels;
        var groups = data.AbSequenceLevelsGroups is { Count: > 0 } tested
            ? tested.ConvertAll(static group => group.levels)
            : data.SequenceLevelsGroups.ConvertAll(ReadGroup);
        groups.RemoveAll(static levels => levels.Count == 0);
        return groups.Count > 0 ? groups : throw new InvalidOperationException("There is nothing to play: name groups with levels in content/Data/Levels/Data_Levels.yaml.");
    }

    private static List<LevelType> ReadGroup(GroupLevelsType type)
    {
        string path = DataHub.Instance.Levels.GetGroupLevelsDataPath(type);
        var data = Assets.Load<GroupLevelsData>(path) ?? throw new InvalidOperationException($"{type} has no levels: write them into content/{path}.yaml.");
        var levels = data.levelsGroupInfo.levels;
        Assets.Unload(data);
        return levels;
    }

    private static LevelCacheInfo ReadInfo(LevelType type)
    {
        var level = LoadLevel(type);
        var info = new LevelCacheInfo(level);
        Assets.Unload(level);
        return info;
    }
}
