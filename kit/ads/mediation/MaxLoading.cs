using Modules.Advertising;
using Modules.General;

namespace Modules.Max;

/// <summary>Keeps one advertisement of a kind ready, and passes on what the SDK tells of it. After each failure it waits twice as long.</summary>
internal sealed class MaxLoading
{
    /// <summary>A good minute.</summary>
    private const int MostDoublings = 6;

    private readonly EventAdsImplementor module;
    private readonly Action request;
    private int retryAttempt;
    private DateTime requestDate = Time.UtcNow;
    private DateTime responseDate = Time.UtcNow;

    public MaxLoading(EventAdsImplementor module, MaxCallbacks callbacks, Action request)
    {
        (this.module, this.request) = (module, request);
        callbacks.Loaded += Sdk_OnLoaded;
        callbacks.LoadFailed += Sdk_OnLoadFailed;
        callbacks.Displayed += (adUnit, _) => module.Invoke_OnAdShow(AdActionResultType.Success, ShowDelay, "", adUnit);
        callbacks.DisplayFailed += Sdk_OnDisplayFailed;
        callbacks.Clicked += (adUnit, _) => module.Invoke_OnAdClick(adUnit);
        callbacks.RevenuePaid += (adUnit, ad) => module.Invoke_OnImpressionDataReceive(MaxUtils.GetRevenueInfo(module.AdModule, ad), adUnit, (float)ad.Revenue);
    }

    public bool IsReady { get; set; }

    /// <summary>Milliseconds since the last answer.</summary>
    public int ShowDelay => MillisecondsSince(responseDate);

    public void Load()
    {
        IsReady = false;
        requestDate = Time.UtcNow;
        request();
    }

    private static int MillisecondsSince(DateTime then) => (int)Math.Round((Time.UtcNow - then).TotalMilliseconds);

    private static string Describe(MaxErrorInfo error) => $"{error.Message} Info: {error.AdLoadFailureInfo}";

    private void Sdk_OnLoaded(string adUnit, MaxAdInfo ad)
    {
        IsReady = true;
        responseDate = Time.UtcNow;
        retryAttempt = 0;
        module.Invoke_OnAdRespond(MillisecondsSince(requestDate), AdActionResultType.Success, "", adUnit);
    }

    private void Sdk_OnLoadFailed(string adUnit, MaxErrorInfo error)
    {
        responseDate = Time.UtcNow;
        retryAttempt++;
        Scheduler.Instance.CallMethodWithDelay(this, Load, 1 << Math.Min(MostDoublings, retryAttempt));
        module.Invoke_OnAdRespond(MillisecondsSince(requestDate), AdActionResultType.Error, Describe(error), adUnit);
    }

    private void Sdk_OnDisplayFailed(string adUnit, MaxErrorInfo error)
    {
        Load();
        module.Invoke_OnAdShow(AdActionResultType.Error, ShowDelay, Describe(error), adUnit);
    }
}
