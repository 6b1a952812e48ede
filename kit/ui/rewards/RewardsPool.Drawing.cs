namespace Modules.UiKit;

public partial class RewardsPool
{
    public virtual RewardInfo?[]? GetNextRewards(string[] fromLists, bool dontReserve, string[] metas)
    {
        if (metas.Length == 0 || fromLists.Length == 0)
            return null;
        var drawn = new RewardInfo?[metas.Length];
        drawn[0] = GetNextReward(metas[0], fromLists, skipReserved: false, dontReserve: false);
        if (drawn[0] is null)
            return drawn;
        string list = fromLists[SavedData.KeptList(metas[0], fromLists.Length)];
        for (int i = 1; i < metas.Length; i++)
            drawn[i] = GetNextReward(metas[i], list, skipReserved: false, dontReserve: false);
        // They had to be reserved for a moment, or all metas would get the same.
        if (dontReserve)
            foreach (var reward in drawn)
                if (reward is not null)
                    UnreserveReward(reward.Id);
        return drawn;
    }

    public virtual RewardInfo? GetNextReward(string meta, string[] fromLists, bool skipReserved, bool dontReserve)
    {
        if (fromLists.Length > 0 && SavedData.GetReservedReward(meta) is not null
            && GetNextReward(meta, fromLists[SavedData.KeptList(meta, fromLists.Length)], skipReserved, dontReserve) is { } kept)
            return kept;
        foreach (int index in SavedData.ListsInTurn(meta, fromLists.Length))
        {
            if (GetNextReward(meta, fromLists[index], skipReserved, dontReserve) is not { } reward)
                continue;
            SavedData.Loops[meta] = index;
            SaveData();
            return reward;
        }
        return null;
    }

    public virtual RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve)
    {
        var list = FindList(fromList);
        if (TakeReserved(meta, list, skipReserved) is { } kept)
            return kept;
        foreach (var reward in list)
            if (IsFreeFor(meta, reward))
            {
                if (!dontReserve)
                    ReserveReward(meta, reward.Id);
                return reward;
            }
        return BringBackSkipped(list) ? GetNextReward(meta, fromList, skipReserved, dontReserve) : null;
    }

    public virtual bool HasRewardFor(string meta, string fromList) => GetNextReward(meta, fromList, skipReserved: false, dontReserve: true) is not null;

    protected List<RewardInfo> FindList(string name) =>
        Rewards.TryGetValue(name, out var list) ? list : throw new KeyNotFoundException($"List {name} not found in prizes pool.");

    /// <summary>What is reserved for the meta, while the list still has it. Otherwise the reservation ends.</summary>
    protected RewardInfo? TakeReserved(string meta, List<RewardInfo> list, bool skipReserved)
    {
        if (SavedData.GetReservedReward(meta) is not { Length: > 0 } reserved)
            return null;
        if (skipReserved)
            SavedData.Skipped.Add(reserved);
        else if (list.Find(reward => reward.Id == reserved) is { } kept)
            return kept;
        SavedData.Reserved.Remove(meta);
        SaveData();
        return null;
    }

    protected bool IsFreeFor(string meta, RewardInfo reward) =>
        CanBeReceived(reward) && (SavedData.GetReservedMeta(reward.Id) is not { } holder || holder == meta);

    /// <summary>Nothing else is left of a list: what was declined comes back. False when nothing was.</summary>
    protected bool BringBackSkipped(List<RewardInfo> list)
    {
        bool any = SavedData.BringBack(list.Select(static reward => reward.Id));
        if (any)
            SaveData();
        return any;
    }
}
