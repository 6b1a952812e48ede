using Quellan.Data;

namespace Kvor.Services;

/// <summary>The chest that comes alone.</summary>
public sealed class SingleChest(IPrefsService prefsService, IShopService shopService)
{
    private readonly SingleChestSettings singleChestSettings = DataHub.Instance.Chests.SingleChestSettings;

    /// <summary>A skin; nothing when the player has them all.</summary>
    public IRewardItem? GetRewardItem() =>
        PrizeCycle.GetNext(singleChestSettings.Rewards, PrefsKeys.Chests.SingleChestRewardIndex, prefsService, shopService.RewardItemsController);
}
