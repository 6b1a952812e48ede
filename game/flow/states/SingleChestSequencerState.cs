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
        var settings = new CustomSingleChestSettings(hub.ShopService, hub.PlayerDataService, hub.GameEventService.ChestEvents);
        var offer = KitServices.AdvertisingManager?.GetPlacementSettings(settings.Placement).showAdsState;
        // The kinds take their turn also where no chest comes.
        if (hub.Chests.SingleChest.GetRewardItem() is null || offer == RewardedVideoShowingAdsState.None)
        {
            CloseState();
            return;
        }
        Settings = settings;
        base.OnEnter();
    }
}
