namespace Modules.UiKit;

/// <summary>
/// All rewards that are things, in named lists, and what the player has won of them. A meta is whoever hands them out, such as "single_chest".
/// Drawing changes what is stored: whoever only shows something must not draw.
/// </summary>
public interface IRewardsPool
{
    IReadOnlyDictionary<string, List<RewardInfo>> Rewards { get; }

    IReadOnlyDictionary<string, PoolSettings> PoolsList { get; }

    /// <summary>The player owns them from the start.</summary>
    IReadOnlyList<string> InitiallyOpenedRewardsIds { get; }

    List<RewardInfo> GetReceivedRewards(string[] fromLists);

    /// <summary>One for each meta, all from the same list.</summary>
    RewardInfo?[]? GetNextRewards(string[] fromLists, bool dontReserve, string[] metas);

    /// <summary>From the lists in turn: the one after that which gave the last reward comes first.</summary>
    RewardInfo? GetNextReward(string meta, string[] fromLists, bool skipReserved, bool dontReserve);

    /// <summary>A reward that is reserved for the meta comes again and again, until it is received, skipped or let go.</summary>
    RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve);

    /// <summary>A draw like the others, only without reserving.</summary>
    bool HasRewardFor(string meta, string fromList);

    bool IsReceived(string id);

    /// <summary>Active, and neither received nor skipped.</summary>
    bool CanBeReceived(RewardInfo reward);

    void MarkAsReceived(string id);

    void MarkAsNotReceived(string id);

    void MarkAllAsNotReceived();

    void ReserveReward(string meta, string id);

    void UnreserveReward(string id);

    /// <summary>What the player wears of a list.</summary>
    string? GetSelectedItem(string meta);

    void SetSelectedItem(string meta, string id);

    /// <summary>Other lists for the rest of this run.</summary>
    void SetPoolFromAbTest(Dictionary<string, List<RewardInfo>> rewards);
}
