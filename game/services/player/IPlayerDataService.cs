namespace Kvor.Services;

/// <summary>How far the player has come, what they wear, and what they saw for the first time.</summary>
public interface IPlayerDataService
{
    /// <summary>A won level was left. Gets the number that it had; <see cref="CurrentLevel"/> is the next one by then.</summary>
    event Action<int>? CurrentLevelChanged;

    /// <summary>Counts from 1. Setting it tells nobody.</summary>
    int CurrentLevel { get; set; }

    int MatchesPlayed { get; }

    Skins Skins { get; }

    int CurrentTheme { get; set; }
    bool WasFirstSegmentCompleted { get; set; }
    bool IsFirstVisit { get; set; }
    bool IsFirstRouletteSpin { get; set; }
    bool WasValveTutorialCompleted { get; set; }
    bool WasBuilderTutorialCompleted { get; set; }
    bool WasDecorTutorialCompleted { get; set; }
    bool WasPinTutorialCompleted { get; set; }
    bool WasSandTutorialCompleted { get; set; }
    bool WasChestRoomShowed { get; set; }
    bool WereNotificationsCreated { get; set; }

    /// <summary>-1 before the first chests.</summary>
    int CurrentChestsListIndex { get; set; }

    int ThreeItemsShopType { get; set; }
    bool IsFirstPetAppiaringInLobby { get; set; }
    bool IsFirstPetAppiaringInGame { get; set; }
    bool WasMenuAnimationShown { get; set; }
}
