using Http;
using Modules.General;

namespace Modules.CrossPromo;

/// <summary>Speaks with the makers' own server of promotions.</summary>
public sealed class ApiClient(string endpoint, string appId, string secretKey) : BaseApiClient(endpoint, appId, secretKey)
{
    private const string AdSourcesConfigurationUrl = "/promotions/v2/grouped";

    /// <summary>Milliseconds between two looks at whether an id is there.</summary>
    private const int LookEvery = 250;

    private readonly IAdvertisingIdentifier? advertisingIdentifierService = Services.GetService<IAdvertisingIdentifier>();

    public override async Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token)
    {
        if (advertisingIdentifierService is null)
            throw new InvalidOperationException("The server wants to know the advertising id, and no service has it.");
        var request = HttpClient.Get(AdSourcesConfigurationUrl);
        request
            .SetParameter("countryCode", "US")
            .SetParameter("width", Screen.Width)
            .SetParameter("height", Screen.Height)
            .SetParameter("uaCampaignName", Told("Campaign Name", CrossPromoService.Instance.Tracker?.CampaignName))
            .SetParameter("idfv", Told("IDFV", ""))
            .SetParameter("idKey", Told("Id key", "advertising_id"))
            .SetParameter("idValue", Told("Advertising id", await advertisingIdentifierService.GetAdvertisingIdentifierAsync(LookEvery, shouldResetCachedId: false)))
            .SetParameter("DeviceId", await DeviceInfo.RequestDeviceIdAsync(LookEvery));
        var response = await request.SendAsync(token);
        Log($"GetAdSourcesConfigurationAsync: rc = {response.ResponseCode}; body = {response.Body}");
        return response.ResponseCode == HttpResponseCode.Ok ? Read(response.Body ?? "") : null;
    }

    /// <summary>A catalogue that cannot be read is none: it is asked for again, like one that did not come.</summary>
    private static AdSourcesConfiguration? Read(string json)
    {
        try
        {
            return new AdSourcesConfiguration(json);
        }
        catch (Newtonsoft.Json.JsonException fault)
        {
            Log($"The catalogue cannot be read: {fault.Message}");
            return null;
        }
    }

    /// <returns>The value as it may stand in an address.</returns>
    private static string Told(string name, string? value)
    {
        Log($"{name}: {value}");
        return Uri.EscapeDataString(value ?? "");
    }
}
