using Modules.General;

namespace Kvor.Services;

/// <summary>Why no advertisement comes at the moment.</summary>
public static class AdvertisingLockReasons
{
    public const string InterstitialLockRateUs = "InterstitialLockRateUs";
    public const string BannerLockScreens = "BannerLockScreens";

    /// <summary>Nobody is interrupted while they think about a rating.</summary>
    public static void SetLockedForRateUs(bool isLocked) => SetLocked(AdModule.Interstitial, InterstitialLockRateUs, isLocked);

    /// <summary>A banner lies where all screens but the level have their buttons.</summary>
    public static void SetLockedForScreens(bool isLocked) => SetLocked(AdModule.Banner, BannerLockScreens, isLocked);

    private static void SetLocked(AdModule module, string reason, bool isLocked)
    {
        if (isLocked)
            KitServices.AdvertisingManager?.LockAd(module, reason);
        else
            KitServices.AdvertisingManager?.UnlockAd(module, reason);
    }
}
