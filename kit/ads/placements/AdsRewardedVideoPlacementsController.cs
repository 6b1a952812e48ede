using Modules.General;

namespace Modules.Advertising;

/// <summary>What each rewarded placement offers at each level.</summary>
public sealed class AdsRewardedVideoPlacementsController(IReadOnlyDictionary<string, AbTestRvSettings> remoteRewardsSettings)
{
    public bool IsValidPlacement(string placement) => remoteRewardsSettings.ContainsKey(placement);

    /// <exception cref="ArgumentException">Nobody has listed the placement, or there is no such level.</exception>
    public RewardedVideoPlacementSettings GetPlacementSettings(string placement, int level)
    {
        if (!remoteRewardsSettings.TryGetValue(placement, out var settings))
            throw new ArgumentException($"Placement {placement} is not valid");
        if (level <= 0)
            throw new ArgumentException($"Not valid level for {placement}");
        var (main, loop) = (settings.RewardedMain, settings.RewardedLoop);
        var offer =
            level <= main.Length ? main[level - 1]
            : loop.Length == 0 ? RewardedVideoShowingAdsState.None
            : loop[(level - main.Length - 1) % loop.Length];
        return new RewardedVideoPlacementSettings { showAdsState = offer, reward = settings.RewardValue };
    }
}
