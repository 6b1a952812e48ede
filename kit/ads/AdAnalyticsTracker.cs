using Modules.General;

namespace Modules.Advertising;

/// <summary>Tells the statistics what becomes of advertisements. Banners load all the time: of them only showings, clicks and what they earn are told.</summary>
public sealed class AdAnalyticsTracker
{
    private readonly Dictionary<AdModule, string> moduleToType = new()
    {
        [AdModule.None] = "None",
        [AdModule.Banner] = "banner",
        [AdModule.Interstitial] = "interstitial",
        [AdModule.RewardedVideo] = "video",
    };

    public void SendAdRequested(IAdvertisingService service, AdModule module, string adIdentifier)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdRequest(service.ServiceName, moduleToType[module], adIdentifier);
    }

    public void SendAdRespond(IAdvertisingService service, AdModule module, int delay, AdActionResultType result, string errorDescription, string adIdentifier)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdRespond(service.ServiceName, moduleToType[module], delay, $"{result}", errorDescription, adIdentifier);
    }

    public void SendImpressionDataReceive(IAdvertisingService service, AdModule module, string impressionJsonData, string adIdentifier, float revenue) =>
        CommonEvents.SendImpressionData(service.ServiceName, impressionJsonData, adIdentifier, revenue);

    public void SendAdShow(
        IAdvertisingService service,
        AdModule module,
        AdActionResultType result,
        int delay,
        string errorDescription,
        string adIdentifier,
        string placement
    ) => CommonEvents.SendAdShow(service.ServiceName, moduleToType[module], $"{result}", delay, errorDescription, adIdentifier, placement);

    public void SendAdClick(IAdvertisingService service, AdModule module, string adIdentifier, string placement) =>
        CommonEvents.SendAdClick(service.ServiceName, moduleToType[module], adIdentifier, placement);

    public void SendAdExpire(IAdvertisingService service, AdModule module, int delay, string adIdentifier)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdExpire(service.ServiceName, moduleToType[module], delay, adIdentifier);
    }

    /// <param name="errorDescription">Why there was none.</param>
    public void SendAdAvailabilityCheck(IAdvertisingService service, AdModule module, bool adAvailabilityStatus, string placementName, string errorDescription)
    {
        if (module != AdModule.Banner)
            CommonEvents.SendAdAvailabilityCheck(service.ServiceName, moduleToType[module], adAvailabilityStatus, placementName, errorDescription);
    }
}
