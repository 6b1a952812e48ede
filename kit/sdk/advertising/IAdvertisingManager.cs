namespace Modules.General;

/// <summary>The one door to advertisements: ask for a kind at a placement, and hear how it went.</summary>
public interface IAdvertisingManager : IInitializationResultNotifier
{
    event Action<AdModule, AdActionResultType>? OnAdRespond;
    event Action<AdModule, AdActionResultType>? OnAdShow;
    event Action<AdModule, AdActionResultType>? OnAdHide;
    event Action<AdModule>? OnAdClick;

    /// <summary>Something covers the whole screen.</summary>
    bool IsFullScreenAdShowing { get; }

    void Initialize(
        IReadOnlyList<IAdvertisingService> adServices,
        IAdvertisingNecessaryInfo advertisingInfo,
        IReadOnlyList<IAdvertisingAbTestData> abTestData,
        IReadOnlyList<AdAvailabilityParameter>? adAvailabilityParameters = null,
        IReadOnlyList<AdPlacementModel>? advertisingPlacements = null
    );

    void TryShowAdByModule(AdModule module, string adShowingPlacement, Action<AdActionResultType>? callback = null);

    /// <summary>Only banners can be taken away.</summary>
    void TryHideAdByModule(AdModule module, Action<AdActionResultType>? callback = null);

    bool IsAdModuleByPlacementAvailable(AdModule module, string placementName);

    /// <summary>What a rewarded placement offers at the player's level.</summary>
    RewardedVideoPlacementSettings GetPlacementSettings(string placement);

    /// <summary>No advertisement of this kind comes until each reason was taken back as often as it was given.</summary>
    void LockAd(AdModule adModule, string reason);

    void UnlockAd(AdModule adModule, string reason);

    /// <summary>A back end that has started, by its class.</summary>
    T? GetService<T>()
        where T : class;

    /// <summary>Brings an advertisement to a player who does nothing, while the condition holds.</summary>
    void CreateInactivityTimer(Func<bool>? condition = null);
}
