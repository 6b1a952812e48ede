using Modules.UiKit;

namespace Kvor.Services;

/// <summary>
/// The rewards pool of the game. Within a list it goes on where it stopped; the room with nine chests and the single chest are one to it;
/// the gift that waits for the player comes last; and a screen that closes gives back with one call what it had drawn and not handed out.
/// </summary>
public sealed partial class CustomRewardsPool : RewardsPool
{
    /// <summary>What there is to collect, in the order in which the player meets it. All lists that the content does not write follow from it.</summary>
    [Authored] private CustomContentDatabase? skins;

    private readonly List<RewardInfo> cachedRewards = [];

    /// <summary>By meta: where the next search begins.</summary>
    private readonly Dictionary<string, int> rewardIndexes = [];

    public override void AfterLoading()
    {
        foreach (var kind in (skins?.Items ?? []).GroupBy(static skin => skin.ItemType))
        {
            var won = kind.Where(skin => skin.Source is SkinSource.Everyday or SkinSource.SmallChange && !AuthoredInitiallyOpenedRewardsIds.Contains(skin.Id)).ToList();
            var sold = won.FindAll(static skin => skin.Source == SkinSource.Everyday);
            int half = (sold.Count + 1) / 2;
            Add($"All{kind.Key}s", kind);
            Add($"Default{kind.Key}s", won);
            Add($"Premium{kind.Key}s", kind.Where(static skin => skin.Source == SkinSource.Find));
            // The two cards of the stall that cost coins.
            Add($"Shop{kind.Key}s50", sold.Take(half));
            Add($"Shop{kind.Key}s100", sold.Skip(half));
        }

        void Add(string list, IEnumerable<CustomContentItem> skins) => AuthoredRewards.TryAdd(list, [.. skins.Select(static skin => new RewardInfo(skin.Id))]);
    }

    public override RewardInfo? GetNextReward(string meta, string[] fromLists, bool skipReserved, bool dontReserve)
    {
        var reward = base.GetNextReward(meta, fromLists, skipReserved, dontReserve);
        if (reward is not null)
            cachedRewards.Add(reward);
        return reward;
    }

    public override RewardInfo? GetNextReward(string meta, string fromList, bool skipReserved, bool dontReserve)
    {
        var list = FindList(fromList);
        if (meta == ChestPrizes.ChestRoom)
            meta = ChestPrizes.SingleChest;
        if (TakeReserved(meta, list, skipReserved) is { } kept)
            return kept;
        int index = FindFree(meta, list);
        if (index < 0)
            return BringBackSkipped(list) ? GetNextReward(meta, fromList, skipReserved, dontReserve) : null;
        if (!dontReserve)
            ReserveReward(meta, list[index].Id);
        rewardIndexes[meta] = index + 1;
        return list[index];
    }

    /// <inheritdoc cref="ClearCachedRewards"/>
    public static void ForgetDrawn() => (KitServices.GetService<IRewardsPool>() as CustomRewardsPool)?.ClearCachedRewards();

    /// <summary>A screen has closed: whatever it drew and did not hand out is free again.</summary>
    public void ClearCachedRewards()
    {
        foreach (var reward in cachedRewards)
            UnreserveReward(reward.Id);
        cachedRewards.Clear();
    }

    /// <summary>The player owns from the start what the content says. Each is noted once, however often this is called.</summary>
    public void ReceiveInitiallyOpened()
    {
        foreach (string id in AuthoredInitiallyOpenedRewardsIds)
            if (!IsReceived(id))
                MarkAsReceived(id);
    }

    /// <summary>-1 where nothing is left.</summary>
    private int FindFree(string meta, List<RewardInfo> list)
    {
        int start = rewardIndexes.GetValueOrDefault(meta);
        int gift = -1;
        for (int i = 0; i < list.Count; i++)
        {
            int index = (start + i) % list.Count;
            if (!IsFreeFor(meta, list[index]))
                continue;
            if (!IsGift(list[index]))
                return index;
            gift = index;
        }
        return gift;
    }
}
