using Newtonsoft.Json.Linq;

namespace Modules.General;

/// <summary>Values that remote tests may change, by class.</summary>
public interface IAbTestService
{
    /// <summary>Nothing can be asked before.</summary>
    bool IsReady { get; }

    IDictionary<Type, IAbTestData> TestsData { get; set; }

    bool ShouldUseTestUrl { get; set; }

    IAbTestManifestModel? RemoteManifestModel { get; }

    string? CurrentGroupName { get; }

    string GetDefaultGroupName();

    /// <summary>The first values that are of this class or implement this interface.</summary>
    /// <exception cref="InvalidOperationException">The service is not ready.</exception>
    /// <exception cref="KeyNotFoundException">Nobody registered such values.</exception>
    T GetTestData<T>()
        where T : class;

    IAbTestServiceData LoadServiceData();

    void SetManifest(IAbTestManifestModel? model, string groupName, JObject? groupData, string? eTag);

    void ResetAbTestData();
}

/// <summary>What is remembered of the tests between two runs.</summary>
public interface IAbTestServiceData
{
    string? ManifestVersion { get; set; }

    JObject? ManifestData { get; set; }

    /// <summary>It must be written back.</summary>
    bool IsModified { get; }

    void SetModified();

    /// <summary>The stored tests, read back; nothing where there are none.</summary>
    IAbTestManifestInfo? GetManifestInfo();
}

/// <summary>The group that the dice gave to this player, and the server's mark of the file that it came from.</summary>
public interface IAbTestManifestInfo
{
    string AbTestGroupName { get; set; }

    string? ETag { get; set; }
}
