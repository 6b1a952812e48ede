using Kvor.Gui;
using Modules.UiKit;

/// <summary>The shelf. Each visit begins with what the player owns by then.</summary>
public sealed class GalleryScreenSequencerState : SequencerState
{
    public override void OnEnter()
    {
        Settings = new CustomGallerySettings(Sequencer);
        base.OnEnter();
    }
}
