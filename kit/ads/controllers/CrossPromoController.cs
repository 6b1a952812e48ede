using Modules.General;

namespace Modules.Advertising;

/// <summary>Counts how many of the makers' own interstitials came within a day.</summary>
public sealed class CrossPromoController : AdvertisingController<CrossPromoModuleImplementor>
{
    private const string CountKey = "interstitialTimesShown";
    private const string FirstShownKey = "interstitialFirstShown";
    private const int DaySeconds = 86400;

    public int CountInterstitialShownPerDay
    {
        get => Preferences.GetInt(CountKey, 0);
        private set => Preferences.Set(CountKey, value);
    }

    public int FirstInterstitialShownDataInSeconds
    {
        get => Preferences.GetInt(FirstShownKey, -1);
        private set => Preferences.Set(FirstShownKey, value);
    }

    private static int Now => (int)Time.Calendar.GetUtcNow().ToUnixTimeSeconds();

    public bool IsInterstitialAvailable(out AdvertisingServiceInfo<CrossPromoModuleImplementor>? info)
    {
        UpdateInterstitialDailyData();
        return Find(static module => module.IsInterstitialAvailable, out info);
    }

    /// <summary>Counted when it begins, also if it then fails.</summary>
    public void ShowInterstitial(string placement, Action<AdActionResultType>? callback)
    {
        var ready = IsInterstitialAvailable(out var info) ? info : null;
        if (Show(ready, placement, callback, Begin) is not null)
            callback?.Invoke(AdActionResultType.NotAvailable);

        void Begin(CrossPromoModuleImplementor module)
        {
            CountInterstitialShownPerDay++;
            module.ShowInterstitial();
        }
    }

    /// <summary>A new day begins with the first one after the old day's end.</summary>
    public void UpdateInterstitialDailyData()
    {
        if (CountInterstitialShownPerDay != 0 && (long)Now - FirstInterstitialShownDataInSeconds > DaySeconds)
            CountInterstitialShownPerDay = 0;
    }

    protected override void AdvertisingService_OnAdShow(
        IAdvertisingService service,
        AdModule module,
        AdActionResultType result,
        int delay,
        string errorDescription,
        string adIdentifier
    )
    {
        base.AdvertisingService_OnAdShow(service, module, result, delay, errorDescription, adIdentifier);
        if (CountInterstitialShownPerDay == 1)
            FirstInterstitialShownDataInSeconds = Now;
    }
}
