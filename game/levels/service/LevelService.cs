using Kvor.Services;
using Modules.General;
using Quellan.Game;

/// <inheritdoc cref="ILevelService"/>
public sealed partial class LevelService : ILevelService
{
    private LevelGroupCache levelGroupCache;

    public event Action<Level>? OnSegmentStart;

    public event Action<ThemeType>? OnLobbyInitialized;

    public LevelType CurrentLevelType => levelGroupCache.CurrentLevelType;

    public Level? ActiveLevel { get; private set; }

    public LevelMistakesController? LevelMistakes { get; private set; }

    public List<LevelCacheInfo> LevelsInfoCache => levelGroupCache.levelsInfoCache;

    public LevelCacheInfo CurrentCacheInfo => levelGroupCache.CurrentCacheInfo;

    public bool IsCurrentLevelBonus => CurrentCacheInfo.isBonus;

    public bool AreLevelsOnRepeat { get; private set; }

    public int CurrentGroupIndex => levelGroupCache.currentGroupIndex;

    public int CustomLevelResultMoneyAmount { get; set; }

    public CommonEvents.LevelResult? LastLevelResult { get; set; }

    public LevelContentType CurrentGroupContentType { get; set; }

    public LevelContentType NextGroupContentType { get; set; }

    public void Initialize() => levelGroupCache = new LevelGroupCache();

    public void StartLevel() => StartLevel(CurrentLevelType, 0);

    public void StartLevel(LevelType levelType, int currentSegmentIndex)
    {
        if (ActiveLevel is { } level)
            OnSegmentStart?.Invoke(level);
    }

    public void PreloadLevel() => PreloadLevel(CurrentLevelType, 0);

    public void PreloadLevel(int index) => PreloadLevel(CurrentLevelType, index);

    public void PreloadLevel(LevelType levelType, int currentSegmentIndex) => DisposeActiveLevel();

    public void StopAndFinishLevel(bool isWin, int lastSegmentIndex) { }

    public void DisposeActiveLevel()
    {
        ActiveLevel?.Dispose();
        ActiveLevel = null;
    }

    public void ResetSegment() => ActiveLevel?.ResetActiveSegment();

    public bool GetIsBonusLevel(int levelIndexInGroup) => LevelsInfoCache[levelIndexInGroup].isBonus;

    public bool GetIsGasLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Gas);

    public bool GetIsFireLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Fire);

    public bool GetIsBbqLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.BBQ);

    public bool GetIsThiefLevel(int levelIndexInGroup) => Is(levelIndexInGroup, LevelContentType.Thief);

    public void CreateLobby() => CheckLobby();

    public void HideLobby() { }

    public void CheckLobby() => OnLobbyInitialized?.Invoke(CurrentCacheInfo.levelThemeType);

    public void UpdateTheme(ThemeType type) { }

    private bool Is(int levelIndexInGroup, LevelContentType type) => LevelsInfoCache[levelIndexInGroup].levelSpecialType == type;
}
