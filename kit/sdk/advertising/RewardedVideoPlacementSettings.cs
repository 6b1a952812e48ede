namespace Modules.General;

/// <summary>What a rewarded placement offers at the moment.</summary>
public enum RewardedVideoShowingAdsState
{
    /// <summary>Nothing.</summary>
    None = 0,

    /// <summary>The reward for a video.</summary>
    Rewarded = 1,

    /// <summary>The reward as a present.</summary>
    FreeReward = 2,
}

public sealed class RewardedVideoPlacementSettings
{
    public RewardedVideoShowingAdsState showAdsState = RewardedVideoShowingAdsState.Rewarded;
    public float reward;
}
