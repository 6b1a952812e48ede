using System.Globalization;

namespace Modules.General;

/// <summary>Events that every game of the maker reports in the same way. All of them carry the session in which they happened.</summary>
public static partial class CommonEvents
{
    private static string sessionId = "";

    static CommonEvents() => Runtime.AlsoReset(static () => sessionId = "");

    public static void SendAdRequest(string serviceName, string adModule, string adIdentifier) =>
        Send($"{serviceName}_{adModule}_request", ("unit_id", adIdentifier), ("session_id", sessionId));

    /// <param name="delay">Milliseconds.</param>
    public static void SendAdRespond(string serviceName, string adModule, int delay, string responseResultType, string errorDescription, string adIdentifier) =>
        Send(
            $"{serviceName}_{adModule}_answer",
            ("delay", Text(delay)),
            ("unit_id", adIdentifier),
            ("status", responseResultType),
            ("error_description", errorDescription),
            ("session_id", sessionId)
        );

    public static void SendImpressionData(string serviceName, string impressionJsonData, string adIdentifier, float revenue) =>
        Send(
            $"af_{serviceName}_ilrd_revenue",
            ("unit_id", adIdentifier),
            ("af_revenue", Text((double)revenue)),
            ("impression_json_data", impressionJsonData),
            ("session_id", sessionId)
        );

    /// <inheritdoc cref="SendAdRespond"/>
    public static void SendAdShow(
        string serviceName,
        string adModule,
        string responseResultType,
        int delay,
        string errorDescription,
        string adIdentifier,
        string placement
    ) =>
        Send(
            $"{serviceName}_{adModule}_show",
            ("delay", Text(delay)),
            ("placement", placement),
            ("unit_id", adIdentifier),
            ("status", responseResultType),
            ("error_description", errorDescription),
            ("session_id", sessionId)
        );

    public static void SendAdClick(string serviceName, string adModule, string adIdentifier, string placement) =>
        Send($"{serviceName}_{adModule}_click", ("placement", placement), ("unit_id", adIdentifier), ("session_id", sessionId));

    /// <inheritdoc cref="SendAdRespond"/>
    public static void SendAdExpire(string serviceName, string adModule, int delay, string adIdentifier) =>
        Send($"{serviceName}_{adModule}_expire", ("unit_id", adIdentifier), ("delay", Text(delay)), ("session_id", sessionId));

    public static void SendAdAvailabilityCheck(string serviceName, string adModule, bool adAvailabilityStatus, string adPlacement, string errorDescription) =>
        Send(
            $"{serviceName}_{adModule}_availability_check",
            ("ad_availability_status", $"{adAvailabilityStatus}"),
            ("session_id", sessionId),
            ("placement", adPlacement),
            ("error_description", errorDescription),
            ("eventId", Text(Time.LocalNow.Millisecond))
        );

    /// <summary>What happens from now on belongs to a new session.</summary>
    public static void SendSessionStart()
    {
        sessionId = Text((Time.LocalNow - DateTime.MinValue).TotalMilliseconds);
        Send("session_start", ("session_id", sessionId));
    }

    public static void SendSessionFinish(int sessionLengthInSeconds) =>
        Send("session_finish", ("time", Text(sessionLengthInSeconds)), ("session_id", sessionId));

    public static void SendLevelStart(int levelNumber, string? levelId, IReadOnlyDictionary<string, string>? optionalParameters = null) =>
        Send("level_start", levelId, optionalParameters, ("level_number", Text(levelNumber)), ("session_id", sessionId));

    public static void SendLevelFinish(
        int levelNumber,
        int levelTimeInSeconds,
        LevelResult levelResult,
        string? levelId,
        IReadOnlyDictionary<string, string>? optionalParameters = null
    ) =>
        Send(
            "level_finish",
            levelId,
            optionalParameters,
            ("level_number", Text(levelNumber)),
            ("time", Text(levelTimeInSeconds)),
            ("status", $"{levelResult}"),
            ("session_id", sessionId)
        );

    public static void SendSubLevelStart(int levelNumber, int subLevelNumber, string? levelId) =>
        Send("sublevel_start", levelId, null, ("sublevel_number", Text(subLevelNumber)), ("level_number", Text(levelNumber)), ("session_id", sessionId));

    public static void SendSubLevelFinish(int levelNumber, int subLevelNumber, int matchTimeInSeconds, LevelResult matchResult, string? levelId) =>
        Send(
            "sublevel_finish",
            levelId,
            null,
            ("sublevel_number", Text(subLevelNumber)),
            ("time", Text(matchTimeInSeconds)),
            ("status", $"{matchResult}"),
            ("level_number", Text(levelNumber)),
            ("session_id", sessionId)
        );

    public static void SendUnlockContent(int levelNumber, UnlockType unlockType, string contentCategory, string contentName) =>
        Send(
            "unlock_content",
            ("level_number", Text(levelNumber)),
            ("unlock_type", $"{unlockType}"),
            ("category", contentCategory),
            ("name", contentName),
            ("session_id", sessionId)
        );

    private static void Send(string eventName, params ReadOnlySpan<(string Name, string Value)> parameters) => Send(eventName, null, null, parameters);

    private static void Send(
        string eventName,
        string? levelId,
        IReadOnlyDictionary<string, string>? optionalParameters,
        params ReadOnlySpan<(string Name, string Value)> parameters
    )
    {
        var all = new OrderedDictionary<string, string>();
        foreach (var (name, value) in parameters)
            all.Add(name, value);
        if (!string.IsNullOrEmpty(levelId))
            all.Add("level_id", levelId);
        foreach (var (name, value) in optionalParameters ?? new Dictionary<string, string>())
            all.TryAdd(name, value);
        Services.AnalyticsManager?.SendEvent(eventName, all);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static string Text(double number) => number.ToString("F17", CultureInfo.InvariantCulture);
}
