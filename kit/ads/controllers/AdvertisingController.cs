using Modules.General;

namespace Modules.Advertising;

/// <summary>Looks after one kind of advertisement: which back ends have it, whether one is on the screen, and who waits for its end.</summary>
public abstract class AdvertisingController<T>
    where T : EventAdsImplementor
{
    /// <summary>It reports to the statistics by itself.</summary>
    private const string CrossPromoService = "crosspromo";

    protected readonly List<AdvertisingServiceInfo<T>> advertisingServiceInfos = [];
    /// <summary>Waits for the end, and hears of it once.</summary>
    protected Action<AdActionResultType>? advertisingHideCallback;

    /// <summary>Has closed his film too early, as far as we know: its reward may be reported a moment later. Waits until the next one begins.</summary>
    private Action<AdActionResultType>? mayStillBePaid;

    private AdAnalyticsTracker? analyticsTracker;

    public event Action<AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    public event Action<AdModule, AdActionResultType, int, string, string, string>? OnAdShow;
    public event Action<AdModule, AdActionResultType, string, string>? OnAdHide;
    public event Action<AdModule, string, string>? OnAdClick;

    /// <summary>Of the current or last request.</summary>
    public string AdvertisingPlacement { get; set; } = "EMPTY_PLACEMENT";

    public bool IsShowing { get; protected set; }

    /// <param name="advertisingServices">Those that run here. They have not started yet.</param>
    public void Initialize(IReadOnlyList<IAdvertisingService> advertisingServices, AdAnalyticsTracker tracker)
    {
        analyticsTracker = tracker;
        foreach (var service in advertisingServices)
        {
            if (service.SupportedAdsModules.OfType<T>().FirstOrDefault() is not { } module)
                continue;
            service.OnServiceInitialized += Service_OnServiceInitialized;
            SubscribeOnServiceEvents(module);
        }
    }

    protected virtual void SubscribeOnServiceEvents(T module)
    {
        module.OnAdClick += AdvertisingService_OnAdClick;
        module.OnAdShow += AdvertisingService_OnAdShow;
        module.OnAdHide += AdvertisingService_OnAdHide;
        module.OnAdExpire += AdvertisingService_OnAdExpire;
        module.OnAdRequested += AdvertisingService_OnAdRequested;
        module.OnAdRespond += AdvertisingService_OnAdRespond;
        module.OnImpressionDataReceive += AdvertisingService_OnImpressionDataReceive;
    }

    protected virtual void AdvertisingService_OnAdShow(
        IAdvertisingService service,
        AdModule module,
        AdActionResultType result,
        int delay,
        string errorDescription,
        string adIdentifier
    )
    {
        if (service.ServiceName != CrossPromoService)
            analyticsTracker?.SendAdShow(service, module, result, delay, errorDescription, adIdentifier, AdvertisingPlacement);
        if (result == AdActionResultType.Error)
        {
            IsShowing = false;
            Answer(AdActionResultType.Error);
        }
        Tell(service, $"AdShow: AdType = {module}; AdId = {adIdentifier}; Result = {result}; Error: {errorDescription}; Delay = {delay}");
        OnAdShow.Raise(module, result, delay, errorDescription, adIdentifier, AdvertisingPlacement);
    }

    /// <summary>The first back end that has one ready; without any, the last that was asked.</summary>
    protected bool Find(Predicate<T> isReady, out AdvertisingServiceInfo<T>? info)
    {
        info = null;
        foreach (var one in advertisingServiceInfos)
            if (isReady((info = one).ControlledElement))
                return true;
        return false;
    }

    /// <summary>Begins one. Whoever asks while another one is shown is refused, and the first keeps his answer.</summary>
    /// <returns>Nothing, or why there is none.</returns>
    protected string? Show(AdvertisingServiceInfo<T>? ready, string placement, Action<AdActionResultType>? callback, Action<T> show)
    {
        string? problem =
            IsShowing ? AdAvailabilityErrorType.AdIsShowing
            : advertisingServiceInfos.Count == 0 ? AdAvailabilityErrorType.NoAdServiceAvailable
            : null;
        if (problem is null)
            AdvertisingPlacement = placement;
        if (problem is not null || ready is null)
            return problem ?? AdAvailabilityErrorType.NoAdAvailable;
        (IsShowing, advertisingHideCallback, mayStillBePaid) = (true, callback, null);
        try
        {
            show(ready.ControlledElement);
        }
        catch (Exception fault)
        {
            // Whoever waits for the end of an advertisement that never began would wait for ever.
            Log.Exception(fault);
            IsShowing = false;
            Answer(AdActionResultType.Error);
        }
        return null;
    }

    protected void SendAvailability(AdvertisingServiceInfo<T>? info, string placement, string? problem)
    {
        if (info is not null)
            analyticsTracker?.SendAdAvailabilityCheck(info.AdvertisingService, info.ControlledElement.AdModule, problem is null, placement, problem ?? "");
    }

    /// <summary>A full screen ends when its back end says so, and not before.</summary>
    protected void RefuseToHide(string what, Action<AdActionResultType>? callback)
    {
        IsShowing = false;
        callback?.Invoke(AdActionResultType.Error);
        throw new NotSupportedException($"Hide{what} method for I{what} not implemented");
    }

    private void Answer(AdActionResultType result) => TakeCaller()?.Invoke(result);

    private Action<AdActionResultType>? TakeCaller()
    {
        var waiting = advertisingHideCallback;
        advertisingHideCallback = null;
        return waiting;
    }

    private static void Tell(IAdvertisingService service, FormattableString what)
    {
        if (CustomDebug.Enable)
            CustomDebug.Log($"On {service.ServiceName} {FormattableString.Invariant(what)}");
    }

    private void Service_OnServiceInitialized(IInitializable service, InitializationStatus status)
    {
        if (status != InitializationStatus.Success || service is not IAdvertisingService started)
            return;
        service.OnServiceInitialized -= Service_OnServiceInitialized;
        advertisingServiceInfos.Add(new AdvertisingServiceInfo<T>(started, started.SupportedAdsModules.OfType<T>().First()));
    }

    private void AdvertisingService_OnImpressionDataReceive(IAdvertisingService service, AdModule module, string impressionJsonData, string adIdentifier, float revenue)
    {
        analyticsTracker?.SendImpressionDataReceive(service, module, impressionJsonData, adIdentifier, revenue);
        Tell(service, $"ImpressionDataReceive: AdType = {module}; AdId = {adIdentifier};");
    }

    private void AdvertisingService_OnAdRequested(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        analyticsTracker?.SendAdRequested(service, module, adIdentifier);
        Tell(service, $"AdRequested: AdType = {module}; AdId = {adIdentifier}");
    }

    private void AdvertisingService_OnAdRespond(
        IAdvertisingService service,
        AdModule module,
        int delay,
        AdActionResultType result,
        string errorDescription,
        string adIdentifier
    )
    {
        if (result == AdActionResultType.Success && advertisingServiceInfos.Find(info => info.AdvertisingService == service) is { } info)
            info.UnitId = adIdentifier;
        if (service.ServiceName != CrossPromoService)
            analyticsTracker?.SendAdRespond(service, module, delay, result, errorDescription, adIdentifier);
        Tell(service, $"AdRespond: AdType = {module}; AdId = {adIdentifier}; Result = {result}; Error: {errorDescription}; Delay = {delay}");
        OnAdRespond.Raise(module, delay, result, errorDescription, adIdentifier);
    }

    private void AdvertisingService_OnAdExpire(IAdvertisingService service, AdModule module, int delay, string adIdentifier)
    {
        analyticsTracker?.SendAdExpire(service, module, delay, adIdentifier);
        Tell(service, $"AdExpire: AdType = {module}; AdId = {adIdentifier}; Delay = {delay}");
    }

    private void AdvertisingService_OnAdHide(IAdvertisingService service, AdModule module, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        IsShowing = false;
        // Whoever hears of the end may ask for the next one, and that has a caller of its own.
        var waiting = TakeCaller() ?? (result == AdActionResultType.Success ? mayStillBePaid : null);
        mayStillBePaid = module == AdModule.RewardedVideo && result == AdActionResultType.Skip ? waiting : null;
        Tell(service, $"AdHide: AdType = {module}; AdId = {adIdentifier}; Result = {result}; Error: {errorDescription};");
        OnAdHide.Raise(module, result, errorDescription, adIdentifier);
        waiting?.Invoke(result);
    }

    private void AdvertisingService_OnAdClick(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        if (service.ServiceName != CrossPromoService)
            analyticsTracker?.SendAdClick(service, module, adIdentifier, AdvertisingPlacement);
        Tell(service, $"AdClick: AdType = {module}; AdId = {adIdentifier};");
        OnAdClick.Raise(module, adIdentifier, AdvertisingPlacement);
    }
}
