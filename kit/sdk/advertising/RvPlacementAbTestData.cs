namespace Modules.General;

/// <summary>The offers of one rewarded placement.</summary>
public sealed record RvPlacementAbTestData(string PlacementName, AbTestRvSettings RvSettings);

/// <summary>First come the main offers, one for each level from the first; then the loop repeats for ever.</summary>
public sealed class AbTestRvSettings
{
    public RewardedVideoShowingAdsState[] RewardedMain { get; set; } =
        [
            RewardedVideoShowingAdsState.None,
            RewardedVideoShowingAdsState.FreeReward,
            RewardedVideoShowingAdsState.None,
            RewardedVideoShowingAdsState.Rewarded,
        ];

    public RewardedVideoShowingAdsState[] RewardedLoop { get; set; } = [RewardedVideoShowingAdsState.Rewarded, RewardedVideoShowingAdsState.None];

    public float RewardValue { get; set; } = 50;

    /// <param name="level">The first is 1.</param>
    public RewardedVideoShowingAdsState CalculateRewardedState(int level) =>
        level <= RewardedMain.Length ? RewardedMain[level - 1]
        : RewardedLoop.Length == 0 ? RewardedVideoShowingAdsState.None
        : RewardedLoop[(level - RewardedMain.Length - 1) % RewardedLoop.Length];
}
