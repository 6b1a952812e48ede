using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>The plumber looks over the edge, and takes each number of stars his own way.</summary>
public sealed class PlumberRateUsPopup : RateUsPopup
{
    [Authored] private Animator plumber;

    protected override void Enabled()
    {
        base.Enabled();
        AdvertisingLockReasons.SetLockedForRateUs(true);
    }

    protected override void Disabled()
    {
        AdvertisingLockReasons.SetLockedForRateUs(false);
        base.Disabled();
    }

    protected override void Rated(int stars) => plumber.SetTrigger($"{stars}");
}
