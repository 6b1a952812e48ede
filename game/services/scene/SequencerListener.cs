using Modules.UiKit;

/// <summary>Remembers where the player comes from.</summary>
public sealed class SequencerListener
{
    public SequencerListener(ISequencer sequencer) => sequencer.OnExitState += state => LastState = state;

    /// <summary>The state that was left last. One that only waits below another has not been left.</summary>
    public ISequencerState? LastState { get; set; }
}
