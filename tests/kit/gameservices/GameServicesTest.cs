using Modules.Corvex.Java;
using Modules.General;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.GooglePlayGameServices;

namespace Tests.Kit.GameServices;

public sealed class GameServicesTest : EngineTest
{
    public GameServicesTest() => Network.Pretended = true;

    private static ISocialGpgs Service => GpgsManager.SocialGpgs;

    private static ISavedGamesGpgs Saves => GpgsManager.SavedGamesGpgs;

    [Fact]
    public void What_a_signed_in_player_has_done_is_known()
    {
        SignIn();
        Assert.Equal(("Player", true), (GpgsManager.LocalUserGpgs.userName, GpgsManager.LocalUserGpgs.authenticated));
        Service.Activate();
        Assert.Same(Service, Social.Active);

        Assert.Equal([false, true], Hear<bool>(heard => Service.ReportProgress("first-shower", 99.9, heard), heard => Service.ReportProgress("first-shower", 100, heard)));
        Assert.Equal(["first-shower"], Hear<IAchievement[]?>(heard => Service.LoadAchievements(heard))[0]!.Select(static one => one.id));

        Hear<bool>(heard => Service.ReportScore(700, "coins", heard), heard => Service.ReportScore(300, "coins", heard));
        var board = Service.CreateLeaderboard()!;
        (board.id, ((ILeaderboardGpgs)board).LeaderboardType) = ("coins", LeaderboardType.Top);
        Assert.Equal([true], Hear<bool>(board.LoadScores));
        Assert.Equal((700, 700, false), (board.scores![0].value, board.localUserScore!.value, board.loading));
    }

