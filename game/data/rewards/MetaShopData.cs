using Kvor.Services;

namespace Quellan.Data;

/// <summary>What the three slots of the shop after a level offer.</summary>
public sealed class MetaShopData : Asset
{
    [Authored] private CashRangeRewardData slot1;
    [Authored] private CashRangeRewardData slot2;
    [Authored] private CashRangeRewardData slot3;
    [Authored] private CashRangeRewardData ticketsSlot1;
    [Authored] private CashRangeRewardData ticketsSlot2;
    [Authored] private CashRangeRewardData ticketsSlot3;

    /// <summary>Kinds of skins, in turn.</summary>
    [field: Authored] public InventoryItemType[] ItemTypesOrder { get; }

    /// <summary>What a skin costs in a slot.</summary>
    public CashRangeRewardData GetCashRangeRewardData(int slotIndex) => Slots.Get(slotIndex, slot1, slot2, slot3);

    /// <summary>What a slot gives when no skin is left.</summary>
    public CashRangeRewardData GetTicketsRangeRewardData(int slotIndex) => Slots.Get(slotIndex, ticketsSlot1, ticketsSlot2, ticketsSlot3);
}

/// <summary>Screens with three slots that each have their own settings.</summary>
internal static class Slots
{
    public static T Get<T>(int slotIndex, T first, T second, T third) =>
        slotIndex switch
        {
            0 => first,
            1 => second,
            2 => third,
            _ => throw new ArgumentOutOfRangeException(nameof(slotIndex)),
        };
}
