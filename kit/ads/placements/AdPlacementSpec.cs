using Modules.General;

namespace Modules.Advertising;

/// <summary>A moment of the game at which an advertisement may come, with all rules that must hold then. A child has its parent's rules, too.</summary>
public sealed class AdPlacementSpec
{
    public AdPlacementSpec(AdModule placementModule, string placementName, IReadOnlyList<AdAvailabilityParameter>? rules, Func<string, bool>? checker)
    {
        (PlacementModule, PlacementName, PlacementAvailabilityChecker) = (placementModule, placementName, checker);
        AdAvailabilityParameters = [.. (rules ?? []).OrderBy(static rule => rule.Priority)];
    }

    public AdPlacementSpec(string placementName, AdPlacementSpec parent, IReadOnlyList<AdAvailabilityParameter>? rules, Func<string, bool>? checker)
        : this(parent.PlacementModule, placementName, [.. rules ?? [], .. parent.AdAvailabilityParameters], Both(checker, parent.PlacementAvailabilityChecker)) { }

    public AdModule PlacementModule { get; }

    public string PlacementName { get; }

    public List<AdAvailabilityParameter> AdAvailabilityParameters { get; }

    public Func<string, bool>? PlacementAvailabilityChecker { get; }

    /// <summary>Asked anew each time, by some in every frame. The first rule that refuses ends it.</summary>
    public bool IsAvailable
    {
        get
        {
            foreach (var rule in AdAvailabilityParameters)
                if (!Holds(rule))
                    return false;
            return PlacementAvailabilityChecker?.Invoke(PlacementName) != false;
        }
    }

    /// <summary>One that fails refuses: whoever asked still gets his answer.</summary>
    private bool Holds(AdAvailabilityParameter rule)
    {
        try
        {
            return rule.IsAvailable(PlacementName);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, $"rule {rule.ParameterName}");
            return false;
        }
    }

    /// <summary>Both are always asked: some count how often they are.</summary>
    private static Func<string, bool> Both(Func<string, bool>? own, Func<string, bool>? inherited) =>
        name => own?.Invoke(name) != false & inherited?.Invoke(name) != false;
}
