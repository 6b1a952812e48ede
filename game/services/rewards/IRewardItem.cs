namespace Kvor.Services;

/// <summary>A skin or some coins, as settings and the rotation name them. Screens show it with <see cref="RewardItemExtension.ToReward"/>.</summary>
public interface IRewardItem
{
    int RewardAmount { get; }

    /// <summary>Nothing where there is no picture.</summary>
    Sprite? GetIcon();

    /// <summary>The skin that the reward stands for; nothing for coins.</summary>
    InventoryItem? CreateInventoryItem();

    /// <summary>As statistics know it.</summary>
    string GetRewardName();

    /// <summary>The player gets it, and wears it where it is a skin. False when he did not get it.</summary>
    bool TryGive(IShopService shop) =>
        CreateInventoryItem() is { } skin ? shop.TryUnlockItem(skin, select: true) is not null : shop.TryGive(this.ToReward(), select: true);
}
