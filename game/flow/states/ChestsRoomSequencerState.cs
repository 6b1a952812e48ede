using Kvor.Gui;
using Kvor.Services;
using Modules.UiKit;

/// <summary>Nine chests. On the first visit the best prize is found with the keys that the player has.</summary>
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
