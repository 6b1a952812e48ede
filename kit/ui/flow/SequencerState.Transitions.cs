namespace Modules.UiKit;

// Sentences that build the graph: menu.GoesTo(level, "to_gameplay").GoesTo(settings, "to_settings", StateExitType.Rollback).
public partial class SequencerState
{
    public ISequencerTransition MakeTransition(ISequencerState state)
    {
        var transition = new SequencerTransition { To = state };
        Transitions.Add(transition);
        return transition;
    }

    public ISequencerState GoesTo(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates) =>
        Add(this, state, "", exitType, TransitionPriority.Medium, predicates);

    public ISequencerState GoesTo(ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates) =>
        Add(this, state, transitionAlias, exitType, TransitionPriority.Medium, predicates);

    public ISequencerState GoesTo(ISequencerState state, string transitionAlias, params Func<bool>[] predicates) =>
        Add(this, state, transitionAlias, StateExitType.Exit, TransitionPriority.Medium, predicates);

    public ISequencerState GoesTo(ISequencerState state, int priority, params Func<bool>[] predicates) =>
        Add(this, state, "", StateExitType.Exit, priority, predicates);

    public ISequencerState GoesTo(ISequencerState state, int priority, StateExitType exitType, params Func<bool>[] predicates) =>
        Add(this, state, "", exitType, priority, predicates);

    public ISequencerState GoesTo(ISequencerState state, params Func<bool>[] predicates) =>
        Add(this, state, "", StateExitType.Exit, TransitionPriority.Medium, predicates);

    public ISequencerState GoesAfter(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates) =>
        Add(state, this, "", exitType, TransitionPriority.Medium, predicates);

    public ISequencerState GoesAfter(ISequencerState state, params Func<bool>[] predicates) => GoesAfter(state, StateExitType.Exit, predicates);

    public ISequencerState GoesAfterAnyState(string transitionAlias, StateExitType exitType, params Func<bool>[] predicates)
    {
        Sequencer.MakeAnyStateTransition(this, transitionAlias, exitType, predicates);
        return this;
    }

    public ISequencerState GoesAfterAnyState(string transitionAlias, params Func<bool>[] predicates) =>
        GoesAfterAnyState(transitionAlias, StateExitType.Exit, predicates);

    private SequencerState Add(ISequencerState from, ISequencerState to, string alias, StateExitType exitType, int priority, Func<bool>[] predicates)
    {
        from.MakeTransition(to).SetPriority(priority).SetAlias(alias).SetExitType(exitType).SetPredicates(predicates);
        return this;
    }
}
