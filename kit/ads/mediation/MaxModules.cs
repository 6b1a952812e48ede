using Modules.Advertising;
using Modules.General;

namespace Modules.Max;

public sealed class MaxBannerModuleImplementor : BannerModuleImplementor
{
    private readonly ZorlMaxSettings settings;
    private readonly MaxLoading loading;

    public MaxBannerModuleImplementor(IAdvertisingService service, ZorlMaxSettings settings)
        : base(service) => (this.settings, loading) = (settings, new MaxLoading(this, Sdk.Banners, Create));

    public override bool IsBannerAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    private static IMaxSdk Sdk => ZorlMaxManager.Sdk;

    private string AdUnit => settings.BannerId;

    public void LoadBanner() => loading.Load();

    public override void ShowBanner(string placementName)
    {
        Sdk.ShowBanner(AdUnit);
        Invoke_OnAdShow(AdActionResultType.Success, loading.ShowDelay, "", AdUnit);
    }

    public override void HideBanner()
    {
        Sdk.HideBanner(AdUnit);
        Invoke_OnAdHide(AdActionResultType.Success, "", AdUnit);
    }

    private void Create()
    {
        CustomDebug.Log($"[MaxBannerModuleImplementor - LoadBanner] {AdUnit}");
        int width = Sdk.IsTablet ? settings.TabletBannerWidth : settings.PhoneBannerWidth;
        if (width > 0)
            Sdk.SetBannerWidth(AdUnit, width);
        Set("adaptive_banner", settings.EnableAdaptiveBanners);
        Set("force_banner", settings.ForceBanners);
        Set("should_stop_auto_refresh_on_ad_expand", settings.ShouldStopAutoRefreshOnAdExpand);
        Sdk.CreateBanner(AdUnit, settings.BannerPosition);
    }

    private void Set(string key, bool isOn) => Sdk.SetBannerExtraParameter(AdUnit, key, isOn ? "true" : "false");
}

public sealed class MaxInterstitialModuleImplementor : InterstitialModuleImplementor
{
    private readonly string adUnit;
    private readonly MaxLoading loading;

    public MaxInterstitialModuleImplementor(IAdvertisingService service, string adUnit)
        : base(service)
    {
        Sdk.Interstitials.RevenuePaid += static (_, ad) => CustomDebug.Log($"---> Inter1 revenue paid {ad.Revenue}");
        (this.adUnit, loading) = (adUnit, new MaxLoading(this, Sdk.Interstitials, Request));
        Sdk.Interstitials.Hidden += Sdk_OnHidden;
    }

    public override bool IsInterstitialAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    private static IMaxSdk Sdk => ZorlMaxManager.Sdk;

    public void LoadInterstitial() => loading.Load();

    public override void ShowInterstitial(string placementName) => Sdk.ShowInterstitial(adUnit, placementName);

    private void Request()
    {
        CustomDebug.Log($"[MaxInterstitialModuleImplementor - LoadInterstitial] {adUnit}");
        Sdk.LoadInterstitial(adUnit);
        Invoke_OnAdRequested(adUnit);
    }

    /// <summary>It pays nothing, however long it was watched.</summary>
    private void Sdk_OnHidden(string hidden, MaxAdInfo ad)
    {
        LoadInterstitial();
        Invoke_OnAdHide(AdActionResultType.Skip, "", hidden);
    }
}

public sealed class MaxRewardedAdModuleImplementor : RewardedVideoModuleImplementor
{
    private readonly string adUnit;
    private readonly MaxLoading loading;
    private bool isWatched;

    public MaxRewardedAdModuleImplementor(IAdvertisingService service, string adUnit)
        : base(service)
    {
        Sdk.RewardedAds.RevenuePaid += static (_, ad) => CustomDebug.Log($"---> Rewarded1 revenue {ad.Revenue}");
        (this.adUnit, loading) = (adUnit, new MaxLoading(this, Sdk.RewardedAds, Request));
        Sdk.RewardedAds.RewardReceived += Sdk_OnRewardReceived;
        Sdk.RewardedAds.Hidden += Sdk_OnHidden;
    }

    public override bool IsVideoAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    private static IMaxSdk Sdk => ZorlMaxManager.Sdk;

    public void LoadRewardedAd() => loading.Load();

    public override void ShowVideo(string placementName)
    {
        CustomDebug.Log($"[MaxRewardedAdModuleImplementor - ShowVideo] {adUnit}");
        isWatched = false;
        Sdk.ShowRewardedAd(adUnit, placementName);
    }

    private void Request()
    {
        Sdk.LoadRewardedAd(adUnit);
        Invoke_OnAdRequested(adUnit);
    }

    private void Sdk_OnRewardReceived(string rewarded, MaxAdInfo ad)
    {
        isWatched = true;
        Invoke_OnAdHide(AdActionResultType.Success, "", rewarded);
    }

    private void Sdk_OnHidden(string hidden, MaxAdInfo ad)
    {
        LoadRewardedAd();
        if (!isWatched)
            Invoke_OnAdHide(AdActionResultType.Skip, "", hidden);
    }
}
