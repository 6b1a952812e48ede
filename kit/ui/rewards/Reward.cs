using Modules.General;

namespace Modules.UiKit;

/// <summary>What a screen shows and hands out: a thing of the rewards pool, or an amount of money. Its pictures are read when somebody looks at them.</summary>
public sealed class Reward
{
    private IContentItem? item;

    /// <summary>Empty for money.</summary>
    public string Id { get; private init; } = "";

    public RewardType Type { get; private init; }

    /// <summary>Of money; 0 for things.</summary>
    public int Amount { get; private init; }

    public Sprite? Icon
    {
        get => field ??= item?.GetIcon();
        private init;
    }

    /// <summary>How it looks before the player owns it.</summary>
    public Sprite? InactiveIcon => field ??= item?.GetInactiveIcon();

    public SceneObject? PreviewObject => field ??= item?.GetPreviewObject();

    public string DisplayName { get; private init; } = "";

    public static Reward CreateCurrencyReward(int amount, Sprite? icon) => new() { Type = RewardType.Currency, Amount = amount, Icon = icon };

    public static Reward CreateFromContentItem(IContentItem item) =>
        new()
        {
            Type = RewardType.Content,
            Id = item.Id,
            DisplayName = item.DisplayName,
            item = item,
        };

    /// <exception cref="KeyNotFoundException">The content database does not know it.</exception>
    public static Reward CreateFromRewardInfo(RewardInfo info) =>
        Services.GetRequiredService<IContentDatabase>().Get(info.Id) is { } item
            ? CreateFromContentItem(item)
            : throw new KeyNotFoundException($"There is no ContentItem with id `{info.Id}` in Content Database");

    /// <summary>The next one of the pool; nothing when its lists have nothing left.</summary>
    public static Reward? CreateFromPool(string meta, string[] fromLists, bool skipReserved, bool shouldReserve) =>
        Services.GetRequiredService<IRewardsPool>().GetNextReward(meta, fromLists, skipReserved, !shouldReserve) is { } info ? CreateFromRewardInfo(info) : null;

    /// <summary>The player has it from now on, and nobody draws it again. Money comes again.</summary>
    public void MarkAsReceived()
    {
        if (Type == RewardType.Content && Services.GetRequiredService<IRewardsPool>() is var pool && !pool.IsReceived(Id))
            pool.MarkAsReceived(Id);
    }
}
