using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

/// <inheritdoc cref="IAbTestServiceData"/>
public sealed class AbTestServiceData : IAbTestServiceData
{
    public string? ManifestVersion { get; set; }

    public JObject? ManifestData { get; set; }

    [JsonIgnore]
    public bool IsModified { get; private set; }

    public void SetModified() => IsModified = true;

    public IAbTestManifestInfo? GetManifestInfo() => ManifestData?.ToObject<AbTestManifest>(AbTestServiceUtils.CreateDefaultJsonSerializer());
}