    [Theory]
    [InlineData(AchievementType.Incremental, AchievementState.Revealed, 3, 4, 75)]
    [InlineData(AchievementType.Incremental, AchievementState.Revealed, 3, 0, 0)]
    [InlineData(AchievementType.Standart, AchievementState.Unlocked, 0, 0, 100)]
    [InlineData(AchievementType.Standart, AchievementState.Revealed, 0, 0, 0)]
    public void An_achievement_knows_how_far_it_is(AchievementType type, AchievementState state, int steps, int all, double percent) =>
        Assert.Equal(percent, new AchievementGpgs(new NativeAchievement { type = type, state = state, currentSteps = steps, totalSteps = all }, null).percentCompleted);

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{ \"score\": ")]
    [InlineData("[{ \"score\": \"many\", \"xpValue\": \"many\" }]")]
    public void Whoever_waits_hears_also_that_an_answer_is_none(string answer)
    {
        NativeHost.Start();
        NativeHost.Current!.Register("com.zorllibset.ZorlSocialGPGS.ZorlSocialGPGS", new Mumbler(answer));
        var board = new LeaderboardGpgs(LeaderboardType.Top, TimeScope.Today, Service);
        Assert.Equal([false], Hear<bool>(board.LoadScores));
        Assert.False(board.loading);
        Assert.Null(Hear<IAchievement[]?>(heard => Service.LoadAchievements(heard))[0]);
    }

    [Fact]
    public void Values_come_back_from_the_cloud_as_they_went()
    {
        var (yesterday, before) = (new DateTime(2030, 1, 2, 3, 4, 5, DateTimeKind.Utc), Saves);
        before.SetInt("level", 5, shouldSaveImmediately: true);
        Begin();
        before.SetFloat("volume", 0.5f, false);
        before.SetBool("sound", true, false);
        before.SetString("name", "Ann", false);
        before.SetDateTime("seen", yesterday, shouldSaveImmediately: true);
        Settle();
        before.SetInt("level", 6, false);
        before.LoadGameProgress();
        Settle();
        Assert.Equal(
            (5, 0.5f, true, "Ann", yesterday),
            (Saves.GetInt("level", 0), Saves.GetFloat("volume", 0), Saves.GetBool("sound", false), Saves.GetString("name", null), Saves.GetDateTime("seen", default))
        );
        Assert.Equal(("5", 0, 7), (Saves.GetString("level", null), Saves.GetInt("name", 0), Saves.GetInt("none", 7)));
    }

    [Fact]
    public void A_newer_game_of_another_device_is_not_overwritten()
    {
        Begin();
        Saves.SetInt("level", 5, shouldSaveImmediately: true);
        Settle();
        GameAccount.SaveElsewhere("""{ "level": 9 }""");
        Saves.SetInt("level", 6, shouldSaveImmediately: true);
        Settle();
        Assert.Equal((9, true), (Saves.GetInt("level", 0), Saves.IsLoaded));
        Saves.SetInt("level", 10, shouldSaveImmediately: true);
        Settle();
        Assert.Contains("10", GameAccount.Read().SavedGame);
    }

    [Fact]
    public void What_is_played_without_a_network_is_saved_later()
    {
        Begin();
        Saves.SetInt("level", 5, shouldSaveImmediately: true);
        Settle();
        Network.Pretended = false;
        Saves.SetInt("level", 6, shouldSaveImmediately: true);
        Settle();
        Assert.Equal(6, Saves.GetInt("level", 0));
        Network.Pretended = true;
        Frames(12, seconds: 1);
        Settle();
        Assert.Contains("6", GameAccount.Read().SavedGame);
    }

    /// <summary>Nobody has answered, which is no word about the cloud; an empty answer is one.</summary>
    [Theory]
    [InlineData(false, "50, 1")]
    [InlineData(true, "0, 1")]
    public void Asking_without_a_network_loses_nothing(bool isReachable, string saved)
    {
        Begin();
        Saves.SetInt("level", 50, shouldSaveImmediately: true);
        Settle();
        if (isReachable)
            Saves.DeleteGameProgress();
        Network.Pretended = isReachable;
        Saves.LoadGameProgress();
        Network.Pretended = true;
        Settle();
        Saves.SetInt("music", 1, shouldSaveImmediately: true);
        Settle();
        Saves.LoadGameProgress();
        Settle();
        Assert.Equal(saved, $"{Saves.GetInt("level", 0)}, {Saves.GetInt("music", 0)}");
    }

    /// <summary>Whoever wins an achievement goes on playing, and his game is saved when there is room again.</summary>
    [Fact]
    public void A_full_disk_is_a_refused_save()
    {
        Begin();
        Saves.SetInt("level", 5, shouldSaveImmediately: true);
        Settle();
        string draft = Directory.CreateDirectory(Path.Combine(Folder, "game-services.json.new")).FullName;
        Assert.Equal([false, false], Hear<bool>(heard => Service.ReportProgress("first-shower", 100, heard), heard => Service.ReportScore(7, "coins", heard)));
        Saves.SetInt("level", 6, shouldSaveImmediately: true);
        Settle();
        Assert.Equal(6, Saves.GetInt("level", 0));
        Directory.Delete(draft);
        Frames(12, seconds: 1);
        Settle();
        Assert.Contains("6", GameAccount.Read().SavedGame);
    }

    [Fact]
    public void A_damaged_account_is_set_aside()
    {
        SignIn();
        Hear<bool>(heard => Service.ReportProgress("first-shower", 100, heard));
        string file = Path.Combine(Folder, "game-services.json");
        File.WriteAllText(file, File.ReadAllText(file)[..^5]);
        Hear<bool>(heard => Service.ReportScore(7, "coins", heard));
        Assert.Equal(7, GameAccount.Read().Scores["coins"]);
        Assert.Contains("first-shower", File.ReadAllText(Directory.GetFiles(Folder, "*.damaged-*").Single()));
    }

    private static void SignIn() => Hear<bool>(GpgsManager.LocalUserGpgs.Authenticate);

    private static void Begin()
    {
        Saves.Initialize();
        Settle();
    }

    /// <summary>All answers have come and are dealt with.</summary>
    private static void Settle()
    {
        for (int i = 0; i < 6; i++)
        {
            NativeHost.CatchUp();
            Frame();
        }
    }

    /// <summary>What the service answers to each question.</summary>
    private static List<T> Hear<T>(params Action<Action<T>>[] questions)
    {
        var answers = new List<T>();
        foreach (var ask in questions)
        {
            ask(answers.Add);
            // An answer may lead to another question.
            for (int i = 0; i < 4; i++)
                NativeHost.CatchUp();
        }
        Assert.Equal(questions.Length, answers.Count);
        return answers;
    }

    private sealed class Mumbler(string answer)
    {
        public void ZorlSocialGPGSLoadScores(string board, int type, int span, int rows, JavaProxy callback) => NativeHost.Current!.Report(callback, answer);

        public void ZorlSocialGPGSLoadAchievements(JavaProxy callback) => NativeHost.Current!.Report(callback, answer);
    }
}
