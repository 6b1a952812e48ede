/*
 * Gives typed access to the player's progress and first-time flags, each under its own preference
 * key with a default for a player who has none stored. It also listens to the result events:
 * entering a result counts a match, and leaving a won level moves the level on and then tells the
 * subscribers of CurrentLevelChanged. As values are read anew each time, a change made directly in
 * the preferences shows at once.
 */
namespace Kvor.Services;

/// <summary>Keeps nothing in memory: every property reads or writes the player's preferences.</summary>
public sealed class PlayerDataServiceImpl : IPlayerDataService
{
    /// <summary>A player's file may say anything, and whoever shows the levels to come counts on from here.</summary>
    private const int HighestLevel = 1_000_000;

    private readonly IPrefsService prefsService;

    public PlayerDataServiceImpl(IPrefsService prefsService, IGameEventService gameEventService)
    {
        this.prefsService = prefsService;
        Skins = new Skins(prefsService);
        // The subscriptions are not taken back here, so there should be one instance per event
        // service: a second one would count each match and advance each level twice.
        gameEventService.ResultEvents.PreparingResultEnter += CountMatch;
        gameEventService.ResultEvents.PreparingLevelExit += GoToNextLevel;
    }

    public event Action<int>? CurrentLevelChanged;

    public Skins Skins { get; }

    public int CurrentLevel
    {
        // Limits what is read, not what is written: a stored 0 or -5 reads as 1, and 2,000,000
        // reads as 1,000,000.
        get => Math.Clamp(prefsService.GetInt(PrefsKeys.CurrentLevel, 1), 1, HighestLevel);
        set => prefsService.SetInt(PrefsKeys.CurrentLevel, value);
    }

    /// <summary>
    /// Has no setter, since within this class only CountMatch writes the number.
    /// </summary>
    public int MatchesPlayed => prefsService.GetInt(PrefsKeys.MatchesPlayed, 0);

    public int CurrentTheme
    {
        get => prefsService.GetInt(PrefsKeys.Themes.CurrentThemeType, 0);
        set => prefsService.SetInt(PrefsKeys.Themes.CurrentThemeType, value);
    }

    public bool WasFirstSegmentCompleted
    {
        // The flags that record something done start as false, so a new player has completed no
        // tutorial.
        get => prefsService.GetBool(PrefsKeys.WasFirstSegmentCompletedKey, false);
        set => prefsService.SetBool(PrefsKeys.WasFirstSegmentCompletedKey, value);
    }

    public bool IsFirstVisit
    {
        // The flags that ask for a first time start as true; whoever handles that first time has
        // to store false, as reading does not change them.
        get => prefsService.GetBool(PrefsKeys.IsFirstVisit, true);
        set => prefsService.SetBool(PrefsKeys.IsFirstVisit, value);
    }

    public bool IsFirstRouletteSpin
    {
        get => prefsService.GetBool(PrefsKeys.Roulette.IsFirstRouletteSpin, true);
        set => prefsService.SetBool(PrefsKeys.Roulette.IsFirstRouletteSpin, value);
    }

    public bool WasValveTutorialCompleted
    {
        get => prefsService.GetBool(PrefsKeys.WasValveTutorialCompleted, false);
        set => prefsService.SetBool(PrefsKeys.WasValveTutorialCompleted, value);
    }

    public bool WasBuilderTutorialCompleted
    {
        get => prefsService.GetBool(PrefsKeys.WasBuilderTutorialCompleted, false);
        set => prefsService.SetBool(PrefsKeys.WasBuilderTutorialCompleted, value);
    }

    public bool WasDecorTutorialCompleted
    {
        get => prefsService.GetBool(PrefsKeys.WasDecorTutorialCompleted, false);
        set => prefsService.SetBool(PrefsKeys.WasDecorTutorialCompleted, value);
    }

    public bool WasPinTutorialCompleted
    {
        get => prefsService.GetBool(PrefsKeys.WasPinTutorialCompleted, false);
        set => prefsService.SetBool(PrefsKeys.WasPinTutorialCompleted, value);
    }

    public bool WasSandTutorialCompleted
    {
        get => prefsService.GetBool(PrefsKeys.WasSandTutorialCompleted, false);
        set => prefsService.SetBool(PrefsKeys.WasSandTutorialCompleted, value);
    }

    public bool WasChestRoomShowed
    {
        get => prefsService.GetBool(PrefsKeys.WasChestRoomShowed, false);
        set => prefsService.SetBool(PrefsKeys.WasChestRoomShowed, value);
    }

    public bool WereNotificationsCreated
    {
        get => prefsService.GetBool(PrefsKeys.WereNotificationsCreated, false);
        set => prefsService.SetBool(PrefsKeys.WereNotificationsCreated, value);
    }

    public int CurrentChestsListIndex
    {
        // The default lies just before index 0, so adding one leads a new player to the first
        // list.
        get => prefsService.GetInt(PrefsKeys.Chests.CurrentListIndex, -1);
        set => prefsService.SetInt(PrefsKeys.Chests.CurrentListIndex, value);
    }

    public int ThreeItemsShopType
    {
        // Starts at 1, not at 0 like the theme.
        get => prefsService.GetInt(PrefsKeys.Shop.ItemTypeIndex, 1);
        set => prefsService.SetInt(PrefsKeys.Shop.ItemTypeIndex, value);
    }

    public bool IsFirstPetAppiaringInLobby
    {
        get => prefsService.GetBool(PrefsKeys.IsFirstPetAppiaringInLobby, true);
        set => prefsService.SetBool(PrefsKeys.IsFirstPetAppiaringInLobby, value);
    }

    public bool IsFirstPetAppiaringInGame
    {
        get => prefsService.GetBool(PrefsKeys.IsFirstPetAppiaringInGame, true);
        set => prefsService.SetBool(PrefsKeys.IsFirstPetAppiaringInGame, value);
    }

    public bool WasMenuAnimationShown
    {
        // Starts as true, unlike the other flags for things done: the animation counts as shown
        // until false is stored.
        get => prefsService.GetBool(PrefsKeys.WasMenuAnimationShown, true);
        set => prefsService.SetBool(PrefsKeys.WasMenuAnimationShown, value);
    }

    /// <summary>
    /// Reads and writes the preferences in one step; the first match turns the default 0 into 1.
    /// </summary>
    private void CountMatch() => prefsService.SetInt(PrefsKeys.MatchesPlayed, MatchesPlayed + 1);

    private void GoToNextLevel()
    {
        // Read before the write, because afterwards the property gives the new level. From level
        // 7, 8 is stored and the subscribers get 7.
        int previous = CurrentLevel;
        // At the highest level the stored number still grows, but it reads back as 1,000,000.
        CurrentLevel = previous + 1;
        // Raised only after the new level is stored, so subscribers can already read it from
        // CurrentLevel.
        CurrentLevelChanged.Raise(previous);
    }
}
