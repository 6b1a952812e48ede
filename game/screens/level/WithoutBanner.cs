using Kvor.Services;

namespace Kvor.Gui;

/// <summary>As long as it is seen, no banner lies on its buttons.</summary>
public sealed class WithoutBanner : Component
{
    protected override void Enabled() => AdvertisingLockReasons.SetLockedForScreens(true);

    protected override void Disabled() => AdvertisingLockReasons.SetLockedForScreens(false);
}
