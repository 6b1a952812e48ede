using Kvor.Gui;
using Kvor.Services;
using Modules.UiKit;

/// <summary>The wheel. Each visit begins with what the player has by then; the way there asks the settings of the last one whether it is open.</summary>
public sealed class RouletteSequencerState : SequencerState
{
    public ServicesHub hub = null!;

    public override void OnEnter()
    {
        Settings = new CustomRouletteSettings(hub.ShopService, hub.CurrencyService, hub.PlayerDataService);
        base.OnEnter();
    }
}
