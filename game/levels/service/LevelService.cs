using Kvor.Services;
using Modules.General;
using Quellan.Data;
using Quellan.Game;

/// <inheritdoc cref="ILevelService"/>
public sealed partial class LevelService : ILevelService
{
    private readonly IPlayerDataService playerDataService;
    private readonly IGameEventService events;
    private readonly ICurrencyService currency;
    private readonly IOwedRewards owed;

    /// <summary>Of the level that finished last: it chooses the result.</summary>
    private LevelCacheInfo lastLevelGroupCache;

    public LevelService(IPlayerDataService playerDataService, IGameEventService events, ICurrencyService currency, IOwedRewards owed)
    {
        (this.playerDataService, this.events, this.currency, this.owed) = (playerDataService, events, currency, owed);
        events.ShopEvents.ItemSelected += CheckLobby;
        events.ShopEvents.ItemUnlocked += _ => hasNewThing = true;
    }

    public event Action<Level>? OnSegmentStart;

    public event Action<ThemeType>? OnLobbyInitialized;

    public LevelType CurrentLevelType => levelGroupCache.CurrentLevelType;

    public Level? ActiveLevel { get; private set; }

    public IInGameScreen? InGameScreen { get; set; }

    public LevelMistakesController? LevelMistakes { get; private set; }

    public List<LevelCacheInfo> LevelsInfoCache => levelGroupCache.levelsInfoCache;

    public LevelCacheInfo CurrentCacheInfo => levelGroupCache.CurrentCacheInfo;

    public bool IsCurrentLevelBonus => CurrentCacheInfo.isBonus;

    public bool AreLevelsOnRepeat { get; private set; }

    public int CurrentGroupIndex => levelGroupCache.currentGroupIndex;

    public CommonEvents.LevelResult? LastLevelResult { get; set; }

    public LevelContentType CurrentGroupContentType { get; set; }

    public LevelContentType NextGroupContentType { get; set; }

    public void Initialize() => SetActualActiveLevelGroup();

    public void StartLevel() => StartLevel(CurrentLevelType, 0);

    /// <summary>A level that was preloaded is played as it is.</summary>
    public void StartLevel(LevelType levelType, int currentSegmentIndex)
    {
        events.LevelEvents.StartLevel();
        LastLevelResult = null;
        customMoney.Clear();
        HideLobby();
        LevelMistakes = new LevelMistakesController(DataHub.Instance.Levels);
        if (ActiveLevel is null)
            PreloadLevel(levelType, currentSegmentIndex);
        if (GameManager.InstanceIfExist is { } game)
            game.WasGameStarted = true;
    }

    public void PreloadLevel() => PreloadLevel(CurrentLevelType, 0);

    public void PreloadLevel(int index) => PreloadLevel(CurrentLevelType, index);

    public void PreloadLevel(LevelType levelType, int currentSegmentIndex)
    {
        DisposeActiveLevel();
        if (CanBePlayed(levelType))
        {
            var data = FindLevel(levelType)!;
            // That is the caller's mistake, and no damage to the level.
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)currentSegmentIndex, (uint)data.LevelSegments.Count, nameof(currentSegmentIndex));
            // What the level creates asks for the active level at once, and stands below the game's root from the beginning.
            ActiveLevel = new SceneObject("Level", GameManager.InstanceIfExist?.GameRoot).Add<Level>();
            if (ActiveLevel.Initialize(data, ChangeSegmentAction, currentSegmentIndex))
                return;
            damagedLevels.Add(levelType);
        }
        SetActualActiveLevelGroup();
        PreloadLevel(CurrentLevelType, 0);
    }

    public void ResetSegment() => ActiveLevel?.ResetActiveSegment();

    public void DisposeActiveLevel()
    {
        if (ActiveLevel is not { } level)
            return;
        level.Dispose();
        level.Owner.Destroy();
        ActiveLevel = null;
    }

    /// <summary>For testers: to any level, at once.</summary>
    public void UaJumpToLevel(int level)
    {
        DisposeActiveLevel();
        playerDataService.CurrentLevel = level;
        SetActualActiveLevelGroup();
        StartLevel();
    }

    private static LevelData? FindLevel(LevelType levelType) => Assets.Load<LevelData>(DataHub.Instance.Levels.GetLevelDataPath(levelType));
}
