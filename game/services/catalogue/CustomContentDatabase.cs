using Modules.UiKit;

namespace Kvor.Services;

/// <summary>All skins that the player can collect.</summary>
public sealed class CustomContentDatabase : ContentDatabase<CustomContentItem>
{
    private readonly string[] allRewardLists = ["DefaultPlumbers", "DefaultConnectors", "DefaultPets", "PremiumPlumbers", "PremiumConnectors", "PremiumPets"];

    /// <summary>Nothing is left to hand out but coins.</summary>
    public bool IsAllItemsReceived()
    {
        var pool = KitServices.GetRequiredService<IRewardsPool>();
        return Array.TrueForAll(allRewardLists, list => pool.Rewards[list].TrueForAll(reward => pool.IsReceived(reward.Id)));
    }
}
