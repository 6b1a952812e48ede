namespace Modules.UiKit;

/// <summary>Which screen comes next: named states, and transitions between them that are fired by their names.</summary>
public interface ISequencer
{
    /// <summary>None when no state has this name.</summary>
    ISequencerState? GetState(string stateAlias);

    void CloseCurrentState();

    void ExecuteTransition(string transitionAlias);
}
