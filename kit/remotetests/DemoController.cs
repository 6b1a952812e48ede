using Modules.General;
using Newtonsoft.Json;

namespace Modules.AbTest;

/// <summary>How remote tests are used: a record with its defaults, over which a file is laid.</summary>
public sealed class DemoController : Component
{
    /// <summary>A text asset that stands in for the server's file. Empty: the server is asked.</summary>
    [Authored] private string manifest = "";

    public GameTestData Data { get; } = new();

    public AbTestService Service { get; } = new();

    protected override void Started() =>
        Service.Initialize(new AbTestServiceSettings(manifest) { ProjectName = "test", EventLogger = new DemoEventLogger(), TestData = [Data] }, Tell);

    private void Tell() => CustomDebug.Log(Newtonsoft.Json.JsonConvert.SerializeObject(Service.GetTestData<GameTestData>(), Formatting.Indented));
}

public sealed class GameTestData : IAbTestData
{
    public int MinLevelForInterstitialShowing { get; set; } = 4;

    public int MatchesBetweenInterstitials { get; set; } = 3;

    public float DelayBetweenInterstitials { get; set; } = 60;

    public int MinLevelForBannerShowing { get; set; } = 2;

    [JsonProperty("isNeedShowInterstitialAfterResult")]
    public bool IsAfterResult { get; set; }

    [JsonProperty("isNeedShowInterstitialAfterBackground")]
    public bool IsAfterBackground { get; set; }

    [JsonProperty("isNeedShowInactivityInterstitial")]
    public bool IsWhenInactive { get; set; }
}

/// <summary>Writes what the tests tell the statistics into the log.</summary>
public sealed class DemoEventLogger : IEventLogger
{
    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        CustomDebug.Log($"{eventName} {string.Join(' ', (parameters ?? new Dictionary<string, string>()).Select(static one => $"{one.Key}={one.Value}"))}");
}
