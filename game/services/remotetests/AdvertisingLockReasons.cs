using Modules.General;

namespace Kvor.Services;

/// <summary>Why no advertisement comes at the moment.</summary>
public static class AdvertisingLockReasons
{
    public const string InterstitialLockRateUs = "InterstitialLockRateUs";

    /// <summary>Nobody is interrupted while they think about a rating.</summary>
    public static void SetLockedForRateUs(bool isLocked)
    {
        if (isLocked)
            KitServices.AdvertisingManager?.LockAd(AdModule.Interstitial, InterstitialLockRateUs);
        else
            KitServices.AdvertisingManager?.UnlockAd(AdModule.Interstitial, InterstitialLockRateUs);
    }
}
