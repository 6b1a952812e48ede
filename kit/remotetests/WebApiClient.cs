using Http;
using Modules.Corvex;
using Modules.General;

namespace Modules.AbTest;

/// <summary>Reads the file from the server.</summary>
public sealed class WebApiClient(IEventLogger? eventLogger, string endpoint, string projectName) : ApiClient(eventLogger)
{
    private readonly EngineHttpClient httpClient = new(endpoint);

    public string ProjectName => projectName;

    public string ManifestUrl
    {
        get
        {
            string store = PlatformInfo.AndroidTarget switch
            {
                AndroidTarget.GooglePlay => "android",
                AndroidTarget.Amazon => "amazon",
                AndroidTarget.Huawei => "huawei",
                var other => throw new NotSupportedException($"The tests' server knows no store '{other}'."),
            };
            return $"{(AbTestService.AsksForTestFile ? "/test/" : "/")}{store}/{projectName}.json";
        }
    }

    protected override async Task<(int Code, AbTestManifest? Manifest, string? ETag)> DownloadManifestAsync(string? eTag, CancellationToken cancellationToken)
    {
        // Without a network the system may look for the server's name for seconds.
        if (ReachabilityHandler.Instance.NetworkStatus == NetworkStatus.NotReachable)
            return (HttpResponseCode.NoAnswer, null, null);
        var response = await httpClient.Get(ManifestUrl).IfNonMatch(eTag).AddUniformRepeater().SendAsync(cancellationToken);
        var manifest = response.ResponseCode == HttpResponseCode.Ok ? CreateManifestFromJson(response.Body ?? "") : null;
        return (response.ResponseCode, manifest, response.ETag);
    }
}

/// <summary>Reads a text asset instead.</summary>
public sealed class TestApiClient(IEventLogger? eventLogger, string assetPath = "ab_manifest_test") : ApiClient(eventLogger)
{
    protected override async Task<(int Code, AbTestManifest? Manifest, string? ETag)> DownloadManifestAsync(string? eTag, CancellationToken cancellationToken)
    {
        // As long as a server might take, by the game's own clock.
        var answer = new TaskCompletionSource();
        Scheduler.Instance.CallMethodWithDelay(answer, answer.SetResult, 1, unscaled: true);
        await answer.Task.WaitAsync(cancellationToken);
        var manifest = Assets.Load<TextAsset>(assetPath) is { } text ? CreateManifestFromJson(text.Text) : null;
        return (manifest is null ? HttpResponseCode.BadRequest : HttpResponseCode.Ok, manifest, null);
    }
}
