namespace Modules.UiKit;

/// <summary>A step of the player's way through the game: the menu, a level, a chest. It shows one screen or popup, and is over when that hides.</summary>
public interface ISequencerState
{
    event Action OnEnterEvent;
    event Action OnExitEvent;
    event Action OnSuspendEvent;
    event Action OnUnsuspendEvent;

    int StateId { get; }

    /// <summary>The key of the screen or popup that it shows; without one it shows nothing.</summary>
    string? TemplateAlias { get; set; }

    string? StateAlias { get; set; }

    /// <summary>The screen that is there goes first.</summary>
    bool IsExclusiveUI { get; set; }

    bool IsSuspended { get; set; }

    StateSkipType StateSkip { get; set; }

    /// <summary>Written by the flow whenever it comes here.</summary>
    StateExitType CurrentExitType { get; set; }

    ISequencer Sequencer { get; set; }

    List<ISequencerTransition> Transitions { get; }

    /// <summary>Handed to the screen that the state shows.</summary>
    IScreenSettings? Settings { get; set; }

    void OnEnter();

    void OnExit();

    void OnSuspend();

    void OnUnsuspend();

    void CloseState();

    /// <summary>Takes another state's place in the graph.</summary>
    void Copy(ISequencerState state);

    ISequencerTransition MakeTransition(ISequencerState state);

    ISequencerState GoesTo(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates);

    ISequencerState GoesTo(ISequencerState state, string transitionAlias, StateExitType exitType, params Func<bool>[] predicates);

    ISequencerState GoesTo(ISequencerState state, string transitionAlias, params Func<bool>[] predicates);

    ISequencerState GoesTo(ISequencerState state, int priority, params Func<bool>[] predicates);

    ISequencerState GoesTo(ISequencerState state, int priority, StateExitType exitType, params Func<bool>[] predicates);

    ISequencerState GoesTo(ISequencerState state, params Func<bool>[] predicates);

    /// <summary>The same edge, told from its end.</summary>
    ISequencerState GoesAfter(ISequencerState state, StateExitType exitType, params Func<bool>[] predicates);

    ISequencerState GoesAfter(ISequencerState state, params Func<bool>[] predicates);

    ISequencerState GoesAfterAnyState(string transitionAlias, StateExitType exitType, params Func<bool>[] predicates);

    ISequencerState GoesAfterAnyState(string transitionAlias, params Func<bool>[] predicates);
}
