namespace Kvor.Services;

/// <summary>
/// What a slot of the shop after a level pays out. Only callers from outside use it: the game's own screens show and give a <see cref="Modules.UiKit.Reward"/>.
/// </summary>
public interface IMetaShopReward
{
    bool TryAward();

    /// <summary>As statistics know it.</summary>
    string GetRewardName();
}

public sealed class MetaShopInventoryItemReward(IShopService shopService, InventoryItem inventoryItem) : IMetaShopReward
{
    public InventoryItem InventoryItem { get; } = inventoryItem;

    public bool TryAward() => shopService.TryUnlockItem(InventoryItem, select: true) is not null;

    public string GetRewardName() => InventoryItem.ToString();
}

/// <summary>Tickets are paid as coins.</summary>
public sealed class MetaShopTicketsReward(ICurrencyService currencyService, int amount) : IMetaShopReward
{
    public int Amount { get; } = amount;

    public bool TryAward()
    {
        currencyService.EarnMoney(Amount);
        return true;
    }

    public string GetRewardName() => RewardedVideoRewards.GetWithTicketsCount(Amount);
}
