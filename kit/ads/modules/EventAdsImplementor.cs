using Modules.General;

namespace Modules.Advertising;

/// <summary>One kind of advertisement of a back end. It tells everybody what happens to each of them.</summary>
public abstract class EventAdsImplementor(IAdvertisingService advertisingService) : IEventAds
{
    public event Action<IAdvertisingService, AdModule, string, string, float>? OnImpressionDataReceive;
    public event Action<IAdvertisingService, AdModule, string>? OnAdRequested;
    public event Action<IAdvertisingService, AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    public event Action<IAdvertisingService, AdModule, AdActionResultType, int, string, string>? OnAdShow;
    public event Action<IAdvertisingService, AdModule, AdActionResultType, string, string>? OnAdHide;
    public event Action<IAdvertisingService, AdModule, string>? OnAdClick;
    public event Action<IAdvertisingService, AdModule, int, string>? OnAdExpire;

    public abstract AdModule AdModule { get; }

    public void Invoke_OnImpressionDataReceive(string impressionJsonData, string adIdentifier, float revenue) =>
        OnImpressionDataReceive.Raise(advertisingService, AdModule, impressionJsonData, adIdentifier, revenue);

    public void Invoke_OnAdRequested(string adIdentifier) => OnAdRequested.Raise(advertisingService, AdModule, adIdentifier);

    public virtual void Invoke_OnAdRespond(int delay, AdActionResultType responseResultType, string errorDescription, string adIdentifier) =>
        OnAdRespond.Raise(advertisingService, AdModule, delay, responseResultType, errorDescription, adIdentifier);

    public virtual void Invoke_OnAdShow(AdActionResultType responseResultType, int delay, string errorDescription, string adIdentifier) =>
        OnAdShow.Raise(advertisingService, AdModule, responseResultType, delay, errorDescription, adIdentifier);

    public virtual void Invoke_OnAdHide(AdActionResultType responseResultType, string errorDescription, string adIdentifier) =>
        OnAdHide.Raise(advertisingService, AdModule, responseResultType, errorDescription, adIdentifier);

    public void Invoke_OnAdClick(string adIdentifier) => OnAdClick.Raise(advertisingService, AdModule, adIdentifier);

    public void Invoke_OnAdExpire(int delay, string adIdentifier) => OnAdExpire.Raise(advertisingService, AdModule, delay, adIdentifier);
}
