namespace Modules.Max;

/// <summary>Places on the screen where the SDK puts a banner.</summary>
public enum MaxBannerPosition
{
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}

/// <param name="Placement">As its network calls it.</param>
public sealed record MaxAdInfo(string AdUnitIdentifier, string CreativeIdentifier, string NetworkName, string Placement, double Revenue);

public sealed record MaxErrorInfo(string Message, string AdLoadFailureInfo);

/// <summary>What the SDK tells of one kind of advertisement, always on the main thread. Each begins with the ad unit.</summary>
public sealed class MaxCallbacks
{
    public Action<string, MaxAdInfo>? Loaded { get; set; }

    public Action<string, MaxErrorInfo>? LoadFailed { get; set; }

    public Action<string, MaxAdInfo>? Displayed { get; set; }

    public Action<string, MaxErrorInfo>? DisplayFailed { get; set; }

    public Action<string, MaxAdInfo>? Clicked { get; set; }

    public Action<string, MaxAdInfo>? Hidden { get; set; }

    public Action<string, MaxAdInfo>? RevenuePaid { get; set; }

    /// <summary>The player has earned what was promised: usually before it is hidden.</summary>
    public Action<string, MaxAdInfo>? RewardReceived { get; set; }
}

/// <summary>What the kit calls of the mediation's SDK, which asks many networks for advertisements.</summary>
public interface IMaxSdk
{
    event Action? Initialized;

    MaxCallbacks Banners { get; }

    MaxCallbacks Interstitials { get; }

    MaxCallbacks RewardedAds { get; }

    bool IsVerbose { set; }

    bool HasUserConsent { set; }

    string UserId { set; }

    string SdkKey { set; }

    /// <summary>Known when it has started.</summary>
    string CountryCode { get; }

    string UserSegment { get; }

    bool IsTablet { get; }

    void Initialize();

    void LoadInterstitial(string adUnit);

    void ShowInterstitial(string adUnit, string placement);

    void LoadRewardedAd(string adUnit);

    void ShowRewardedAd(string adUnit, string placement);

    void CreateBanner(string adUnit, MaxBannerPosition position);

    void SetBannerWidth(string adUnit, int width);

    void SetBannerExtraParameter(string adUnit, string key, string value);

    void ShowBanner(string adUnit);

    void HideBanner(string adUnit);

    void ShowMediationDebugger();
}
