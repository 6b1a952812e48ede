using Modules.General;
using Quellan.Data;
using static LevelType;

namespace Kvor.Services;

/// <summary>
/// The game's values that remote tests may change. The record of a run begins with what the settings say,
/// what a test sends is laid over it, and the result goes back into the settings: so without a test they hold.
/// </summary>
public sealed class AbTestData : IAbTestData
{
    /// <summary>The question for a rating comes from the next level on.</summary>
    public int minLevelForRateUsShowing = 3;

    public bool isMudTurnedOn;

    /// <summary>A lost segment keeps what was collected.</summary>
    public bool isNoFailTurnedOn;

    public bool isBuilderTurnedOn = true;
    public bool shouldSkipLobby;

    /// <summary>The menu shows beside a coming level which other game it leads to.</summary>
    public bool shouldShowMetaFeaturesInMenu = true;

    public HoseMovementType hoseMovementType = HoseMovementType.WorldOffset;
    public Vector2 hoseMovementOffset = new(0, 2.5f);

    /// <summary>Distance of a dragged hose end from the finger.</summary>
    public float hoseDirectMovementOffset = 2.7f;

    public List<LevelsGroupInfo> levelsGroupsInfos =
    [
        Group(LevelFebruaryBathroom1, LevelFebruaryKitchen1, LevelFebruarySwampy1),
        Group(LevelFebruaryBBQ1, LevelFebruaryGas1, LevelFebruaryBank1),
        Group(LevelFebruaryFarm1, LevelFebruaryBathroom2, LevelFebruaryDungeon1),
        Group(LevelFebruaryKitchen2, LevelFebruaryLab1, LevelFebruarySwampy2),
        Group(LevelFebruaryFarm2, LevelFebruaryBBQ2, LevelFebruaryBank2),
        Group(LevelFebruaryKitchen3, LevelFebruaryGas2, LevelFebruaryDungeon2),
        Group(LevelFebruaryLab2, LevelFebruaryBBQ3, LevelFebruarySwampy3),
        Group(LevelFebruaryFarm3, LevelFebruaryKitchen4, LevelFebruaryBank3),
        Group(LevelFebruaryLab3, LevelFebruaryGas3, LevelFebruaryDungeon3),
        Group(LevelFebruaryBBQ4, LevelFebruaryFarm4, LevelFebruaryBank4),
        Group(LevelFebruaryLab4, LevelFebruaryGas4, LevelFebruaryDungeon4),
    ];

    // Coins: what the shop's slots give and cost, and what the power meter's slots give.
    public int adReward = 500;
    public int firstSlotReward = 500;
    public int secondSlotReward = 500;
    public int premiumSlotReward = 500;
    public int firstSlotBuyPrice = 1500;
    public int secondSlotBuyPrice = 3000;
    public int firstSlot = 500;
    public int secondSlot = 1000;
    public int premiumSlot = 2000;

    public bool isNeedShowInterstitialBeforeFail { get; set; }
    public bool isNeedShowInterstitialAfterFail { get; set; } = true;
    public bool isNeedShowInterstitialBeforeSegment { get; set; }
    public bool isNeedShowInterstitialAfterSegment { get; set; } = true;
    public bool isNeedShowCrossPromo { get; set; }

    /// <summary>The record that a run begins with. It names no levels, which leaves the authored order.</summary>
    public static AbTestData FromSettings()
    {
        var (hose, shop) = (DataHub.Instance.HoseData, DataHub.Instance.Shop);
        return new AbTestData
        {
            hoseMovementType = hose.MovementType,
            hoseMovementOffset = hose.HoseMovementOffset,
            hoseDirectMovementOffset = hose.FingerOffset,
            levelsGroupsInfos = [],
            adReward = shop.AdReward,
            firstSlotReward = shop.ShopFirstSlot,
            secondSlotReward = shop.ShopSecondSlot,
            premiumSlotReward = shop.ShopPremiumReward,
            firstSlotBuyPrice = shop.ShopBuyFirstSlotPrice,
            secondSlotBuyPrice = shop.ShopBuySecondSlotPrice,
            firstSlot = shop.PowermeterFirstSlot,
            secondSlot = shop.PowermeterSecondSlot,
            premiumSlot = shop.PowermeterPremiumSlot,
        };
    }

    private static LevelsGroupInfo Group(params List<LevelType> levels) => new() { levels = levels };
}
