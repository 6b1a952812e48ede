using Modules.General;

namespace Modules.Builder;

/// <summary>The town's places, what is built there in which order and for how much, and its trophies.</summary>
public sealed class BuilderData : ScriptableSingleton<BuilderData>
{
    [field: Authored] public ItemData[] ItemsUnlockOrder { get; } = [];
    [field: Authored] public string[] LocationIds { get; } = [];

    /// <summary>The first is where the player is at home.</summary>
    [field: Authored] public string[] LocationIdsUnlockedByDefault { get; } = [];

    [Authored] private Dictionary<string, TrophyData> trophiesTypes = [];

    [field: Authored] public string TrophiesLocationId { get; } = "";
    [field: Authored] public BuilderScrollData ScrollData { get; } = new();
    [field: Authored] public Gradient BuilderBackgroundGradient { get; } = new();

    public string[] TrophyTypes => [.. trophiesTypes.Keys];

    /// <exception cref="InvalidOperationException">There is no such thing to build, or more than one.</exception>
    public ItemData GetItemData(string itemId) => ItemsUnlockOrder.Single(item => item.Id == itemId);

    public string[] GetAllItemIds() => [.. ItemsUnlockOrder.Select(static item => item.Id)];

    public TrophyData? GetTrophyData(string type) => trophiesTypes.GetValueOrDefault(type);

    /// <param name="level">The first is 1.</param>
    public AssetLink? GetTrophyTemplate(string type, int level) => level < 1 ? null : GetTrophyData(type)?.Levels.ElementAtOrDefault(level - 1);
}
