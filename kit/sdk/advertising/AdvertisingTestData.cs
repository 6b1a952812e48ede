namespace Modules.General;

/// <summary>Marks values of remote tests that belong to advertising.</summary>
public interface IAdvertisingAbTestData;

/// <summary>When banners and interstitials may come. The members have the names that the tests' files use.</summary>
public interface IInGameAdvertisingAbTestData : IAdvertisingAbTestData, IAbTestData
{
    Dictionary<AdModule, float> advertisingAvailabilityEventInfo { get; set; }
    int minLevelForBannerShowing { get; set; }
    int minLevelForInterstitialShowing { get; set; }
    float delayBetweenInterstitials { get; set; }
    bool isNeedShowInterstitialBeforeResult { get; set; }
    bool isNeedShowInterstitialAfterResult { get; set; }
    bool isNeedShowInterstitialAfterBackground { get; set; }
    bool isNeedShowInactivityInterstitial { get; set; }
    float delayBetweenInactivityInterstitials { get; set; }
    bool isNeedShowSettingsOpenInterstitials { get; set; }
    bool isNeedShowSettingsCloseInterstitials { get; set; }
    bool isNeedShowGalleryOpenInterstitials { get; set; }
    bool isNeedShowGalleryCloseInterstitials { get; set; }
    bool isNeedShowInGameRestartInterstitial { get; set; }
    bool isNeedShow9ChestInterstitial { get; set; }
    bool isNeedShowInterstitialAfterSegment { get; set; }
}

/// <summary>How often the maker's own games are advertised.</summary>
public interface ICrossPromoAdvertisingAbTestData : IAdvertisingAbTestData
{
    int xPromoIntersititalPresentationOffset { get; set; }
    int xPromoInterstitialMaxPerDay { get; set; }
    int xPromoFirstInterstitialShowNumber { get; set; }
}

/// <summary>What the rewarded placements offer, level by level.</summary>
public interface IAbTestRewardSettingsData : IAdvertisingAbTestData, IAbTestData
{
    IReadOnlyList<RvPlacementAbTestData> GetRewardsSettings();
}
