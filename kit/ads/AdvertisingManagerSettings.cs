using Modules.General;

namespace Modules.Advertising;

/// <inheritdoc cref="IAdvertisingManagerSettings"/>
public sealed class AdvertisingManagerSettings : IAdvertisingManagerSettings
{
    public IReadOnlyList<IAdvertisingService> AdServices { get; set; } = [];
    public required IAdvertisingNecessaryInfo AdvertisingInfo { get; set; }
    public IReadOnlyList<IAdvertisingAbTestData> AbTestData { get; set; } = [];
    public IReadOnlyList<AdAvailabilityParameter>? AdAvailabilityParameters { get; set; }
    public IReadOnlyList<AdPlacementModel>? AdvertisingPlacements { get; set; }
}
