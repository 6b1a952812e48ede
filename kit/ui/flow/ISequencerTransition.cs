namespace Modules.UiKit;

/// <summary>One way out of a state.</summary>
public interface ISequencerTransition
{
    /// <summary>Lower ones are tried first: see <see cref="TransitionPriority"/>.</summary>
    int Priority { get; }

    ISequencerState To { get; set; }

    string Alias { get; set; }

    /// <summary>How the state will be left to which this leads.</summary>
    StateExitType ExitType { get; set; }

    List<Func<bool>>? Predicates { get; }

    /// <summary>Taken when no other passes.</summary>
    bool IsDefault { get; }

    /// <summary>The state stays alive below the next one, and goes on when that one is closed.</summary>
    bool ShouldSuspendState { get; }

    ISequencerTransition SetPriority(int priority);

    ISequencerTransition SetTargetState(ISequencerState state);

    ISequencerTransition SetAlias(string alias);

    ISequencerTransition SetExitType(StateExitType exitType);

    ISequencerTransition SetPredicates(params Func<bool>[] predicates);

    ISequencerTransition AddPredicates(Func<bool> predicate);

    ISequencerTransition SetIsDefault(bool isDefault);

    /// <summary>
    /// Lets the state sleep below the next one. Only popups may lie above it, whose states have <see cref="ISequencerState.IsExclusiveUI"/> off:
    /// any other screen hides that of the sleeping state, and would be closed by this at once.
    /// </summary>
    ISequencerTransition SetShouldSuspendState(bool shouldSuspend);

    /// <summary>The target's advertisement is switched on, and all conditions hold.</summary>
    bool CheckPredicates();
}

public static class TransitionPriority
{
    public const int High = 0;
    public const int Medium = 1;
    public const int Low = 2;
}
