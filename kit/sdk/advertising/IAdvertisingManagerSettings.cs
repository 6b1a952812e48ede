namespace Modules.General;

/// <summary>What the game gives to the advertising manager. It is registered before the start.</summary>
public interface IAdvertisingManagerSettings
{
    /// <summary>Back ends in the order in which they are asked for advertisements.</summary>
    IReadOnlyList<IAdvertisingService> AdServices { get; set; }

    IAdvertisingNecessaryInfo AdvertisingInfo { get; set; }

    IReadOnlyList<IAdvertisingAbTestData> AbTestData { get; set; }

    IReadOnlyList<AdAvailabilityParameter>? AdAvailabilityParameters { get; set; }

    IReadOnlyList<AdPlacementModel>? AdvertisingPlacements { get; set; }
}

/// <summary>Facts about the player that only the game knows.</summary>
public interface IAdvertisingNecessaryInfo
{
    event Action? OnPersonalDataDeletingDetect;
    event Action<int>? OnPlayerLevelUpdate;

    bool IsPersonalDataDeleted { get; }

    int CurrentPlayerLevel { get; }
}
