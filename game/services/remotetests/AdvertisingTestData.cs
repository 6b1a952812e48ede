using Modules.Advertising;

namespace Kvor.Services;

/// <summary>When advertisements may interrupt the player, as long as no remote test says otherwise. Nothing interrupts his first level.</summary>
public sealed class AdvertisingTestData : DefaultAdvertisingTestData
{
    public AdvertisingTestData() => minLevelForInterstitialShowing = 2;
}
