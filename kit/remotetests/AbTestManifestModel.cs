using System.Globalization;
using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The server's file.</summary>
public sealed class AbTestManifestModel : IAbTestManifestModel
{
    [JsonProperty("config")]
    public RemoteConfigModel? RemoteConfigModel { get; set; }

    [JsonProperty("ab_test")]
    public AbTestDataModel? AbTestDataModel { get; set; }

    [JsonIgnore]
    public IRemoteConfigModel? RemoteConfig => RemoteConfigModel;

    [JsonIgnore]
    public IAbTestDataModel? AbTest => AbTestDataModel;

    /// <summary>Rolls the dice for this player.</summary>
    public AbTestManifest ToManifest()
    {
        var (group, data) = AbTestDataModel?.GetRandomTestData() ?? default;
        return new AbTestManifest
        {
            RemoteConfigVersion = RemoteConfigModel?.Version,
            RemoteConfigData = RemoteConfigModel?.Data,
            AbTestGroupName = group ?? AbTestManifest.DefaultGroupName,
            AbTestData = data,
        };
    }
}

public sealed class RemoteConfigModel : IRemoteConfigModel
{
    public string? Version { get; set; }

    public JObject? Data { get; set; }
}

public sealed class AbTestDataModel : IAbTestDataModel
{
    private const string DistributionPercent = "distributionPercent";

    [JsonProperty("percent")]
    public int Percent { get; set; }

    [JsonProperty("data")]
    public JObject? Data { get; set; }

    public (string? GroupName, JObject? GroupData) GetRandomTestData()
    {
        if (Data is not { Count: > 0 } || Chance.Between(0, 100) >= Percent)
            return default;
        int roll = Chance.Between(0, 100);
        int sum = 0;
        foreach (var (group, percent) in Data.Properties().Select(static group => (group, Share(group))).Where(static one => one.Item2 > 0).OrderBy(static one => one.Item2))
        {
            sum += percent;
            if (sum > roll)
                return (group.Name, group.Value as JObject);
        }
        return default;
    }

    /// <summary>A file may write it as 50, 50.0 or "50".</summary>
    private static int Share(JProperty group)
    {
        if (
            group.Value is JObject values
            && values.GetValue(DistributionPercent, StringComparison.OrdinalIgnoreCase) is JValue percent
            && float.TryParse(percent.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out float share)
        )
            return (int)share;
        CustomDebug.Log($"Test group `{group.Name}` data has no `{DistributionPercent}` property");
        return 0;
    }
}
