using Modules.General;
using Quellan.Game;

namespace Kvor.Services;

/// <summary>Which level is to be played, the one that runs, and the lobby between them.</summary>
public interface ILevelService
{
    /// <summary>The active level has a new segment.</summary>
    event Action<Level>? OnSegmentStart;

    /// <summary>The lobby shows what the player wears, in this theme.</summary>
    event Action<ThemeType>? OnLobbyInitialized;

    LevelType CurrentLevelType { get; }

    Level? ActiveLevel { get; }

    /// <summary>The screen over the running level, where there is one.</summary>
    IInGameScreen? InGameScreen { get; set; }

    LevelMistakesController? LevelMistakes { get; }

    /// <summary>One entry for each level of the current group, in the order of play.</summary>
    List<LevelService.LevelCacheInfo> LevelsInfoCache { get; }

    /// <summary>Where the player is in the current group, and how long it is.</summary>
    void GetGroupLevelsProgress(out int currentGroupLevelIndex, out int maxLevels);

    bool IsCurrentLevelBonus { get; }

    /// <summary>The player has been through all groups: from now on they are shuffled.</summary>
    bool AreLevelsOnRepeat { get; }

    /// <summary>Goes on counting when the groups begin anew.</summary>
    int CurrentGroupIndex { get; }

    int CustomLevelResultMoneyAmount { get; set; }

    /// <summary>None while a level runs.</summary>
    CommonEvents.LevelResult? LastLevelResult { get; set; }

    LevelContentType CurrentGroupContentType { get; set; }

    LevelContentType NextGroupContentType { get; set; }

    void StopAndFinishLevel(bool isWin, int lastSegmentIndex);

    void PreloadLevel();

    void Initialize();

    /// <summary>Reads what the player plays next on another thread, while he looks at something else.</summary>
    Task ReadAhead();

    bool GetIsBonusLevel(int levelIndexInGroup);

    bool GetIsGasLevel(int levelIndexInGroup);

    bool GetIsFireLevel(int levelIndexInGroup);

    bool GetIsBbqLevel(int levelIndexInGroup);

    bool GetIsThiefLevel(int levelIndexInGroup);

    /// <summary>Builds the current level anew, beginning with this segment.</summary>
    void PreloadLevel(int index);

    void CreateLobby();

    void HideLobby();

    void CheckLobby();

    void StartLevel();

    /// <summary>The running segment begins again.</summary>
    void ResetSegment();

    void DisposeActiveLevel();

    void UpdateTheme(ThemeType type);
}
