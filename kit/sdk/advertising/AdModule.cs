namespace Modules.General;

/// <summary>The kinds of advertisements.</summary>
public enum AdModule
{
    None = 0,
    RewardedVideo = 1,
    Interstitial = 2,
    Banner = 4,
}
