namespace Kvor.Services;

/// <summary>Some coins.</summary>
public sealed class CoinsRewardItem : IRewardItem
{
    [Authored] private int rewardAmount;

    private CoinsRewardItem() { }

    public CoinsRewardItem(int rewardAmount) => this.rewardAmount = rewardAmount;

    public int RewardAmount => rewardAmount;

    public Sprite? GetIcon() => Assets.Load<Sprite>(Paths.Common.TextureCoin);

    public InventoryItem? CreateInventoryItem() => null;

    public string GetRewardName() => RewardedVideoRewards.GetWithCoinsCount(rewardAmount);
}
