/*
 * Counts hits in memory up to three, after which TryHit refuses until Reset. Separately from that
 * count, it asks the shop whether any item type in the reward order still has locked items,
 * stopping at the first.
 */
using Quellan.Data;

namespace Kvor.Services.PowerMeter;

/// <inheritdoc/>
public sealed class PowerMeterService(IShopService shopService) : IPowerMeterService
{
    public int MaxHits => 3;

    public int Hits { get; private set; }

    public bool CanHit() => Hits < MaxHits;

    public bool TryHit()
    {
        if (!CanHit())
            return false;
        Hits++;
        return true;
    }

    public bool HasLockedRewardItems()
    {
        foreach (var itemType in DataHub.Instance.PowerMeter.GetItemRewardOrderData())
            if (shopService.RewardItemsController.GetLockedCount(itemType) > 0)
                return true;
        return false;
    }

    public void Reset() => Hits = 0;
}
