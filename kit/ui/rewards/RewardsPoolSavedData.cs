using Newtonsoft.Json;

namespace Modules.UiKit;

/// <summary>What the player has of the rewards pool, as it is stored.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public class RewardsPoolSavedData
{
    /// <summary>By meta: what it will give next.</summary>
    [JsonProperty("reserved")]
    public Dictionary<string, string> Reserved { get; private set; } = [];

    /// <summary>By list: what is worn of it.</summary>
    [JsonProperty("selected")]
    public Dictionary<string, string> Selected { get; private set; } = [];

    [JsonProperty("received")]
    public List<string> Received { get; private set; } = [];

    /// <summary>Offered and declined: they come back when the rest of their list is gone.</summary>
    [JsonProperty("skipped")]
    public List<string> Skipped { get; private set; } = [];

    /// <summary>By meta: which of its lists gave the last reward.</summary>
    [JsonProperty("loops")]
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

    public virtual string? GetSelectedItem(string meta) => Selected.GetValueOrDefault(meta);

    /// <summary>-1 before the first reward.</summary>
    public virtual int GetCurrentLoop(string meta) => Loops.GetValueOrDefault(meta, -1);
}
