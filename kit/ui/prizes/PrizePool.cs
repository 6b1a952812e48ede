using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IPrizePool{TList, TPrize}"/>
[InitQueueService(StartOrder)]
public class PrizePool<TList, TPrize> : Asset, IPrizePool<TList, TPrize>, IInitializableService
    where TList : notnull
    where TPrize : class, IPrizeInfo
{
    private const int StartOrder = 700;

    [Authored] private Dictionary<TList, List<TPrize>> prizePools = [];

    private Dictionary<TList, List<TPrize>>? prizePoolsOverride;
    private PrizePoolSavedData? savedData;

    /// <summary>When it starts.</summary>
    public int Order => StartOrder;

    public int ServiceId => StartOrder;

    public Dictionary<TList, List<TPrize>> Rewards
    {
        get => prizePoolsOverride ?? prizePools;
        set => prizePoolsOverride = value;
    }

    public List<TList> PoolsList => [.. Rewards.Keys];

    private PrizePoolSavedData Saved => savedData ??= DataStateService.Instance.Get<PrizePoolSavedData>(PrizePoolSavedData.Path) ?? new PrizePoolSavedData();

    public List<TPrize> GetReceivedRewards(TList[] fromLists) => [.. fromLists.SelectMany(list => Rewards[list]).Where(IsReceived)];

    public TPrize? GetNextPrize(string meta, TList[] fromLists, bool markAsReceived, bool skipReserved)
    {
        if (fromLists.Length > 0 && Saved.GetReservedReward(meta) is not null
            && GetNextPrize(meta, fromLists[Saved.KeptList(meta, fromLists.Length)], markAsReceived, skipReserved) is { } kept)
            return kept;
        foreach (int index in Saved.ListsInTurn(meta, fromLists.Length))
        {
            if (GetNextPrize(meta, fromLists[index], markAsReceived, skipReserved) is not { } prize)
                continue;
            Saved.Loops[meta] = index;
            Save();
            return prize;
        }
        return null;
    }

    public TPrize? GetNextPrize(string meta, TList fromList, bool markAsReceived, bool skipReserved)
    {
        if (!Rewards.TryGetValue(fromList, out var list))
            throw new KeyNotFoundException($"List {fromList} not found in prizes pool.");
        if (Saved.GetReservedReward(meta) is { Length: > 0 } reserved)
        {
            if (skipReserved)
                Saved.Skipped.Add(reserved);
            else if (list.Find(prize => prize.Id == reserved) is { } kept)
                return kept;
            Saved.Reserved.Remove(meta);
            Save();
        }
        if (list.Find(prize => CanBeReceived(prize) && (Saved.GetReservedMeta(prize.Id) ?? meta) == meta) is { } next)
        {
            if (markAsReceived)
                MarkAsReceived(next);
            else
                ReserveReward(meta, next);
            return next;
        }
        if (!Saved.BringBack(list.Select(static prize => prize.Id)))
            return null;
        Save();
        return GetNextPrize(meta, fromList, markAsReceived, skipReserved);
    }

    public bool IsReceived(IPrizeInfo prize) => Saved.Received.Contains(prize.Id);

    public bool CanBeReceived(IPrizeInfo prize) => !IsReceived(prize) && !Saved.Skipped.Contains(prize.Id);

    public void MarkAsReceived(IPrizeInfo prize)
    {
        UnreserveReward(prize);
        Saved.Received.Add(prize.Id);
        Save();
    }

    public void MarkAsNotReceived(IPrizeInfo prize)
    {
        Saved.Received.Remove(prize.Id);
        Save();
    }

    public void MarkAllAsNotReceived()
    {
        Saved.Received.Clear();
        Save();
    }

    public void ReserveReward(string meta, IPrizeInfo prize)
    {
        Saved.Reserved[meta] = prize.Id;
        Save();
    }

    public void UnreserveReward(IPrizeInfo prize)
    {
        if (Saved.GetReservedMeta(prize.Id) is not { } meta)
            return;
        Saved.Reserved.Remove(meta);
        Save();
    }

    public virtual void SetPoolFromAbTest(Dictionary<string, List<string>> lists) { }

    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        container.AddSingletonService<PrizePool<TList, TPrize>, IPrizePool<TList, TPrize>>(this);
        onComplete();
    }

    private void Save() => DataStateService.Instance.Set(PrizePoolSavedData.Path, Saved);
}

/// <summary>The pool of games whose prizes are known by their ids alone.</summary>
public sealed class PrizePoolManager : PrizePool<string, SimplePrizeInfo>
{
    public override void SetPoolFromAbTest(Dictionary<string, List<string>> lists) =>
        Rewards = lists.ToDictionary(static list => list.Key, static list => list.Value.ConvertAll(static id => new SimplePrizeInfo(id)));
}
