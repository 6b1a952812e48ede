namespace Modules.UiKit;

// How the graph is built and asked.
public sealed partial class FlowSequencer
{
    public SequencerState CreateState(string? stateAlias, string? templateAlias, IScreenSettings? settings) =>
        CreateState<SequencerState>(stateAlias, templateAlias, settings);

    public T CreateState<T>(string? stateAlias, string? templateAlias, IScreenSettings? settings)
        where T : class, ISequencerState, new()
    {
        var state = new T { Sequencer = this, Settings = settings };
        if (!string.IsNullOrEmpty(templateAlias))
            state.TemplateAlias = templateAlias;
        if (!string.IsNullOrEmpty(stateAlias))
            state.StateAlias = stateAlias;
        AddState(state);
        return state;
    }

    /// <summary>One that is there already, or one with the same id, is not added again.</summary>
    public void AddState(ISequencerState state)
    {
        if (!States.Exists(known => known == state || known.StateId == state.StateId))
            States.Add(state);
    }

    public void AddStates(ISequencerState[] states)
    {
        foreach (var state in states)
            AddState(state);
    }

    public ISequencerState? GetState(string? stateAlias) => string.IsNullOrEmpty(stateAlias) ? null : States.Find(state => state.StateAlias == stateAlias);

    public void SetEntryState(string stateAlias) => entryState = Required(stateAlias);

    public void SetEntryState(ISequencerState state) => entryState = state;

    public void RemoveState(ISequencerState state) => States.Remove(state);

    public void ReplaceState(ISequencerState oldState, ISequencerState newState)
    {
        var leadingHere = States.SelectMany(static state => state.Transitions).Where(transition => transition.To == oldState).ToList();
        States.Remove(oldState);
        newState.Copy(oldState);
        States.Add(newState);
        foreach (var transition in leadingHere)
            transition.To = newState;
    }

    public void MakeAnyStateTransition(ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates) =>
        AnyStateTransitions.Add(new SequencerTransition { To = state, Alias = transitionAlias, ExitType = exitType, Predicates = [.. predicates] });

    public void MakeAnyStateTransition(ISequencerState state, string transitionAlias, params Func<bool>[] predicates) =>
        MakeAnyStateTransition(state, transitionAlias, StateExitType.Exit, predicates);

    public List<ISequencerTransition> GetTransitionsToState(ISequencerState state) => FindTransitions(transition => transition.To == state);

    public List<ISequencerTransition> GetTransitionsWithAlias(string transitionAlias) => FindTransitions(transition => transition.Alias == transitionAlias);

    private List<ISequencerTransition> FindTransitions(Func<ISequencerTransition, bool> isWanted) =>
        [.. States.SelectMany(static state => state.Transitions).Concat(AnyStateTransitions).Where(isWanted)];
}
