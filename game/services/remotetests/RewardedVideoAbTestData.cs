using Modules.General;

namespace Kvor.Services;

/// <summary>The offers of all rewarded placements, as long as no remote test says otherwise.</summary>
public sealed class RewardedVideoAbTestData : IAbTestRewardSettingsData
{
    public AbTestRvSettings singleChestSettings = RewardSettingsFactory.CreateSingleChest();
    public AbTestRvSettings builderUnlockSettings = RewardSettingsFactory.CreateUnlockBuilderReward();
    public AbTestRvSettings builderDecorSettings = RewardSettingsFactory.CreateBuilderDecorReward();
    public AbTestRvSettings resultSettings = RewardSettingsFactory.CreateResultReward();
    public AbTestRvSettings metaShopSettings = RewardSettingsFactory.CreateMetaShop();
    public AbTestRvSettings powerMeterSettings = RewardSettingsFactory.CreatePowerMeter();
    public AbTestRvSettings rouletteSettings = RewardSettingsFactory.CreateRewardRoulette();

    private List<RvPlacementAbTestData>? rewardSettings;

    /// <summary>By placement. Ask when the tests have arrived: the answer stays.</summary>
    public IReadOnlyList<RvPlacementAbTestData> GetRewardsSettings() =>
        rewardSettings ??=
        [
            new("SingleChestReward", singleChestSettings),
            new("ResultCoinsReward", resultSettings),
            new("ResultStarsReward", resultSettings),
            new("RouletteReward", rouletteSettings),
            new("BuilderDecor", builderDecorSettings),
            new("BuilderUnlock", builderUnlockSettings),
            new("PowerMeterReward", powerMeterSettings),
            new("ThreeItemShopReward", metaShopSettings),
        ];
}
