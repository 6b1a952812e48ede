using Http;
using Modules.General;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.AbTest;

public enum AbTestManifestErrorStatus
{
    None = 0,
    NoInternet = 1,
    TimedOut = 2,
    Corrupted = 3,
}

/// <summary>Finds out which tests hold for this player.</summary>
public interface IApiClient
{
    string? LocalManifestGroup { get; }

    Task<IAbTestManifest> RequestAbTestManifestAsync(IAbTestServiceData serviceData, CancellationToken cancellationToken);
}

/// <summary>
/// A player is given a group once, when the first file arrives, and keeps it with its values; what holds for everybody follows the newest file.
/// </summary>
public abstract class ApiClient(IEventLogger? eventLogger) : IApiClient
{
    internal const string ManifestPath = "ab_test_manifest_storage";

    private const string ParsingFailed = "Failed to parse AB Test manifest. Return default manifest.";

    /// <summary>The newest file that is known.</summary>
    public AbTestManifestModel? ManifestModel { get; private set; }

    public string? LocalManifestGroup { get; private set; }

    protected IEventLogger? EventLogger => eventLogger;

    public async Task<IAbTestManifest> RequestAbTestManifestAsync(IAbTestServiceData serviceData, CancellationToken cancellationToken)
    {
        var local = ReadLocal(serviceData);
        var status = AbTestManifestErrorStatus.None;
        int code = HttpResponseCode.Ok;
        AbTestManifest? remote = null;
        string? remoteTag = null;
        try
        {
            (code, remote, remoteTag) = await DownloadManifestAsync(local?.ETag, cancellationToken);
        }
        catch (OperationCanceledException)
        {
            code = HttpResponseCode.NoAnswer;
            Log.Warning("Failed to request AB Test manifest due to timeout. Return default manifest.");
        }
        catch (Exception fault)
        {
            status = AbTestManifestErrorStatus.Corrupted;
            Log.Warning($"{fault.Message} {ParsingFailed}");
        }
        if (code != HttpResponseCode.Ok)
            status = ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable ? AbTestManifestErrorStatus.NoInternet : AbTestManifestErrorStatus.TimedOut;

        bool isChanged = code == HttpResponseCode.Ok && remote is not null && Merge(ref local, remote, remoteTag);
        if (local is null)
        {
            local = AbTestManifest.CreateDefault();
            SendJoined(local, status);
            isChanged = true;
        }
        if (isChanged)
            local.StoreIn(serviceData);
        KeepModel(code);
        LocalManifestGroup = local.AbTestGroupName;
        return local;
    }

    /// <summary>Answers the code, the tests, and the server's mark of this edition.</summary>
    protected abstract Task<(int Code, AbTestManifest? Manifest, string? ETag)> DownloadManifestAsync(string? eTag, CancellationToken cancellationToken);

    protected AbTestManifest? CreateManifestFromJson(string json)
    {
        ManifestModel = null;
        try
        {
            ManifestModel = JObject.Parse(json).ToObject<AbTestManifestModel>(AbTestServiceUtils.CreateDefaultJsonSerializer());
        }
        catch (JsonException fault)
        {
            Log.Warning("[ABTest] An error has occured while parsing ABTest manifest: " + fault.Message);
            throw;
        }
        return ManifestModel?.ToManifest();
    }

    private static AbTestManifest? ReadLocal(IAbTestServiceData serviceData)
    {
        if (!AbTestManifest.FormatVersion.Equals(serviceData.ManifestVersion, StringComparison.OrdinalIgnoreCase))
        {
            (serviceData.ManifestVersion, serviceData.ManifestData) = (null, null);
            serviceData.SetModified();
        }
        try
        {
            return (AbTestManifest?)serviceData.GetManifestInfo();
        }
        catch (JsonException fault)
        {
            // As if there had been none: he is drawn anew.
            Log.Warning($"What is stored of the tests cannot be read, and is left aside: {fault.Message}");
            return null;
        }
    }

    private bool Merge(ref AbTestManifest? local, AbTestManifest remote, string? remoteTag)
    {
        if (local is null)
        {
            local = remote;
            local.ETag = remoteTag;
            SendJoined(local, AbTestManifestErrorStatus.None);
            return true;
        }
        // A file without tests has no groups.
        if (local.AbTestGroupName != AbTestManifest.DefaultGroupName && ManifestModel?.AbTestDataModel?.Data?.ContainsKey(local.AbTestGroupName) != true)
        {
            local = AbTestManifest.CreateDefault();
            eventLogger?.SendEvent("ab_test_exit");
        }
        string? before = local.RemoteConfigVersion;
        (local.RemoteConfigData, local.RemoteConfigVersion, local.ETag) = (remote.RemoteConfigData, remote.RemoteConfigVersion, remoteTag);
        if (before != local.RemoteConfigVersion)
            eventLogger?.SendEvent("config_change", new Dictionary<string, string> { ["version"] = local.RemoteConfigAlias });
        return true;
    }

    /// <summary>The newest file is kept as it came, for the developer's menu. One that could not be read replaces nothing.</summary>
    private void KeepModel(int code)
    {
        if (code == HttpResponseCode.Ok && ManifestModel is not null)
            DataStateService.Instance.Set(ManifestPath, ManifestModel);
        else
            ManifestModel = StoredRecord.Read<AbTestManifestModel>(ManifestPath) ?? ManifestModel;
    }

    private void SendJoined(AbTestManifest manifest, AbTestManifestErrorStatus status) =>
        eventLogger?.SendEvent(
            "ab_test_join",
            new Dictionary<string, string>
            {
                ["af_param_test"] = "",
                ["af_param_group"] =
                    status == AbTestManifestErrorStatus.None && manifest.AbTestData is null ? manifest.RemoteConfigAlias : manifest.AbTestGroupName,
                ["af_param_hc"] = status == AbTestManifestErrorStatus.None ? "0" : "1",
                ["af_error_description"] = status switch
                {
                    AbTestManifestErrorStatus.NoInternet => "Failed to receive remote manifest due to lack of internet connection.",
                    AbTestManifestErrorStatus.TimedOut => "Failed to receive remote manifest due to timeout.",
                    AbTestManifestErrorStatus.Corrupted => "Failed to parse AB Test manifest.",
                    _ => "",
                },
            }
        );
}
