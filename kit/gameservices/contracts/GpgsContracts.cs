namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>The game's account with the store's game services.</summary>
public interface IGpgsSettings
{
    bool IsGpgsEnabled { get; }

    string AppId { get; }

    /// <summary>For which a server's sign-in code is asked; empty for none.</summary>
    string WebClientId { get; }
}

public enum GooglePermission
{
    Profile = 0,
    DriveAppFolder = 1,
    GamesLite = 2,
}

public enum LeaderboardType
{
    /// <summary>The player's own place alone.</summary>
    CurrentPlayer = 0,

    /// <summary>The places around him.</summary>
    Centered = 1,
    Top = 2,
}

/// <summary>Since when scores count, as the native side numbers it.</summary>
public enum LeaderboardTimeSpan
{
    Daily = 0,
    Weekly = 1,
    AllTime = 2,
}

/// <summary>What is loaded where nobody says otherwise.</summary>
public record struct LeaderboardConfiguration(LeaderboardType leaderboardType, TimeScope timeScope, int rowCount);

public interface ISocialGpgs : ISocialPlatform
{
    bool IsRequestedAuthCode { get; }

    LeaderboardConfiguration LeaderboardConfiguration { get; set; }

    void Activate();

    void SignOut();

    string GetServerAuthCode();

    bool HasPermission(GooglePermission permission);

    void RequestPermission(GooglePermission permission, Action<bool>? callback);

    void LoadScores(string leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope, int rowCount, Action<IScore[]?>? callback);
}

public interface IUserProfileGpgs : IUserProfile;

public interface ILocalUserGpgs : IUserProfileGpgs, ILocalUser;

public interface IAchievementGpgs : IAchievement, IAchievementDescription
{
    /// <summary>It is reached in steps.</summary>
    bool IsIncremental { get; }
}

public interface ILeaderboardGpgs : ILeaderboard
{
    LeaderboardType LeaderboardType { get; set; }

    void LoadLocalUserScore(Action<bool>? callback);
}

public interface IScoreGpgs : IScore;

/// <summary>The player's progress in the cloud: values by key, written and read as a whole.</summary>
public interface ISavedGamesGpgs
{
    /// <summary>A load is over: true where it brought something.</summary>
    event Action<bool>? OnProgressLoad;

    event Action<bool>? OnProgressSaved;

    bool IsAuthenticated { get; }

    bool IsLoaded { get; }

    void Initialize();

    void SetBool(string key, bool value, bool shouldSaveImmediately);

    void SetFloat(string key, float value, bool shouldSaveImmediately);

    void SetDouble(string key, double value, bool shouldSaveImmediately);

    void SetInt(string key, int value, bool shouldSaveImmediately);

    void SetDateTime(string key, DateTime value, bool shouldSaveImmediately);

    void SetString(string key, string value, bool shouldSaveImmediately);

    bool GetBool(string key, bool defaultValue);

    float GetFloat(string key, float defaultValue);

    double GetDouble(string key, double defaultValue);

    int GetInt(string key, int defaultValue);

    DateTime GetDateTime(string key, DateTime defaultValue);

    string? GetString(string key, string? defaultValue);

    bool HasKey(string key);

    void DeleteKey(string key);

    void DeleteAll();

    void Save();

    void LoadGameProgress();

    /// <summary>Deletes the copy in the cloud. What is here stays.</summary>
    void DeleteGameProgress();
}
