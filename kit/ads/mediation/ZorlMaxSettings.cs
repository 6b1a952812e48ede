using Modules.General;

namespace Modules.Max;

/// <summary>The game's account with the mediation. A kind of advertisement without an ad unit does not exist.</summary>
public sealed class ZorlMaxSettings : ScriptableSingleton<ZorlMaxSettings>
{
    [Authored] private string sdkKey = "";
    [Authored] private bool isBannerEnabled = true;
    [Authored] private string bannerId = "";
    [Authored] private bool isInterstitialEnabled = true;
    [Authored] private string interstitialId = "";
    [Authored] private bool isRewardedEnabled = true;
    [Authored] private string rewardedId = "";
    [Authored] private MaxBannerPosition bannerPosition = MaxBannerPosition.BottomCenter;
    [Authored] private int phoneBannerWidth = 320;
    [Authored] private int tabletBannerWidth = 728;

    /// <summary>At the top and the bottom, banners are as wide as the device.</summary>
    [Authored] private bool enableAdaptiveBanners;

    /// <summary>Tablets get no larger ones.</summary>
    [Authored] private bool forceBanners;
    [Authored] private bool shouldStopAutoRefreshOnAdExpand = true;

    public string SdkKey => sdkKey;

    /// <summary>Empty where there are no banners.</summary>
    public string BannerId => isBannerEnabled ? bannerId : "";

    public string InterstitialId => isInterstitialEnabled ? interstitialId : "";

    public string RewardedId => isRewardedEnabled ? rewardedId : "";

    public MaxBannerPosition BannerPosition => bannerPosition;

    public int PhoneBannerWidth => phoneBannerWidth;

    public int TabletBannerWidth => tabletBannerWidth;

    public bool EnableAdaptiveBanners => enableAdaptiveBanners;

    public bool ForceBanners => forceBanners;

    public bool ShouldStopAutoRefreshOnAdExpand => shouldStopAutoRefreshOnAdExpand;

    /// <summary>For tests and scenes, which have an account of their own.</summary>
    internal void Use(string key, string banner, string interstitial, string rewarded) =>
        (sdkKey, bannerId, interstitialId, rewardedId) = (key, banner, interstitial, rewarded);
}
