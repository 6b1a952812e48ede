using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="ISequencer"/>
/// <remarks>Everything happens within the call, also what a state sets off by closing itself while it is being entered.</remarks>
public sealed partial class FlowSequencer : ISequencer
{
    private const int StackDepth = 50;

    private static FlowSequencer? instance;

    /// <summary>Every state that was set, the current one on top.</summary>
    private readonly StackWithCapacity<ISequencerState> stateStack = new(StackDepth);

    /// <summary>Those that could not be entered, until one can.</summary>
    private readonly HashSet<ISequencerState> failed = [];

    private ISequencerState? currentState;
    private ISequencerState? entryState;

    static FlowSequencer() => Runtime.AlsoReset(static () => instance = null);

    public event Action<ISequencerState> OnEnterState = static _ => { };
    public event Action<ISequencerState> OnExitState = static _ => { };

    /// <summary>A shared one, for small games that need no other.</summary>
    public static FlowSequencer Instance => instance ??= new FlowSequencer();

    public List<ISequencerState> States { get; } = [];

    public List<ISequencerTransition> AnyStateTransitions { get; set; } = [];

    public void SetState(string stateAlias, bool suspendCurrent, StateExitType exitType) => SetState(Required(stateAlias), suspendCurrent, exitType);

    public void SetState(ISequencerState? state, bool suspendCurrent, StateExitType exitType)
    {
        if (state is null)
            return;
        stateStack.Push(state);
        if (state != currentState)
            Change(state, suspendCurrent, exitType);
    }

    public void Run() => SetState(entryState ?? throw new InvalidOperationException("No entry state found"), suspendCurrent: false, StateExitType.Exit);

    public void CloseCurrentState()
    {
        switch (currentState?.CurrentExitType)
        {
            case null:
                break;
            case StateExitType.Rollback:
                RollbackState();
                break;
            case StateExitType.Exit:
                ExitState(currentState);
                break;
            default:
                throw new InvalidOperationException($"Invalid Exit Type at state {currentState.StateId} - ({currentState.StateAlias})");
        }
    }

    public void ExecuteTransition(string transitionAlias)
    {
        var transition =
            currentState?.Transitions.Find(transition => transition.Alias == transitionAlias)
            ?? AnyStateTransitions.Find(transition => transition.Alias == transitionAlias);
        if (transition is not null)
            Follow(transition);
    }

    private void Change(ISequencerState state, bool suspendCurrent, StateExitType exitType)
    {
        if (currentState is { StateSkip: StateSkipType.None } left)
        {
            if (suspendCurrent)
                left.OnSuspend();
            else
                Leave(left);
        }
        CustomDebug.Log($"State: set from {currentState?.StateId} ({currentState?.StateAlias}) to {state.StateId} ('{state.StateAlias}')");
        // Before anything is called: a state may close itself at once.
        currentState = state;
        state.CurrentExitType = exitType;
        if (state.StateSkip == StateSkipType.Exit)
            ExitState(state);
        else if (state.StateSkip == StateSkipType.Rollback)
            RollbackState();
        else if (state.IsSuspended)
            state.OnUnsuspend();
        else
            Enter(state);
    }

    /// <summary>Its screen may have gone already: whoever fails to hear of its end must not keep the player there.</summary>
    private void Leave(ISequencerState state)
    {
        OnExitState.Raise(state);
        try
        {
            state.OnExit();
        }
        catch (Exception fault)
        {
            Log.Exception(fault);
        }
    }

    /// <summary>The screen before has gone: a state that fails is closed like any other, or the player would look at nothing for ever.</summary>
    private void Enter(ISequencerState state)
    {
        try
        {
            OnEnterState(state);
            state.OnEnter();
            failed.Clear();
        }
        catch (Exception fault) when (failed.Add(state))
        {
            Log.Exception(fault);
            if (currentState == state)
                CloseCurrentState();
        }
    }

    private void ExitState(ISequencerState state)
    {
        // Stable: of equal priorities the one that was added first goes first.
        if (state.Transitions.OrderBy(static transition => transition.Priority).FirstOrDefault(static transition => transition.CheckPredicates()) is { } passing)
            Follow(passing);
        else if (state.Transitions.Find(static transition => transition.IsDefault) is { } usual)
        {
            CustomDebug.LogError("Performing default transition");
            Follow(usual);
        }
        else
            CustomDebug.LogError($"No suitable state found while exiting from {state.StateId}");
    }

    private void RollbackState()
    {
        if (stateStack.Count < 2)
            return;
        stateStack.Pop();
        var previous = stateStack.Pop();
        // One that was asked for twice stands there twice.
        while (previous == currentState && stateStack.Count > 0)
            previous = stateStack.Pop();
        SetState(previous, suspendCurrent: false, previous.CurrentExitType);
    }

    private void Follow(ISequencerTransition transition) => SetState(transition.To, transition.ShouldSuspendState, transition.ExitType);

    private ISequencerState Required(string stateAlias) => GetState(stateAlias) ?? throw new ArgumentException($"No state for alias {stateAlias} found");
}
