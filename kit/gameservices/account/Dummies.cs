using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

// For builds of other stores: everything answers at once, and there is nothing.

public sealed class SocialGpgsDummy : ISocialGpgs
{
    public ILocalUser? localUser => null;

    public bool IsRequestedAuthCode => false;

    public LeaderboardConfiguration LeaderboardConfiguration { get; set; }

    public void Activate() { }

    public void SignOut() { }

    public string GetServerAuthCode() => "";

    public bool HasPermission(GooglePermission permission) => false;

    public void RequestPermission(GooglePermission permission, Action<bool>? callback) => callback?.Invoke(false);

    public void LoadUsers(string[] userIDs, Action<IUserProfile[]?>? callback) => callback?.Invoke(null);

    public void ReportProgress(string achievementID, double progress, Action<bool>? callback) => callback?.Invoke(false);

    public void LoadAchievementDescriptions(Action<IAchievementDescription[]?>? callback) => callback?.Invoke(null);

    public void LoadAchievements(Action<IAchievement[]?>? callback) => callback?.Invoke(null);

    public IAchievement? CreateAchievement() => null;

    public void ReportScore(long score, string board, Action<bool>? callback) => callback?.Invoke(false);

    public void LoadScores(string leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope, int rowCount, Action<IScore[]?>? callback) => callback?.Invoke(null);

    public void LoadScores(string leaderboardID, Action<IScore[]?>? callback) => callback?.Invoke(null);

    public void LoadScores(ILeaderboard board, Action<bool>? callback) => callback?.Invoke(false);

    public ILeaderboard? CreateLeaderboard() => null;

    public bool GetLoading(ILeaderboard board) => false;

    public void ShowAchievementsUI() { }

    public void ShowLeaderboardUI() { }

    public void Authenticate(ILocalUser user, Action<bool>? callback) => callback?.Invoke(false);

    public void Authenticate(ILocalUser user, Action<bool, string>? callback) => callback?.Invoke(false, "");

    public void LoadFriends(ILocalUser user, Action<bool>? callback) => callback?.Invoke(false);
}

public sealed class LocalUserGpgsDummy : ILocalUserGpgs
{
    public string userName => "";

    public string id => "";

    public bool isFriend => false;

    public UserState state => UserState.Offline;

    public Texture? image => null;

    public IUserProfile[]? friends => null;

    public bool authenticated => false;

    public bool underage => false;

    public void Authenticate(Action<bool>? callback) => callback?.Invoke(false);

    public void Authenticate(Action<bool, string>? callback) => callback?.Invoke(false, "");

    public void LoadFriends(Action<bool>? callback) => callback?.Invoke(false);
}

public sealed class SavedGamesGpgsDummy : ISavedGamesGpgs
{
    public event Action<bool>? OnProgressLoad { add { } remove { } }
    public event Action<bool>? OnProgressSaved { add { } remove { } }

    public bool IsAuthenticated => false;

    public bool IsLoaded => false;

    public void Initialize() { }

    public void SetBool(string key, bool value, bool shouldSaveImmediately) { }

    public void SetFloat(string key, float value, bool shouldSaveImmediately) { }

    public void SetDouble(string key, double value, bool shouldSaveImmediately) { }

    public void SetInt(string key, int value, bool shouldSaveImmediately) { }

    public void SetDateTime(string key, DateTime value, bool shouldSaveImmediately) { }

    public void SetString(string key, string value, bool shouldSaveImmediately) { }

    // Not the default: callers of old rely on it.

    public bool GetBool(string key, bool defaultValue) => false;

    public float GetFloat(string key, float defaultValue) => 0;

    public double GetDouble(string key, double defaultValue) => 0;

    public int GetInt(string key, int defaultValue) => 0;

    public DateTime GetDateTime(string key, DateTime defaultValue) => DateTime.MinValue;

    public string? GetString(string key, string? defaultValue) => null;

    public bool HasKey(string key) => false;

    public void DeleteKey(string key) { }

    public void DeleteAll() { }

    public void Save() { }

    public void LoadGameProgress() { }

    public void DeleteGameProgress() { }
}
