using System.Globalization;
using System.Text.RegularExpressions;
using Http;
using Modules.Corvex.Ioc;
using Newtonsoft.Json;

namespace Modules.General;

/// <summary>
/// Asks a server for the time at the start, whenever the game comes back into sight and whenever the network comes back.
/// </summary>
[InitQueueService(-10000, typeof(IServerTimeChecker))]
public sealed partial class CheckServerTimeService : IServerTimeChecker, IInitializableService
{
    private const string TimeFormat = "yyyy-MM-ddTHH:mm:ss.fffZ";
    private const string LastRealUtcTimeKey = "last_real_utc_time";

    /// <summary>How far the computer's clock is ahead.</summary>
    private TimeSpan cheatedTime;
    private string webRequestUrl = "";

    public DateTime RealUtcTime => Time.UtcNow - cheatedTime;

    public DateTime CheckedDate
    {
        get
        {
            var (known, now) = (LastRealUtcTime, RealUtcTime);
            return now < known ? known : now;
        }
    }

    private static DateTime LastRealUtcTime
    {
        get => StoredObject.FindMoment(LastRealUtcTimeKey);
        set => CustomPrefs.SetDateTime(LastRealUtcTimeKey, value);
    }

    /// <summary>The name of the game's package without its first two words, and the version.</summary>
    private string WebRequestUrl
    {
        get
        {
            if (webRequestUrl.Length == 0)
                webRequestUrl =
                    $"{ServerSettings.Instance.Time}/v1/info/time?build={PackageName().Match(Application.Identifier).Groups[1].Value}{Application.Version}";
            return webRequestUrl;
        }
    }

    public void InitializeService(IServiceContainer container, Action? onComplete, Action<IInitializableService, InitializationStatus>? onError)
    {
        TryCheckServerTime();
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += isInBackground =>
        {
            if (!isInBackground)
                TryCheckServerTime();
        };
        ReachabilityHandler.Instance.NetworkReachabilityStatusChanged += status =>
        {
            if (status != NetworkStatus.NotReachable)
                MainThread.Post(TryCheckServerTime);
        };
        onComplete?.Invoke();
    }

    public void TryCheckServerTime() => _ = CheckServerTime();

    /// <summary>One question. Whatever goes wrong, the times stay as they were.</summary>
    public async Task CheckServerTime()
    {
        if (ServerSettings.Instance.Time.Length == 0)
            return;
        var answer = await new EngineHttpClient(ServerSettings.Instance.Time).Get(WebRequestUrl).SendAsync();
        if (answer.ResponseCode == HttpResponseCode.NoAnswer)
            CustomDebug.LogError("Check time: network problem!");
        if (answer.ResponseCode != HttpResponseCode.Ok)
            return;
        if (Read(answer.Body) is not { } serverTime)
        {
            CustomDebug.LogError("Check time: Data cannot be handled");
            return;
        }
        cheatedTime = Time.UtcNow - serverTime;
        LastRealUtcTime = serverTime;
    }

    /// <summary>The body is a time in quotes.</summary>
    private static DateTime? Read(string? body)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(body ?? "")) { DateParseHandling = DateParseHandling.None };
            return
                reader.Read()
                && DateTime.TryParseExact(
                    reader.Value as string,
                    TimeFormat,
                    CultureInfo.InvariantCulture,
                    DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
                    out var time
                )
                ? time
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    [GeneratedRegex(@"^.+?\..+?\.(.*)$")]
    private static partial Regex PackageName();
}
