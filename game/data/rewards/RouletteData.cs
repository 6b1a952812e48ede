namespace Quellan.Data;

/// <summary>What the roulette may stop at.</summary>
public sealed class RouletteData : Asset
{
    [Authored] private List<int> coinRewards = [0, 0, 0, 0];
    [Authored] private List<RewardTypes> itemsTypeRewards = [];

    /// <summary>An amount for each slot. A slot with skins pays its own when none is left.</summary>
    public IReadOnlyList<int> CoinRewards => coinRewards;

    /// <summary>The lists of the rewards pool that a slot draws from.</summary>
    public IReadOnlyList<string> GetRewardsType(int index) => itemsTypeRewards[index].Strings;

    /// <summary>Those of all slots.</summary>
    public IEnumerable<string> AllLists => itemsTypeRewards.SelectMany(static slot => slot.Strings).Distinct();

    public sealed record RewardTypes(List<string> Strings);
}
