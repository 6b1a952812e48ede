using System.Globalization;
using Modules.Corvex.Java;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

// The desktop's game services. They always answer; without a network, that they cannot.

/// <summary>Account, achievements and scores.</summary>
internal sealed class NativeSocial(NativeHost host)
{
    /// <summary>One player for the whole program.</summary>
    public static bool IsSignedIn { get; set; }

    static NativeSocial() => Runtime.AlsoReset(static () => IsSignedIn = false);

    private static bool IsThere => IsSignedIn && Network.IsReachable;

    public void ZorlSocialGPGSInit(string? webClientId) { }

    public void ZorlSocialGPGSSignOut() => IsSignedIn = false;

    /// <summary>No server would accept one.</summary>
    public string ZorlSocialGPGSGetServerAuthCode() => "";

    /// <summary>Whoever signs in gives them all.</summary>
    public bool ZorlSocialGPGSHasPermission(int permission) => IsSignedIn;

    public void ZorlSocialGPGSRequestPermission(int permission, JavaProxy callback) => host.Report(callback, IsSignedIn);

    public void ZorlSocialGPGSUnlockAchievement(string id, JavaProxy callback) =>
        host.Report(callback, IsThere && GameAccount.Change(account => account.Unlocked.TryAdd(id, Time.UtcNow)));

    public void ZorlSocialGPGSLoadAchievements(JavaProxy callback)
    {
        var all = GameAccount.Read().Unlocked.Select(static one => new NativeAchievement { id = one.Key, name = one.Key, lastUpdatedTimestamp = Milliseconds(one.Value) });
        host.Report(callback, IsThere ? NativeText.Write(all) : "");
    }

    public void ZorlSocialGPGSSubmitScore(long score, string board, JavaProxy callback) =>
        host.Report(
            callback,
            IsThere && GameAccount.Change(account => account.Scores[board] = Math.Max(score, account.Scores.GetValueOrDefault(board, long.MinValue)))
        );

    /// <summary>Nobody else plays on this machine: the player is the first of every board.</summary>
    public void ZorlSocialGPGSLoadScores(string board, int type, int timeSpan, int rowCount, JavaProxy callback)
    {
        if (!IsThere || !GameAccount.Read().Scores.TryGetValue(board, out long best))
        {
            host.Report(callback, "");
            return;
        }
        var score = new NativeScore(best, Milliseconds(Time.UtcNow), best.ToString(CultureInfo.InvariantCulture), Installation.Id, 1);
        host.Report(callback, NativeText.Write(type == (int)LeaderboardType.CurrentPlayer ? score : new[] { score }));
    }

    public void ZorlSocialGPGSShowAchievementsUI() => Show("ACHIEVEMENTS", GameAccount.Read().Unlocked.Keys);

    public void ZorlSocialGPGSShowLeaderboardUI() => Show("BEST SCORES", GameAccount.Read().Scores.Select(static one => $"{one.Key}: {one.Value}"));

    private static void Show(string title, IEnumerable<string> lines)
    {
        string text = string.Join('\n', lines);
        MainThread.Post(() => Dialog.Ask(title, text.Length > 0 ? text : "There are none yet.", new DialogAnswer("OK", IsMain: true)).CanBeLeft = true);
    }

    private static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;
}

/// <summary>The player himself.</summary>
internal sealed class NativeLocalUser(NativeHost host)
{
    public bool ZorlLocalUserGPGSIsAuthenticated() => NativeSocial.IsSignedIn;

    public bool ZorlLocalUserGPGSIsUnderage() => false;

    public void ZorlLocalUserGPGSAuthenticate(JavaProxy callback)
    {
        NativeSocial.IsSignedIn |= Network.IsReachable;
        host.Report(callback, NativeSocial.IsSignedIn);
    }

    public string ZorlLocalUserGPGSGetCurrentPlayerJSON() => NativeText.Write(new NativeUserProfile { id = Installation.Id, displayName = "Player" });
}

/// <summary>His game in the cloud.</summary>
internal sealed class NativeSavedGames(NativeHost host)
{
    private JavaProxy? saved;
    private JavaProxy? loaded;

    /// <summary>The copy that this device has seen last.</summary>
    private int edition;

    /// <summary>The last save could not be written. Until one is, nobody hears of the older game: it would take the newer one's place.</summary>
    private bool isFull;

    public void ZorlSavedGamesGPGSInit() { }

    public void ZorlSavedGamesGPGSSetCallbacks(JavaProxy saved, JavaProxy loaded) => (this.saved, this.loaded) = (saved, loaded);

    public void ZorlSavedGamesGPGSSaveGameProgress(string json)
    {
        bool isNewest = Network.IsReachable && GameAccount.Read().Edition == edition;
        bool isSaved = isNewest && GameAccount.Change(account => (account.SavedGame, account.Edition) = (json, edition + 1));
        isFull = isNewest && !isSaved;
        if (isSaved)
            edition++;
        host.Report(saved, isSaved);
    }

    public void ZorlSavedGamesGPGSLoadGameProgress()
    {
        if (!Network.IsReachable || isFull)
        {
            host.Report(loaded, "");
            return;
        }
        var account = GameAccount.Read();
        edition = account.Edition;
        host.Report(loaded, account.SavedGame);
    }

    public void ZorlSavedGamesGPGSDeleteGameProgress()
    {
        if (Network.IsReachable && GameAccount.Change(static account => (account.SavedGame, account.Edition) = ("", account.Edition + 1)))
            edition = GameAccount.Read().Edition;
    }
}
