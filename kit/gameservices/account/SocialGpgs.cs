using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>
/// The store's game services: account, achievements and leaderboards. What they answer comes on the native side's thread:
/// whoever touches the game then goes through the scheduler.
/// </summary>
public sealed class SocialGpgs(ILocalUserGpgs localUser, IGpgsSettings? settings) : ISocialGpgs
{
    private readonly string? webClientId = settings?.WebClientId is { Length: > 0 } id ? id : null;

    public ILocalUser localUser { get; } = localUser;

    public bool IsRequestedAuthCode => webClientId is not null;

    public LeaderboardConfiguration LeaderboardConfiguration { get; set; }

    // ---- the account

    public void Activate()
    {
        CustomDebug.Log("Activate social for Android");
        Social.Active = this;
        Call("ZorlSocialGPGSInit", webClientId);
    }

    public void SignOut() => Call("ZorlSocialGPGSSignOut");

    public string GetServerAuthCode() => IsRequestedAuthCode ? Ask<string>("ZorlSocialGPGSGetServerAuthCode") ?? "" : "";

    public bool HasPermission(GooglePermission permission) => Ask<bool>("ZorlSocialGPGSHasPermission", (int)permission);

    public void RequestPermission(GooglePermission permission, Action<bool>? callback) =>
        Call("ZorlSocialGPGSRequestPermission", (int)permission, ZorlAndroidJavaCallback.ProxyCallback(callback, -1));

    // Players sign in through the local user, and the service knows of no others.

    public void LoadUsers(string[] userIDs, Action<IUserProfile[]?>? callback) { }

    public void Authenticate(ILocalUser user, Action<bool>? callback) { }

    public void Authenticate(ILocalUser user, Action<bool, string>? callback) { }

    public void LoadFriends(ILocalUser user, Action<bool>? callback) { }

    // ---- achievements

    /// <summary>Only what is complete can be told.</summary>
    public void ReportProgress(string achievementID, double progress, Action<bool>? callback)
    {
        if (progress == 100)
            Call("ZorlSocialGPGSUnlockAchievement", achievementID, ZorlAndroidJavaCallback.ProxyCallback(callback, -1));
        else
            callback?.Invoke(false);
    }

    public void LoadAchievementDescriptions(Action<IAchievementDescription[]?>? callback) => Load(callback);

    public void LoadAchievements(Action<IAchievement[]?>? callback) => Load(callback);

    public IAchievement CreateAchievement() => new AchievementGpgs(this);

    public void ShowAchievementsUI() => Call("ZorlSocialGPGSShowAchievementsUI");

    // ---- scores

    public void ReportScore(long score, string board, Action<bool>? callback) =>
        Call("ZorlSocialGPGSSubmitScore", score, board, ZorlAndroidJavaCallback.ProxyCallback(callback, -1));

    public void LoadScores(string leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope, int rowCount, Action<IScore[]?>? callback)
    {
        if (callback is null)
            return;
        var span = timeScope switch
        {
            TimeScope.Today => LeaderboardTimeSpan.Daily,
            TimeScope.Week => LeaderboardTimeSpan.Weekly,
            _ => LeaderboardTimeSpan.AllTime,
        };
        var answer = ZorlAndroidJavaCallback.ProxyCallback((string json) => callback(Read(json)), -1);
        Call("ZorlSocialGPGSLoadScores", leaderboardID, (int)leaderboardType, (int)span, rowCount, answer);

        IScore[]? Read(string json)
        {
            // The player's own score comes alone.
            var all = leaderboardType != LeaderboardType.CurrentPlayer ? NativeText.Read<NativeScore[]>(json) : NativeText.Read<NativeScore?>(json) is { } own ? [own] : null;
            return all is null ? null : [.. all.Select(score => new ScoreGpgs(leaderboardID, score, this))];
        }
    }

    public void LoadScores(string leaderboardID, Action<IScore[]?>? callback)
    {
        var (type, scope, count) = LeaderboardConfiguration;
        LoadScores(leaderboardID, type, scope, count, callback);
    }

    public void LoadScores(ILeaderboard board, Action<bool>? callback) => board.LoadScores(callback);

    public bool GetLoading(ILeaderboard board) => board.loading;

    public ILeaderboard CreateLeaderboard() => new LeaderboardGpgs(LeaderboardConfiguration.leaderboardType, LeaderboardConfiguration.timeScope, this);

    public void ShowLeaderboardUI() => Call("ZorlSocialGPGSShowLeaderboardUI");

    private void Load(Action<AchievementGpgs[]?>? callback)
    {
        if (callback is not null)
            Call("ZorlSocialGPGSLoadAchievements", ZorlAndroidJavaCallback.ProxyCallback((string json) => callback(Read(json)), -1));

        AchievementGpgs[]? Read(string json) => NativeText.Read<NativeAchievement[]>(json) is { Length: > 0 } all ? [.. all.Select(one => new AchievementGpgs(one, this))] : null;
    }

    private static void Call(string method, params object?[] arguments) => ZorlAndroidJavaSingletone<ZorlSocialGPGS>.CallStatic(method, arguments);

    private static T? Ask<T>(string method, params object?[] arguments) => ZorlAndroidJavaSingletone<ZorlSocialGPGS>.CallStatic<T>(method, arguments);

    /// <summary>Names the native class.</summary>
    private sealed class ZorlSocialGPGS;
}
