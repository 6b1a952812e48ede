using Kvor.Gui;
using Kvor.Services;
using Modules.UiKit;

/// <summary>The shelf. Each visit begins with what the player owns by then.</summary>
public sealed class GalleryScreenSequencerState : SequencerState
{
    public ServicesHub hub = null!;

    public override void OnEnter()
    {
        Settings = new CustomGallerySettings(Sequencer, hub.ShopService, hub.CurrencyService);
        base.OnEnter();
    }
}
