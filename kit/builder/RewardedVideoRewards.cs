namespace Modules.Builder;

/// <summary>What reports call the things that films bring.</summary>
public static class RewardedVideoRewards
{
    public const string Builder = "builder";

    public static string GetWithBuilderItemVariant(string itemId, string variantId) => $"{Builder}_{itemId}_{variantId}";
}
