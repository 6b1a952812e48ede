using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;

/// <summary>One chest, where the plan of the adverts has one after this level and there is something to put into it.</summary>
public sealed class SingleChestSequencerState : SequencerState
{
    public ServicesHub hub = null!;

    public override void OnEnter()
    {
        var offer = KitServices.AdvertisingManager?.GetPlacementSettings(CustomSingleChestSettings.ChestPlacement).showAdsState;
        // The kinds take their turn also where no chest comes.
        if (hub.Chests.SingleChest.GetRewardItem() is not { } gift || offer == RewardedVideoShowingAdsState.None)
        {
            CloseState();
            return;
        }
        Settings = new CustomSingleChestSettings(gift, hub.ShopService, hub.PlayerDataService, hub.GameEventService.ChestEvents);
        base.OnEnter();
    }
}
