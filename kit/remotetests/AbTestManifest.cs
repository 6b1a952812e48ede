using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <summary>The remote tests as they hold for this player.</summary>
public interface IAbTestManifest
{
    /// <summary>Lays the values over the records.</summary>
    void PopulateTestsData(IDictionary<Type, IAbTestData> testsData);
}

/// <inheritdoc cref="IAbTestManifest"/>
public sealed class AbTestManifest : IAbTestManifest, IAbTestManifestInfo
{
    public const string FormatVersion = "2.0";

    /// <summary>The group of all who take part in no test.</summary>
    public const string DefaultGroupName = "hardcoded";

    [JsonProperty(Order = 1)]
    public string? ETag { get; set; }

    [JsonProperty(Order = 2)]
    public string? RemoteConfigVersion { get; set; }

    [JsonProperty(Order = 3)]
    public JObject? RemoteConfigData { get; set; }

    [JsonProperty(Order = 4)]
    public string AbTestGroupName { get; set; } = DefaultGroupName;

    /// <summary>As they were when the player joined: later changes are for others.</summary>
    [JsonProperty(Order = 5)]
    public JObject? AbTestData { get; set; }

    [JsonIgnore]
    public string RemoteConfigAlias => RemoteConfigData is null ? DefaultGroupName : RemoteConfigVersion + "_default";

    public static AbTestManifest CreateDefault() => new();

    public void StoreIn(IAbTestServiceData data)
    {
        data.ManifestVersion = FormatVersion;
        data.ManifestData = JObject.FromObject(this, AbTestServiceUtils.CreateDefaultJsonSerializer());
        data.SetModified();
    }

    public void PopulateTestsData(IDictionary<Type, IAbTestData> testsData)
    {
        var serializer = AbTestServiceUtils.CreateDefaultJsonSerializer(AbTestServiceUtils.CreateAdvancedJsonSerializerSettings());
        JObject[] sources = [.. new[] { RemoteConfigData, AbTestData }.OfType<JObject>().Select(static source => (JObject)WithoutNulls(source)!)];
        foreach (var (type, record) in testsData)
            try
            {
                // A first record takes what may be wrong: this one is filled whole, or not at all.
                Fill(Activator.CreateInstance(type)!);
                Fill(record);
            }
            catch (Exception fault)
            {
                Log.Warning($"A remote test sends what {type.Name} cannot take: {fault.Message} It keeps its own values.");
            }

        void Fill(object record)
        {
            foreach (var source in sources)
            {
                using var reader = source.CreateReader();
                serializer.Populate(reader, record);
            }
        }
    }

    /// <summary>What is null was not sent, in lists as well.</summary>
    private static JToken? WithoutNulls(JToken token) =>
        token switch
        {
            JObject map => new JObject(
                map.Properties()
                    .Select(static one => (one.Name, Value: WithoutNulls(one.Value)))
                    .Where(static one => one.Value is not null)
                    .Select(static one => new JProperty(one.Name, one.Value))
            ),
            JArray list => new JArray(list.Select(WithoutNulls).OfType<JToken>()),
            { Type: JTokenType.Null } => null,
            _ => token,
        };
}
