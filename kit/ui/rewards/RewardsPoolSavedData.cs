using Newtonsoft.Json;

namespace Modules.UiKit;

/// <summary>What the player has of the rewards pool, as it is stored.</summary>
public class RewardsPoolSavedData : PrizePoolSavedData
{
    /// <summary>By list: what is worn of it.</summary>
    [JsonProperty("selected", Order = 2)]
    public Dictionary<string, string> Selected { get; private set; } = [];

    public virtual string? GetSelectedItem(string meta) => Selected.GetValueOrDefault(meta);
}
