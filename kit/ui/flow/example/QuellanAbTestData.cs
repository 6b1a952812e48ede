using Modules.Builder;
using Modules.General;
using static Modules.General.RewardedVideoShowingAdsState;

namespace Modules.UiKit;

/// <summary>Marks the values of the example flow.</summary>
public interface IQuellanAbTestData;

/// <summary>What remote tests may change about the wheel.</summary>
public interface IRouletteAbTestData : IAbTestData
{
    /// <summary>Seconds from one free spin to the next.</summary>
    int RouletteRefreshInterval { get; set; }

    List<int> RouletteCurrencyRewards { get; set; }
}

/// <summary>The values with which the example flow begins.</summary>
public sealed class QuellanAbTestData : IQuellanAbTestData, IAbTestRewardSettingsData, IRouletteAbTestData, IBuilderAbTestData
{
    public List<RvPlacementAbTestData> quellanFlowRewardSettings =
    [
        QuellanFlowAbTestPlacementsPreset.BuilderDecorAbTestData,
        QuellanFlowAbTestPlacementsPreset.SingleChestAbTestData,
        QuellanFlowAbTestPlacementsPreset.ResultStarsAbTestData,
        QuellanFlowAbTestPlacementsPreset.ResultCoinsAbTestData,
        QuellanFlowAbTestPlacementsPreset.PowerMeterAbTestData,
        QuellanFlowAbTestPlacementsPreset.ThreeItemShopAbTestData,
        QuellanFlowAbTestPlacementsPreset.RouletteAbTestData,
    ];

    public bool IsDecorPreviewAvailable { get; set; } = true;

    public int RouletteRefreshInterval { get; set; } = 12 * 60 * 60;

    public List<int> RouletteCurrencyRewards { get; set; } = [50, 70, 90, 110];

    public IReadOnlyList<RvPlacementAbTestData> GetRewardsSettings() => quellanFlowRewardSettings;
}

/// <summary>What each placement of the example flow offers, level by level.</summary>
public static class QuellanFlowAbTestPlacementsPreset
{
    public static readonly RvPlacementAbTestData BuilderDecorAbTestData = Offer("BuilderDecor", 0, [Rewarded], [Rewarded]);

    public static readonly RvPlacementAbTestData SingleChestAbTestData = Offer(
        "SingleChestReward",
        0,
        [FreeReward, FreeReward, FreeReward, Rewarded, Rewarded, None],
        [Rewarded, Rewarded, Rewarded, Rewarded, None]
    );

    public static readonly RvPlacementAbTestData ResultStarsAbTestData = Offer("ResultStarsReward", 0, [], [Rewarded]);

    public static readonly RvPlacementAbTestData ResultCoinsAbTestData = Offer("ResultCoinsReward", 3, [], [Rewarded]);

    public static readonly RvPlacementAbTestData PowerMeterAbTestData = Offer(
        "PowerMeterReward",
        1,
        [None, None, Rewarded, None, None, None, Rewarded, None],
        [None, None, None, None, Rewarded]
    );

    public static readonly RvPlacementAbTestData ThreeItemShopAbTestData = Offer(
        "ThreeItemShopReward",
        5,
        [None, None, None, None, None, Rewarded],
        [None, None, None, None, Rewarded]
    );

    public static readonly RvPlacementAbTestData RouletteAbTestData = Offer("RouletteReward", 1, [None, None, None, None, None, None, None, None], [Rewarded]);

    private static RvPlacementAbTestData Offer(string placement, float value, RewardedVideoShowingAdsState[] main, RewardedVideoShowingAdsState[] loop) =>
        new(placement, new AbTestRvSettings { RewardedMain = main, RewardedLoop = loop, RewardValue = value });
}
