using Kvor.Services;

namespace Quellan.Data;

/// <summary>What is in the chests.</summary>
public sealed class ChestsData : Asset
{
    [field: Authored] public NineChestsSettings NineChestsSettings { get; }
    [field: Authored] public SingleChestSettings SingleChestSettings { get; }
}

/// <summary>Nine chests in three groups: one holds the best prize.</summary>
public sealed class NineChestsSettings
{
    /// <summary>Kinds of skins that the best prize comes from, in turn.</summary>
    [field: Authored] public InventoryItemType[] BestPrizes { get; }

    [field: Authored] public IRewardItem[] TopCommonPrizes { get; }
    [field: Authored] public IRewardItem[] CommonPrizes { get; }

    /// <summary>How likely the best prize is in each group.</summary>
    [field: Authored] public float[] ChanceWeights { get; }
}

public sealed class SingleChestSettings
{
    /// <summary>Kinds of skins that the prize comes from, in turn.</summary>
    [field: Authored] public InventoryItemType[] Rewards { get; }

    [field: Authored] public IRewardItem TicketsRewardItem { get; }

    /// <summary>Coins for a player without anything left to win, as parts of what he gets for a film. One is drawn each time.</summary>
    [field: Authored] public float[] CoinShares { get; } = [1];
}
