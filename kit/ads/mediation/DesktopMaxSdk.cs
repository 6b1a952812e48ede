using System.Globalization;
using Modules.Advertising;
using Modules.General;

namespace Modules.Max;

/// <summary>
/// The desktop's mediation. It knows one network, which has the game's own pretend advertisements, and asks nobody's server.
/// It behaves like a real one: loading takes its time and may fail, a film earns its reward before it is closed, and each showing has a price.
/// </summary>
public sealed class DesktopMaxSdk : IMaxSdk
{
    private const string Network = "Pretend network";
    private const double RevenueOfOne = 0.01;
    private const int BannerHeight = 50;

    private readonly Dictionary<AdModule, MaxAdInfo> shown = [];
    private readonly CustomBannerSettings bannerSettings = new() { sizeType = CustomBannerSettings.BannerSizeType.BannerType_Custom, hotKeys = [] };
    private bool isStarted;

    public event Action? Initialized;

    /// <summary>Seconds until an answer.</summary>
    public float LoadSeconds { get; set; } = 0.5f;

    /// <summary>So many requests find nothing.</summary>
    public int FailuresToCome { get; set; }

    public MaxCallbacks Banners { get; } = new();

    public MaxCallbacks Interstitials { get; } = new();

    public MaxCallbacks RewardedAds { get; } = new();

    public bool IsVerbose { private get; set; }

    public bool HasUserConsent { internal get; set; }

    public string UserId { internal get; set; } = "";

    public string SdkKey { internal get; set; } = "";

    public string CountryCode => RegionInfo.CurrentRegion.TwoLetterISORegionName;

    public string UserSegment => "";

    public bool IsTablet => false;

    public void Initialize()
    {
        if (!isStarted)
        {
            AdvertisingEditorCanvas.OnEditorAdHide += Canvas_OnEditorAdHide;
            AdvertisingEditorCanvas.OnEditorAdClick += Canvas_OnEditorAdClick;
        }
        isStarted = true;
        Initialized.Raise();
    }

    public void LoadInterstitial(string adUnit) => Load(Interstitials, adUnit);

    public void LoadRewardedAd(string adUnit) => Load(RewardedAds, adUnit);

    public void ShowInterstitial(string adUnit, string placement)
    {
        var settings = AdvertisingEditorSettings.Instance;
        AdvertisingEditorCanvas.Template.Instance.ShowInterstitial(
            placement,
            settings.EditorVideoSettings,
            settings.EditorInterstitialModuleSettings,
            Begin(AdModule.Interstitial, adUnit, placement)
        );
    }

    public void ShowRewardedAd(string adUnit, string placement)
    {
        var settings = AdvertisingEditorSettings.Instance;
        AdvertisingEditorCanvas.Template.Instance.ShowRewardedVideo(
            placement,
            settings.EditorVideoSettings,
            settings.EditorRewardedVideoModuleSettings,
            Begin(AdModule.RewardedVideo, adUnit, placement)
        );
    }

    public void CreateBanner(string adUnit, MaxBannerPosition position)
    {
        bannerSettings.position = position switch
        {
            MaxBannerPosition.TopLeft => CustomBannerSettings.BannerPosition.TopLeft,
            MaxBannerPosition.TopCenter => CustomBannerSettings.BannerPosition.Top,
            MaxBannerPosition.TopRight => CustomBannerSettings.BannerPosition.TopRight,
            MaxBannerPosition.BottomLeft => CustomBannerSettings.BannerPosition.BottomLeft,
            MaxBannerPosition.BottomRight => CustomBannerSettings.BannerPosition.BottomRight,
            _ => CustomBannerSettings.BannerPosition.Bottom,
        };
        Load(Banners, adUnit);
    }

    public void SetBannerWidth(string adUnit, int width) => bannerSettings.customBannerSize = new Vector2(width, BannerHeight);

    public void SetBannerExtraParameter(string adUnit, string key, string value) => Tell($"{key} is {value} for {adUnit}");

    public void ShowBanner(string adUnit) => AdvertisingEditorCanvas.Template.Instance.ShowBanner("", bannerSettings, Begin(AdModule.Banner, adUnit, ""));

    public void HideBanner(string adUnit) => AdvertisingEditorCanvas.Template.Instance.HideAdView(AdModule.Banner, AdActionResultType.Success);

    public void ShowMediationDebugger() =>
        Dialog.Ask(
            "MEDIATION",
            $"{(isStarted ? "Running" : "Not started")}. The player {(HasUserConsent ? "agrees to" : "refuses")} personal advertisements.\n"
                + $"Networks: {Network}.\nAd units: {Describe(ZorlMaxSettings.Instance)}.",
            new DialogAnswer("OK", static () => { }, IsMain: true)
        );

    private static string Describe(ZorlMaxSettings settings)
    {
        string[] units = [settings.BannerId, settings.InterstitialId, settings.RewardedId];
        return string.Join(", ", units.Where(static unit => unit.Length > 0).DefaultIfEmpty("none"));
    }

    private static MaxAdInfo MakeInfo(string adUnit, string placement) => new(adUnit, "joke", Network, placement, RevenueOfOne);

    private MaxCallbacks Of(AdModule module) =>
        module switch
        {
            AdModule.Banner => Banners,
            AdModule.Interstitial => Interstitials,
            _ => RewardedAds,
        };

    private void Load(MaxCallbacks callbacks, string adUnit) =>
        Scheduler.Instance.CallMethodWithDelay(
            callbacks,
            () =>
            {
                bool isFound = FailuresToCome == 0;
                if (!isFound)
                    FailuresToCome--;
                Tell($"{adUnit} {(isFound ? "is loaded" : "finds nothing")}");
                if (isFound)
                    callbacks.Loaded.Raise(adUnit, MakeInfo(adUnit, ""));
                else
                    callbacks.LoadFailed.Raise(adUnit, new MaxErrorInfo("No fill.", $"{Network} has nothing"));
            },
            LoadSeconds
        );

    /// <summary>Answers what the canvas calls when it is on the screen.</summary>
    private Action<AdActionResultType, int, string, string> Begin(AdModule module, string adUnit, string placement)
    {
        var ad = shown[module] = MakeInfo(adUnit, placement);
        return (_, _, _, _) =>
        {
            Of(module).RevenuePaid.Raise(adUnit, ad);
            // Of a banner's showing nobody tells.
            if (module != AdModule.Banner)
                Of(module).Displayed.Raise(adUnit, ad);
        };
    }

    private void Canvas_OnEditorAdHide(AdModule module, AdActionResultType result)
    {
        // Others show their advertisements there, too.
        if (!shown.Remove(module, out var ad))
            return;
        if (result == AdActionResultType.Success)
            Of(module).RewardReceived.Raise(ad.AdUnitIdentifier, ad);
        Of(module).Hidden.Raise(ad.AdUnitIdentifier, ad);
    }

    private void Canvas_OnEditorAdClick(AdModule module)
    {
        if (shown.TryGetValue(module, out var ad))
            Of(module).Clicked.Raise(ad.AdUnitIdentifier, ad);
    }

    private void Tell(string what)
    {
        if (IsVerbose)
            CustomDebug.Log($"Mediation: {what}");
    }
}
