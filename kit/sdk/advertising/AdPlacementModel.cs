namespace Modules.General;

/// <summary>A placement of the game's own, beside those that the advertising manager knows from the start.</summary>
/// <param name="existedPlacementName">A known placement whose rules hold here, too.</param>
/// <param name="availabilityParametersKeys">Names of the rules that hold here.</param>
/// <param name="placementAvailabilityChecker">A last question to the game, with the placement's name.</param>
public sealed class AdPlacementModel(
    AdModule placementModule,
    string placementName,
    string? existedPlacementName,
    IReadOnlyList<string>? availabilityParametersKeys = null,
    Func<string, bool>? placementAvailabilityChecker = null
)
{
    public AdPlacementModel(
        AdModule placementModule,
        string placementName,
        IReadOnlyList<string>? availabilityParametersKeys = null,
        Func<string, bool>? placementAvailabilityChecker = null
    )
        : this(placementModule, placementName, existedPlacementName: null, availabilityParametersKeys, placementAvailabilityChecker) { }

    public AdModule PlacementModule { get; } = placementModule;

    public string PlacementName { get; } = placementName;

    public string? ExistedPlacementName { get; } = existedPlacementName;

    public IReadOnlyList<string>? AvailabilityParametersKeys { get; } = availabilityParametersKeys;

    public Func<string, bool>? PlacementAvailabilityChecker { get; } = placementAvailabilityChecker;
}
