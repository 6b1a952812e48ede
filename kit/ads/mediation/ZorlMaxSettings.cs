using Modules.General;

namespace Modules.Max;

/// <summary>The game's account with the mediation. A kind of advertisement without an ad unit does not exist.</summary>
public sealed class ZorlMaxSettings : ScriptableSingleton<ZorlMaxSettings>
{
    [Authored] private string sdkKey = "";
    [Authored] private string bannerId = "";
    [Authored] private string interstitialId = "";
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

    [field: Authored] public bool IsBannerEnabled { get; } = true;

    [field: Authored] public bool IsInterstitialEnabled { get; } = true;

    [field: Authored] public bool IsRewardedEnabled { get; } = true;

    /// <summary>Empty where there are no banners.</summary>
    public string BannerId => IsBannerEnabled ? bannerId : "";

    public string InterstitialId => IsInterstitialEnabled ? interstitialId : "";

    public string RewardedId => IsRewardedEnabled ? rewardedId : "";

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
