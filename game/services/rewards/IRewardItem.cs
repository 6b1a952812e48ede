namespace Kvor.Services;

/// <summary>Anything that a screen hands out: a skin, or some coins.</summary>
public interface IRewardItem
{
    int RewardAmount { get; }

    /// <summary>Nothing where there is no picture.</summary>
    Sprite? GetIcon();

    /// <summary>The skin that the reward stands for; nothing for coins.</summary>
    InventoryItem? CreateInventoryItem();

    /// <summary>As statistics know it.</summary>
    string GetRewardName();

    /// <summary>False when the player did not get it.</summary>
    bool TryGive();
}
