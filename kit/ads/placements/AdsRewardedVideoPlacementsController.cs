using Modules.General;

namespace Modules.Advertising;

/// <summary>What each rewarded placement offers at each level.</summary>
public sealed class AdsRewardedVideoPlacementsController(IReadOnlyDictionary<string, AbTestRvSettings> remoteRewardsSettings)
{
    /// <summary>For a placement about which nobody has decided anything yet.</summary>
    public static AbTestRvSettings DefaultRewardSettings => new();

    public bool IsValidPlacement(string placement) => remoteRewardsSettings.ContainsKey(placement);

    /// <exception cref="ArgumentException">Nobody has listed the placement, or there is no such level.</exception>
    public RewardedVideoPlacementSettings GetPlacementSettings(string placement, int level)
    {
        if (!remoteRewardsSettings.TryGetValue(placement, out var settings))
            throw new ArgumentException($"Placement {placement} is not valid");
        if (level <= 0)
            throw new ArgumentException($"Not valid level for {placement}");
        return new RewardedVideoPlacementSettings { showAdsState = settings.CalculateRewardedState(level), reward = settings.RewardValue };
    }
}
