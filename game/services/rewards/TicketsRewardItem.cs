namespace Kvor.Services;

/// <summary>Some tickets, which are paid as coins.</summary>
public sealed class TicketsRewardItem : IRewardItem
{
    [Authored] private int rewardAmount;

    private TicketsRewardItem() { }

    public TicketsRewardItem(int rewardAmount) => this.rewardAmount = rewardAmount;

    public int RewardAmount => rewardAmount;

    public Sprite? GetIcon() => Assets.Load<Sprite>(Paths.Common.TextureTickets);

    public InventoryItem? CreateInventoryItem() => null;

    public string GetRewardName() => RewardedVideoRewards.GetWithTicketsCount(rewardAmount);
}
