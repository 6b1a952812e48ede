namespace Kvor.Services;

/// <param name="showPopup">Asks the question, and answers whether it could.</param>
public sealed class RateUsServiceImpl(IPrefsService prefsService, IPlayerDataService playerDataService, Func<bool> showPopup) : IRateUsService
{
    public bool WasRateUsShown => prefsService.GetBool(PrefsKeys.RateUs.WasRateUsShown, false);

    public bool TryShowRateUs()
    {
        int minLevel = KitServices.AbTestService.GetAbTestData().minLevelForRateUsShowing + 1;
        return playerDataService.CurrentLevel >= minLevel && showPopup();
    }

    public void SetRateUsShown() => prefsService.SetBool(PrefsKeys.RateUs.WasRateUsShown, true);

    public void SetGameRated() => prefsService.SetBool(PrefsKeys.RateUs.WasRated, true);
}
