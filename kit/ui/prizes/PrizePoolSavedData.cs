using Newtonsoft.Json;

namespace Modules.UiKit;

/// <summary>What the player has of a pool of prizes, as it is stored.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public class PrizePoolSavedData
{
    /// <summary>Both kinds of pools keep their record here: a game starts one of them.</summary>
    internal const string Path = "prize_pool.saved_data";

    /// <summary>By meta: what it will give next.</summary>
    [JsonProperty("reserved", Order = 1)]
    public Dictionary<string, string> Reserved { get; private set; } = [];

    [JsonProperty("received", Order = 3)]
    public List<string> Received { get; private set; } = [];

    /// <summary>Offered and declined: they come back when the rest of their list is gone.</summary>
    [JsonProperty("skipped", Order = 4)]
    public List<string> Skipped { get; private set; } = [];

    /// <summary>By meta: which of its lists gave the last reward.</summary>
    [JsonProperty("loops", Order = 5)]
    public Dictionary<string, int> Loops { get; private set; } = [];

    public virtual string? GetReservedReward(string meta) => Reserved.GetValueOrDefault(meta);

    /// <summary>The first meta that holds the reward.</summary>
    public virtual string? GetReservedMeta(string rewardId)
    {
        foreach (var (meta, id) in Reserved)
            if (id == rewardId)
                return meta;
        return null;
    }

    /// <summary>-1 before the first reward.</summary>
    public virtual int GetCurrentLoop(string meta) => Loops.GetValueOrDefault(meta, -1);

    /// <summary>Where the meta's reserved reward lies, among as many lists.</summary>
    internal int KeptList(string meta, int lists) => Math.Clamp(GetCurrentLoop(meta), 0, lists - 1);

    /// <summary>The order in which a meta asks its lists: from the one after the last to the end, and then back towards the start.</summary>
    internal IEnumerable<int> ListsInTurn(string meta, int lists)
    {
        int next = GetCurrentLoop(meta) + 1;
        int start = next > 0 && next < lists ? next : 0;
        for (int i = 0; i < lists; i++)
            yield return start + i < lists ? start + i : lists - 1 - i;
    }

    /// <summary>What was declined of these comes back. False when nothing was.</summary>
    internal bool BringBack(IEnumerable<string> ids)
    {
        bool any = false;
        foreach (string id in ids)
            any |= Skipped.Remove(id);
        return any;
    }
}
