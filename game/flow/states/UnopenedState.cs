using Modules.UiKit;

/// <summary>A place that has nothing to show: the way leads on at once.</summary>
public sealed class UnopenedState : SequencerState
{
    public override void OnEnter() => CloseState();
}
