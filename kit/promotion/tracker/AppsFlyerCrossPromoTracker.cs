using Modules.AppsFlyer;
using Modules.General;

namespace Modules.CrossPromo;

/// <summary>Tells the attribution service which promotion was seen and followed, so that it knows where a new player of the other game came from.</summary>
public sealed class AppsFlyerCrossPromoTracker : ICrossPromoTracker
{
    private const string AdIdentifierKey = "advertising_id";

    private IAdvertisingIdentifier? advertisingIdentifierService;

    public event Action? OnConversionDataReceived;

    public string CampaignName => ZorlAppsFlyerManager.GetCampaignName();

    public void Initialize()
    {
        ZorlAppsFlyerManager.OnConversionDataReceived += Manager_OnConversionDataReceived;
        ZorlAppsFlyerManager.Initialize();
        advertisingIdentifierService = Services.GetService<IAdvertisingIdentifier>();
    }

    public void TrackImpression(ICrossPromoAdData data, string placement, string version) =>
        WithIdentifier(id => ZorlAppsFlyerManager.TrackCrossPromoImpression(data.StoreId, TrackingParameters(data, placement, version, id), null));

    /// <summary>The page opens whatever becomes of the request.</summary>
    public void TrackClickAndOpenStore(ICrossPromoAdData data, string placement, string version) =>
        WithIdentifier(id =>
        {
            ZorlAppsFlyerManager.TrackCrossPromoClick(data.StoreId, TrackingParameters(data, placement, version, id), null);
            Application.OpenAddress(data.StoreUrl);
        });

    /// <summary>Goes to the attribution library alone: the game's own statistics do not hear of it.</summary>
    public void TrackAdShow(string eventName, string status, ICrossPromoAdData data, string? isWatched) =>
        WithIdentifier(id =>
        {
            var parameters = new OrderedDictionary<string, string>
            {
                ["pid"] = "af_cross_promotion",
                ["status"] = status,
                ["ad"] = data.PromotionName,
                [AdIdentifierKey] = id,
                ["appname"] = data.AppId,
            };
            if (!string.IsNullOrEmpty(isWatched))
                parameters["is_watched"] = isWatched;
            ZorlAppsFlyerManager.LogRichEvent(eventName, parameters);
        });

    private static OrderedDictionary<string, string> TrackingParameters(ICrossPromoAdData data, string placement, string version, string identifier)
    {
        (string Name, string Value)[] known =
        [
            ("pid", data.MediaSource),
            ("c", data.CampaignName),
            ("af_c_id", data.CampainId),
            ("af_ad", data.PromotionName),
            ("af_siteid", data.CurrentAppId),
            ("af_sub1", version),
            ("af_sub2", placement),
            ("af_sub5", data.CurrentAppId),
            ("af_click_lookback", data.ClickLookbackPeriod),
            ("af_viewthrough_lookback", data.ViewthroughLookbackPeriod),
        ];
        // What the catalogue does not say is not sent as if it said nothing.
        return new(known.Where(static one => one.Value.Length > 0).Select(static one => KeyValuePair.Create(one.Name, one.Value))) { [AdIdentifierKey] = identifier };
    }

    private void WithIdentifier(Action<string> act) => advertisingIdentifierService?.GetAdvertisingIdentifier(act, shouldResetCachedId: false);

    private void Manager_OnConversionDataReceived()
    {
        ZorlAppsFlyerManager.OnConversionDataReceived -= Manager_OnConversionDataReceived;
        OnConversionDataReceived.Raise();
    }
}
