using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="ISequencerTransition"/>
public sealed class SequencerTransition : ISequencerTransition
{
    public int Priority { get; set; } = TransitionPriority.Medium;

    public required ISequencerState To { get; set; }

    public List<Func<bool>>? Predicates { get; set; }

    public string Alias { get; set; } = "";

    public StateExitType ExitType { get; set; }

    public bool IsDefault { get; set; }

    public bool ShouldSuspendState { get; set; }

    public ISequencerTransition SetPriority(int priority)
    {
        Priority = priority;
        return this;
    }

    public ISequencerTransition SetTargetState(ISequencerState state)
    {
        To = state;
        return this;
    }

    public ISequencerTransition SetAlias(string alias)
    {
        Alias = alias;
        return this;
    }

    public ISequencerTransition SetExitType(StateExitType exitType)
    {
        ExitType = exitType;
        // Only who comes back can be waited for.
        ShouldSuspendState &= exitType == StateExitType.Rollback;
        return this;
    }

    public ISequencerTransition SetPredicates(params Func<bool>[] predicates)
    {
        Predicates = [.. predicates];
        return this;
    }

    public ISequencerTransition AddPredicates(Func<bool> predicate)
    {
        (Predicates ??= []).Add(predicate);
        return this;
    }

    public ISequencerTransition SetIsDefault(bool isDefault)
    {
        IsDefault = isDefault;
        return this;
    }

    public ISequencerTransition SetShouldSuspendState(bool shouldSuspend)
    {
        ShouldSuspendState = shouldSuspend;
        if (shouldSuspend)
            ExitType = StateExitType.Rollback;
        return this;
    }

    /// <summary>A question that fails costs the player this one screen, and not the way on.</summary>
    public bool CheckPredicates()
    {
        try
        {
            return IsOffered() && Predicates?.TrueForAll(static holds => holds()) != false;
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
            return false;
        }
    }

    private bool IsOffered() =>
        To.Settings is not IAdvertisedScreenSettings settings
        || Services.AdvertisingManager is not { } advertising
        || advertising.GetPlacementSettings(settings.Placement).showAdsState != RewardedVideoShowingAdsState.None;
}
