using Modules.General;
using static Modules.General.RewardedVideoShowingAdsState;

namespace Kvor.Services;

/// <summary>What each rewarded placement offers from level to level: nothing, something for a video, or something for free.</summary>
public static class RewardSettingsFactory
{
    public static AbTestRvSettings CreateFixed(RewardedVideoShowingAdsState state) => Create([], [state], 1);

    public static AbTestRvSettings CreateRewardTickets() => Create([], [Rewarded], 75);

    public static AbTestRvSettings CreateRewardRoulette() => Create([None, None, None, None, None, None, Rewarded], [Rewarded], 75);

    public static AbTestRvSettings CreateRewardTicketsBonus() => Create([], [Rewarded], 5);

    public static AbTestRvSettings CreateRewardStars() => Create([], [Rewarded]);

    public static AbTestRvSettings CreateBuilderDecorReward() => Create([], [Rewarded]);

    public static AbTestRvSettings CreateUnlockBuilderReward() => Create([None, None, Rewarded], [None, None, Rewarded]);

    public static AbTestRvSettings CreateResultReward() => Create([], [Rewarded]);

    public static AbTestRvSettings CreateSingleChest() =>
        Create(
            [FreeReward, Rewarded, None, FreeReward, None, None, None, Rewarded],
            [None, None, Rewarded, None, Rewarded, None, None, Rewarded, Rewarded]
        );

    public static AbTestRvSettings CreateMetaShop() =>
        Create([None, None, None, None, Rewarded], [None, None, None, None, Rewarded, None, None, None, Rewarded]);

    public static AbTestRvSettings CreatePowerMeter() => Create([None, None, Rewarded], [None, None, None, Rewarded]);

    public static List<int> ConvertToInt(IReadOnlyList<RewardedVideoShowingAdsState> states) => [.. states.Select(static state => (int)state)];

    private static AbTestRvSettings Create(RewardedVideoShowingAdsState[] main, RewardedVideoShowingAdsState[] loop, float value = 0) =>
        new()
        {
            RewardedMain = main,
            RewardedLoop = loop,
            RewardValue = value,
        };
}
