namespace Modules.UiKit;

/// <summary>Which screen comes next: named states, and transitions between them that are fired by their names or chosen by their conditions.</summary>
public interface ISequencer
{
    event Action<ISequencerState> OnEnterState;
    event Action<ISequencerState> OnExitState;

    /// <exception cref="ArgumentException">No state has this name.</exception>
    void SetState(string stateAlias, bool suspendCurrent, StateExitType exitType);

    /// <param name="suspendCurrent">The current state stays alive underneath, and goes on when the new one is closed.</param>
    /// <param name="exitType">How the new state will be left.</param>
    void SetState(ISequencerState? state, bool suspendCurrent, StateExitType exitType);

    /// <inheritdoc cref="SetState(string, bool, StateExitType)"/>
    void SetEntryState(string stateAlias);

    void SetEntryState(ISequencerState state);

    void RemoveState(ISequencerState state);

    /// <summary>The new state takes the old one's name, place and transitions.</summary>
    void ReplaceState(ISequencerState oldState, ISequencerState newState);

    /// <summary>Enters the entry state.</summary>
    void Run();

    /// <summary>None when no state has this name.</summary>
    ISequencerState? GetState(string? stateAlias);

    /// <summary>Rolls back, or takes the first transition whose conditions hold.</summary>
    void CloseCurrentState();

    /// <summary>Goes whatever the conditions say. An unknown name does nothing.</summary>
    void ExecuteTransition(string transitionAlias);

    /// <summary>A transition that can be fired by its name from every state.</summary>
    void MakeAnyStateTransition(ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates);

    void MakeAnyStateTransition(ISequencerState state, string transitionAlias, params Func<bool>[] predicates);

    SequencerState CreateState(string? stateAlias, string? templateAlias, IScreenSettings? settings);

    T CreateState<T>(string? stateAlias, string? templateAlias, IScreenSettings? settings)
        where T : class, ISequencerState, new();

    List<ISequencerTransition> GetTransitionsToState(ISequencerState state);

    List<ISequencerTransition> GetTransitionsWithAlias(string transitionAlias);
}
