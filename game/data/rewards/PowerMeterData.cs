using Kvor.Services;

namespace Quellan.Data;

/// <summary>What the three slots of the power meter give.</summary>
public sealed class PowerMeterData : Asset
{
    [Authored] private CashRangeRewardData slot1TicketsRange;
    [Authored] private CashRangeRewardData slot2TicketsRange;
    [Authored] private CashRangeRewardData slot3TicketsRange;
    [Authored] private List<InventoryItemType>? slot1RewardTypesOrder;
    [Authored] private List<InventoryItemType>? slot2RewardTypesOrder;
    [Authored] private List<InventoryItemType>? slot3RewardTypesOrder;

    public IReadOnlyList<InventoryItemType> DefaultSlotRewardTypesOrder { get; } = [];

    public CashRangeRewardData GetTicketsRewardData(int slotIndex) => Slots.Get(slotIndex, slot1TicketsRange, slot2TicketsRange, slot3TicketsRange);

    /// <summary>Kinds of skins that a slot offers, in turn.</summary>
    public IReadOnlyList<InventoryItemType> GetItemRewardOrderData(int slotIndex) =>
        Slots.Get(slotIndex, slot1RewardTypesOrder, slot2RewardTypesOrder, slot3RewardTypesOrder) ?? DefaultSlotRewardTypesOrder;

    /// <summary>Those of all slots, the last slot first.</summary>
    public List<InventoryItemType> GetItemRewardOrderData() =>
        [.. GetItemRewardOrderData(2), .. GetItemRewardOrderData(1), .. GetItemRewardOrderData(0)];

    public int GetMaxGenerationIndex() => Math.Max(GetItemRewardOrderData(0).Count, Math.Max(GetItemRewardOrderData(1).Count, GetItemRewardOrderData(2).Count));
}
