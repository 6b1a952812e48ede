using Kvor.Services;

/// <summary>What all levels share: their order, where they are, rewards, limits and delays.</summary>
public sealed partial class LevelsData : Asset
{
    [Authored] private List<GroupLevelsType> sequenceLevelsGroups = [];
    [Authored] private Dictionary<GroupLevelsType, Path> groupsLevelsDataPaths = [];
    [Authored] private Dictionary<LevelType, Path> levelsDataPaths = [];
    [Authored] private MoneySettings moneySettings;
    [Authored] private Dictionary<LevelContentType, Path> startAnnouncersSprites = [];
    [Authored] private Dictionary<LevelContentType, Path> finishAnnouncersSprites = [];
    [Authored] private Dictionary<SpecialMechanicsType, Path> mechanicAnnouncersSprites = [];

    /// <summary>Seconds of one turn of a valve.</summary>
    [Authored] private float rotateTime;

    [Authored] private bool enablePlumberFail;
    [Authored] private int mistakesForThreeStars;
    [Authored] private int mistakesForTwoStars;
    [Authored] private int mistakesForOneStar;
    [Authored] private float segmentResultDelay;
    [Authored] private float roomSegmentResultDelay;
    [Authored] private Dictionary<LevelContentType, string> levelGroupsImages = [];
    [Authored] private float objectZoomSize = 8;
    [Authored] private float objectZoomedTime = 1;

    public List<GroupLevelsType> SequenceLevelsGroups => sequenceLevelsGroups;

    /// <summary>Levels of these groups that nobody can play yet.</summary>
    [field: Authored] public List<LevelType> LeftOut { get; } = [];

    public Dictionary<LevelType, Path> LevelsDataPaths => levelsDataPaths;

    /// <summary>The groups of a remote test. Where there are any, they take the place of the authored sequence.</summary>
    public List<LevelsGroupInfo>? AbSequenceLevelsGroups { get; private set; }

    public MoneySettings SettingsMoney => moneySettings;

    public float RotateTime => rotateTime;

    /// <summary>Liquid that comes down over the plumber ends the segment.</summary>
    public bool IsPlumberFailEnabled => enablePlumberFail;

    public int MistakesForThreeStars => mistakesForThreeStars;

    public int MistakesForTwoStars => mistakesForTwoStars;

    public int MistakesForOneStar => mistakesForOneStar;

    /// <summary>Seconds between the outcome of a segment without a room and its report.</summary>
    public float SegmentResultDelay => segmentResultDelay;

    /// <inheritdoc cref="SegmentResultDelay"/>
    public float RoomSegmentResultDelay => roomSegmentResultDelay;

    public float ObjectZoomSize => objectZoomSize;

    /// <summary>How long the camera rests on a thing before it comes back.</summary>
    public float ObjectZoomedTime => objectZoomedTime;

    /// <summary>A server may know levels that this version has not got. A group without a level was not sent.</summary>
    public void UpdateAbTestValues(AbTestData data)
    {
        AbSequenceLevelsGroups = [];
        foreach (var group in data.levelsGroupsInfos)
            if (group.levels?.FindAll(levelsDataPaths.ContainsKey) is { Count: > 0 } levels)
                AbSequenceLevelsGroups.Add(new LevelsGroupInfo { levels = levels });
    }

    public string GetGroupLevelsDataPath(GroupLevelsType group) => groupsLevelsDataPaths[group].path;

    public string GetLevelDataPath(LevelType level) => levelsDataPaths[level].path;

    public struct MoneySettings
    {
        /// <summary>Coins for each star of a normal level.</summary>
        [Authored] public int maxMoneyReward;

        /// <summary>Coins for each star of a bonus level.</summary>
        [Authored] public int bonusMoneyReward;

        /// <summary>What the result screen of a normal level offers.</summary>
        [Authored] public int moneyMultiplier;

        [Authored] public int bonusMoneyMultiplier;

        /// <summary>What a coin on the way is worth.</summary>
        [Authored] public int coinMoneyReward;
    }
}
