using Kvor.Gui;
using Kvor.Services;
using Modules.UiKit;

/// <summary>Nine chests. Who comes for the first time finds the best prize with the keys that he has.</summary>
public sealed class ChestsRoomSequencerState : SequencerState
{
    public ServicesHub hub = null!;

    public override void OnEnter()
    {
        var settings = new CustomChestRoomSettings(hub.Chests.NineChests, hub.ShopService, hub.CurrencyService, hub.PlayerDataService);
        if (!hub.PlayerDataService.WasChestRoomShowed)
        {
            settings.BestPrizeOpenIndex = Chance.Between(0, NineChests.KeysRequiredToShowScreen);
            hub.PlayerDataService.WasChestRoomShowed = true;
        }
        Settings = settings;
        base.OnEnter();
    }
}
