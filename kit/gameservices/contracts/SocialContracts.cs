namespace Modules.General.Abstraction.GooglePlayGameServices;

// What every game service of a store offers, whoever runs it. Members begin with small letters where games know them so.

public enum UserState
{
    Online = 0,
    OnlineAndAway = 1,
    OnlineAndBusy = 2,
    Offline = 3,
    Playing = 4,
}

public enum UserScope
{
    Global = 0,
    FriendsOnly = 1,
}

public enum TimeScope
{
    Today = 0,
    Week = 1,
    AllTime = 2,
}

/// <summary>Places of a leaderboard, from the first that is wanted.</summary>
public record struct ScoreRange(int from, int count);

public interface IUserProfile
{
    string userName { get; }

    string id { get; }

    bool isFriend { get; }

    UserState state { get; }

    Texture? image { get; }
}

/// <summary>Whoever plays here.</summary>
public interface ILocalUser : IUserProfile
{
    IUserProfile[]? friends { get; }

    bool authenticated { get; }

    bool underage { get; }

    void Authenticate(Action<bool>? callback);

    void Authenticate(Action<bool, string>? callback);

    void LoadFriends(Action<bool>? callback);
}

public interface IAchievement
{
    string id { get; set; }

    double percentCompleted { get; set; }

    bool completed { get; }

    bool hidden { get; }

    DateTime lastReportedDate { get; }

    void ReportProgress(Action<bool>? callback);
}

public interface IAchievementDescription
{
    string id { get; set; }

    string title { get; }

    Texture? image { get; }

    string achievedDescription { get; }

    string unachievedDescription { get; }

    bool hidden { get; }

    int points { get; }
}

public interface IScore
{
    string leaderboardID { get; set; }

    long value { get; set; }

    DateTime date { get; }

    string formattedValue { get; }

    string userID { get; }

    int rank { get; }

    void ReportScore(Action<bool>? callback);
}

public interface ILeaderboard
{
    bool loading { get; }

    string id { get; set; }

    UserScope userScope { get; set; }

    ScoreRange range { get; set; }

    TimeScope timeScope { get; set; }

    IScore? localUserScore { get; }

    uint maxRange { get; }

    IScore[]? scores { get; }

    string title { get; }

    void SetUserFilter(string[] userIDs);

    void LoadScores(Action<bool>? callback);
}

public interface ISocialPlatform
{
    ILocalUser? localUser { get; }

    void LoadUsers(string[] userIDs, Action<IUserProfile[]?>? callback);

    void ReportProgress(string achievementID, double progress, Action<bool>? callback);

    void LoadAchievementDescriptions(Action<IAchievementDescription[]?>? callback);

    void LoadAchievements(Action<IAchievement[]?>? callback);

    IAchievement? CreateAchievement();

    void ReportScore(long score, string board, Action<bool>? callback);

    void LoadScores(string leaderboardID, Action<IScore[]?>? callback);

    ILeaderboard? CreateLeaderboard();

    void ShowAchievementsUI();

    void ShowLeaderboardUI();

    void Authenticate(ILocalUser user, Action<bool>? callback);

    void Authenticate(ILocalUser user, Action<bool, string>? callback);

    void LoadFriends(ILocalUser user, Action<bool>? callback);

    void LoadScores(ILeaderboard board, Action<bool>? callback);

    bool GetLoading(ILeaderboard board);
}

/// <summary>The game service in use.</summary>
public static class Social
{
    static Social() => Runtime.AlsoReset(static () => Active = null);

    public static ISocialPlatform? Active { get; set; }
}
