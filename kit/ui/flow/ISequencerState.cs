namespace Modules.UiKit;

public interface ISequencerState
{
    /// <summary>Handed to the screen that the state shows.</summary>
    IScreenSettings? Settings { get; set; }
}
