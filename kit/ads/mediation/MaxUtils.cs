using System.Globalization;
using Modules.General;

namespace Modules.Max;

public static class MaxUtils
{
    /// <summary>What one showing has earned, as the statistics read it.</summary>
    public static string GetRevenueInfo(AdModule module, MaxAdInfo ad)
    {
        var sdk = ZorlMaxManager.Sdk;
        return Json.Serialize(
            new OrderedDictionary<string, string>
            {
                ["ad_format"] = $"{module}",
                ["country_code"] = sdk.CountryCode,
                ["id"] = ad.CreativeIdentifier,
                ["max_ad_unit_id"] = ad.AdUnitIdentifier,
                ["network_name"] = ad.NetworkName,
                ["revenue"] = ad.Revenue.ToString(CultureInfo.InvariantCulture),
                ["third_party_ad_placement_id"] = ad.Placement,
                ["app_version"] = Application.Version,
                ["user_segment"] = sdk.UserSegment,
            }
        );
    }
}
