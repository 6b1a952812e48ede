using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>A score as the native side tells of it.</summary>
/// <param name="timestampMillis">Since 1970.</param>
public record struct NativeScore(long score, long timestampMillis, string displayScore, string playerId, long rank)
{
    [Newtonsoft.Json.JsonIgnore]
    public readonly DateTime Date => DateTime.UnixEpoch.AddMilliseconds(timestampMillis);
}

/// <inheritdoc cref="IScoreGpgs"/>
public sealed class ScoreGpgs(string leaderboardId, NativeScore score, ISocialGpgs? socialGpgsImplementor) : IScoreGpgs
{
    public string leaderboardID { get; set; } = leaderboardId;

    public long value { get; set; } = score.score;

    public DateTime date { get; } = score.Date;

    public string formattedValue { get; } = score.displayScore ?? "";

    public string userID { get; } = score.playerId ?? "";

    public int rank { get; } = (int)score.rank;

    public void ReportScore(Action<bool>? callback)
    {
        if (socialGpgsImplementor is not null)
        {
            socialGpgsImplementor.ReportScore(value, leaderboardID, callback);
            return;
        }
        CustomDebug.LogError("Can't report score!!!");
        callback?.Invoke(false);
    }
}

/// <inheritdoc cref="ILeaderboardGpgs"/>
public sealed class LeaderboardGpgs(ISocialGpgs? socialGpgsImplementor) : ILeaderboardGpgs
{
    private const string DefaultTitle = "Default";
    private const uint DefaultMaxRange = 25;
    private const LeaderboardType DefaultLeaderboardType = LeaderboardType.CurrentPlayer;
    private const TimeScope DefaultTimeScope = TimeScope.AllTime;

    /// <summary>As many rows as the service likes.</summary>
    private const int AnyCount = -1;

    public LeaderboardGpgs(LeaderboardType leaderboardType, TimeScope scope, ISocialGpgs? socialGpgsImplementor)
        : this(socialGpgsImplementor) => (LeaderboardType, timeScope) = (leaderboardType, scope);

    /// <summary>From the beginning of a load to its last answer.</summary>
    public bool loading { get; private set; }

    public string id { get; set; } = "";

    public string title => DefaultTitle;

    public uint maxRange => DefaultMaxRange;

    public TimeScope timeScope { get; set; } = DefaultTimeScope;

    public LeaderboardType LeaderboardType { get; set; } = DefaultLeaderboardType;

    public IScore[]? scores { get; private set; }

    public IScore? localUserScore { get; private set; }

    public UserScope userScope
    {
        get => throw Unknown();
        set => throw Unknown();
    }

    public ScoreRange range
    {
        get => throw Unknown();
        set => throw Unknown();
    }

    public void SetUserFilter(string[] userIDs) => throw Unknown();

    public void LoadScores(Action<bool>? callback) =>
        Load(LeaderboardType, "Error: can't load scores!", callback, loaded =>
        {
            scores = loaded;
            // The player also wants to see himself.
            if (LeaderboardType == LeaderboardType.CurrentPlayer)
                End(true, callback);
            else
                LoadLocalUserScore(callback);
        });

    public void LoadLocalUserScore(Action<bool>? callback) =>
        Load(LeaderboardType.CurrentPlayer, "Error: can't load local user scores!", callback, loaded =>
        {
            localUserScore = loaded[0];
            End(true, callback);
        });

    private void Load(LeaderboardType type, string problem, Action<bool>? callback, Action<IScore[]> take)
    {
        if (socialGpgsImplementor is null)
        {
            CustomDebug.LogError(problem);
            callback?.Invoke(false);
            return;
        }
        loading = true;
        socialGpgsImplementor.LoadScores(id, type, timeScope, AnyCount, loaded =>
        {
            if (loaded is { Length: > 0 })
                take(loaded);
            else
                End(false, callback);
        });
    }

    private void End(bool isLoaded, Action<bool>? callback)
    {
        loading = false;
        callback?.Invoke(isLoaded);
    }

    private static NotImplementedException Unknown() => new("The service chooses by its type and time alone.");
}
