namespace Kvor.Services;

/// <summary>What rewards are called in statistics.</summary>
public static class RewardedVideoRewards
{
    public static string GetWithCoinsCount(int count) => $"coins_{count}";

    public static string GetWithTicketsCount(int count) => $"tickets_{count}";

    public static string GetWithInventoryItem(InventoryItem item) => item.ToString();

    public static string GetWithFunFairItemVariant(string itemId, string variantId) => $"fun_fair_{itemId}_{variantId}";
}
