namespace Modules.UiKit;

/// <summary>
/// Prizes in lists, for games that don't need the gallery and the worn things of <see cref="IRewardsPool"/>. A meta is whoever hands them out,
/// such as "single_chest".
/// </summary>
public interface IPrizePool<TList, TPrize>
    where TList : notnull
    where TPrize : class, IPrizeInfo
{
    Dictionary<TList, List<TPrize>> Rewards { get; }

    List<TList> PoolsList { get; }

    List<TPrize> GetReceivedRewards(TList[] fromLists);

    /// <summary>From the lists in turn: the one after that which gave the last prize comes first.</summary>
    /// <param name="markAsReceived">Otherwise it is kept for the meta, and comes again.</param>
    TPrize? GetNextPrize(string meta, TList[] fromLists, bool markAsReceived, bool skipReserved);

    /// <inheritdoc cref="GetNextPrize(string, TList[], bool, bool)"/>
    TPrize? GetNextPrize(string meta, TList fromList, bool markAsReceived, bool skipReserved);

    bool IsReceived(IPrizeInfo prize);

    /// <summary>Neither received nor skipped.</summary>
    bool CanBeReceived(IPrizeInfo prize);

    void MarkAsReceived(IPrizeInfo prize);

    void MarkAsNotReceived(IPrizeInfo prize);

    void MarkAllAsNotReceived();

    void ReserveReward(string meta, IPrizeInfo prize);

    void UnreserveReward(IPrizeInfo prize);

    /// <summary>Other lists for the rest of this run, where the pool can make prizes of ids.</summary>
    void SetPoolFromAbTest(Dictionary<string, List<string>> lists);
}
