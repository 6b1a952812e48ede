using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IRewardsPool"/>
[InitQueueService(700, typeof(IRewardsPool))]
public partial class RewardsPool : Asset, IRewardsPool
{
    [Authored] private Dictionary<string, PoolSettings> poolsSettings = [];

    /// <summary>The order within a list is the order of drawing.</summary>
    [Authored] private Dictionary<string, List<RewardInfo>> rewards = [];

    [Authored] private string[] initiallyOpenedRewardsIds = [];

    private Dictionary<string, List<RewardInfo>>? rewardsOverride;
    private IReadOnlyList<string>? initiallyOpenedRewardsIdsOverride;
    private IDataStateService? dataState;
    private RewardsPoolSavedData? savedData;

    public static IRewardsPool? Service => Services.GetService<IRewardsPool>();

    public virtual IReadOnlyDictionary<string, List<RewardInfo>> Rewards
    {
        get => rewardsOverride ?? rewards;
        set => rewardsOverride = new Dictionary<string, List<RewardInfo>>(value);
    }

    public virtual IReadOnlyDictionary<string, PoolSettings> PoolsList => poolsSettings;

    public virtual IReadOnlyList<string> InitiallyOpenedRewardsIds
    {
        get => initiallyOpenedRewardsIdsOverride ?? initiallyOpenedRewardsIds;
        set => initiallyOpenedRewardsIdsOverride = value;
    }

    /// <inheritdoc cref="AuthoredInitiallyOpenedRewardsIds"/>
    protected Dictionary<string, List<RewardInfo>> AuthoredRewards => rewards;

    /// <summary>What the content says, whatever a test put in its place.</summary>
    protected IReadOnlyList<string> AuthoredInitiallyOpenedRewardsIds => initiallyOpenedRewardsIds;

    protected virtual RewardsPoolSavedData SavedData => savedData ??= DataState.Get<RewardsPoolSavedData>(PrizePoolSavedData.Path) ?? new RewardsPoolSavedData();

    private IDataStateService DataState => dataState ??= DataStateService.Instance;

    public virtual List<RewardInfo> GetReceivedRewards(string[] fromLists) => [.. fromLists.SelectMany(list => Rewards[list]).Where(reward => IsReceived(reward.Id))];

    public virtual void MarkAsReceived(string id)
    {
        UnreserveReward(id);
        SavedData.Received.Add(id);
        SaveData();
    }

    public virtual void MarkAsNotReceived(string id)
    {
        SavedData.Received.Remove(id);
        SaveData();
    }

    public virtual void MarkAllAsNotReceived()
    {
        SavedData.Received.Clear();
        SaveData();
    }

    public virtual bool IsReceived(string id) => SavedData.Received.Contains(id);

    public virtual bool CanBeReceived(RewardInfo reward) => reward.IsActive && !IsReceived(reward.Id) && !SavedData.Skipped.Contains(reward.Id);

    public virtual void ReserveReward(string meta, string id)
    {
        SavedData.Reserved[meta] = id;
        SaveData();
    }

    public virtual void UnreserveReward(string id)
    {
        if (SavedData.GetReservedMeta(id) is not { } meta)
            return;
        SavedData.Reserved.Remove(meta);
        SaveData();
    }

    public virtual string? GetSelectedItem(string meta) => SavedData.GetSelectedItem(meta);

    public virtual void SetSelectedItem(string meta, string id)
    {
        SavedData.Selected[meta] = id;
        SaveData();
    }

    public virtual void SetPoolFromAbTest(Dictionary<string, List<RewardInfo>> rewards) => Rewards = rewards;

    protected virtual void SaveData() => DataState.Set(PrizePoolSavedData.Path, SavedData);
}
