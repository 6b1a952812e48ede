using Modules.General;

namespace Modules.Advertising;

/// <summary>All placements by kind and name.</summary>
public sealed class AdPlacementsController
{
    /// <summary>By the module's number: an enumeration in a key is boxed at each question, and some ask in every frame.</summary>
    private readonly Dictionary<(int Module, string Name), AdPlacementSpec> advertisingPlacements = [];

    /// <summary>One of the same kind and name gives way.</summary>
    public void AddPlacement(AdPlacementSpec placement) => advertisingPlacements[((int)placement.PlacementModule, placement.PlacementName)] = placement;

    public AdPlacementSpec? GetPlacement(AdModule module, string name) => advertisingPlacements.GetValueOrDefault(((int)module, name));

    /// <summary>A name that nobody has added follows the default rules of its kind.</summary>
    public bool IsAdModuleByPlacementAvailable(AdModule module, string name)
    {
        if (GetPlacement(module, name) is { } known)
            return known.IsAvailable;
        bool hasOthers = HasAny(module);
        if (hasOthers && module == AdModule.Interstitial)
            CustomDebug.LogWarning($"Can't find {module} placement for {name}. Default placements configuration will be used");
        if (GetPlacement(module, AdPlacementType.DefaultPlacement) is not { } usual)
        {
            CustomDebug.LogError($"Can't find {module} placement for {(hasOthers ? AdPlacementType.DefaultPlacement : name)}");
            return false;
        }
        var placement = new AdPlacementSpec(name, usual, null, null);
        AddPlacement(placement);
        return placement.IsAvailable;
    }

    private bool HasAny(AdModule module) => advertisingPlacements.Keys.Any(key => key.Module == (int)module);
}

/// <summary>Makes the game's own placements out of their descriptions.</summary>
public sealed class AdPlacementBuilder(AdAvailabilityParametersLib rules, AdPlacementsController placements)
{
    /// <exception cref="ArgumentException">Its parent is not there.</exception>
    public AdPlacementSpec CreatePlacementSpec(AdPlacementModel model)
    {
        var own = (model.AvailabilityParametersKeys ?? []).Select(key => rules.GetAdAvailabilityParameter(model.PlacementModule, key)).ToList();
        if (string.IsNullOrEmpty(model.ExistedPlacementName))
            return new AdPlacementSpec(model.PlacementModule, model.PlacementName, own, model.PlacementAvailabilityChecker);
        return placements.GetPlacement(model.PlacementModule, model.ExistedPlacementName) is { } parent
            ? new AdPlacementSpec(model.PlacementName, parent, own, model.PlacementAvailabilityChecker)
            : throw new ArgumentException($"{model.PlacementModule} placement with name {model.PlacementName} doesn't exist");
    }
}
