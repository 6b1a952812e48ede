namespace Kvor.Services;

/// <summary>Only for callers from outside: the game's own screens show and give a <see cref="Modules.UiKit.Reward"/>. What a slot of the shop after a level pays out.</summary>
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
