public sealed partial class LevelService
{
    /// <summary>The group that is being played, and where the player is in it.</summary>
    public struct LevelGroupCache
    {
        /// <summary>In the order of play.</summary>
        public LevelsGroupInfo activeGroup;

        /// <summary>One entry for each level of the group, in the same order.</summary>
        public List<LevelCacheInfo> levelsInfoCache;

        public int currentLevelIndexInGroup;

        /// <summary>Goes on counting when the groups begin anew.</summary>
        public int currentGroupIndex;

        public readonly LevelType CurrentLevelType => activeGroup.levels[currentLevelIndexInGroup];

        /// <summary>A segment that is shown outside of any level has no special rules.</summary>
        public readonly LevelCacheInfo CurrentCacheInfo => levelsInfoCache is null ? default : levelsInfoCache[currentLevelIndexInGroup];

        public readonly bool IsLevelGroupDone => currentLevelIndexInGroup >= activeGroup.levels.Count;
    }
}
