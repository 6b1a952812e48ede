namespace Modules.General;

/// <summary>A back end that has advertisements of one or more kinds.</summary>
public interface IAdvertisingService : IInitializable
{
    bool IsSupportedByCurrentPlatform { get; }

    /// <summary>The first word of the names of its events in the statistics.</summary>
    string ServiceName { get; }

    IReadOnlyList<IEventAds> SupportedAdsModules { get; }
}

/// <summary>
/// One kind of advertisement of a back end, and all it reports. Each event begins with the back end and the kind;
/// then follow the arguments of its raiser in their order.
/// </summary>
public interface IEventAds
{
    event Action<IAdvertisingService, AdModule, string, string, float>? OnImpressionDataReceive;
    event Action<IAdvertisingService, AdModule, string>? OnAdRequested;
    event Action<IAdvertisingService, AdModule, int, AdActionResultType, string, string>? OnAdRespond;
    event Action<IAdvertisingService, AdModule, AdActionResultType, int, string, string>? OnAdShow;
    event Action<IAdvertisingService, AdModule, AdActionResultType, string, string>? OnAdHide;
    event Action<IAdvertisingService, AdModule, string>? OnAdClick;
    event Action<IAdvertisingService, AdModule, int, string>? OnAdExpire;

    void Invoke_OnImpressionDataReceive(string impressionJsonData, string adIdentifier, float revenue);

    void Invoke_OnAdRequested(string adIdentifier);

    void Invoke_OnAdRespond(int delay, AdActionResultType responseResultType, string errorDescription, string adIdentifier);

    void Invoke_OnAdShow(AdActionResultType responseResultType, int delay, string errorDescription, string adIdentifier);

    void Invoke_OnAdHide(AdActionResultType responseResultType, string errorDescription, string adIdentifier);

    void Invoke_OnAdClick(string adIdentifier);

    void Invoke_OnAdExpire(int delay, string adIdentifier);
}
