using Microsoft.AspNetCore.Http;
using Modules.AppsFlyer;
using Modules.Corvex.Java;
using Modules.General;
using Server;

namespace Tests;

/// <summary>Whatever the world outside answers, or does not: the player gets his game.</summary>
public sealed class StartTest : EngineTest
{
    private const double FrameSeconds = 1 / 60.0;

    /// <summary>Keys of what the start remembers.</summary>
    private static readonly string[] remembered =
    [
        "ab_service_data_storage", "ab_test_manifest_storage", "app.sampling.new", "analytics_event_cache", "analytics_property_cache",
        "scheduled_notifications", "last_real_utc_time",
    ];

    private readonly LocalServer server = new();

    public enum World
    {
        /// <summary>As this copy is: nobody is asked.</summary>
        NoServers,
        NoNetwork,
        GoodServers,
        SilentServers,
        BrokenServers,
        ServersThatTalkNonsense,
        LateServers,
        SilentLibraries,
        LateLibraries,
        LibrariesThatAnswerTwice,
        LibrariesThatTalkNonsense,
        DamagedMemory,
        SilenceEverywhere,
    }

    /// <param name="seconds">That the start may wait, beside its work. What is outside has two seconds for each answer.</param>
    [Theory]
    [InlineData(World.NoServers, 0.3)]
    [InlineData(World.NoNetwork, 0.3)]
    [InlineData(World.GoodServers, 3)]
    [InlineData(World.SilentServers, 4)]
    [InlineData(World.BrokenServers, 4)]
    [InlineData(World.ServersThatTalkNonsense, 3)]
    [InlineData(World.LateServers, 4)]
    [InlineData(World.SilentLibraries, 3)]
    [InlineData(World.LateLibraries, 3)]
    [InlineData(World.LibrariesThatAnswerTwice, 0.3)]
    [InlineData(World.LibrariesThatTalkNonsense, 0.3)]
    [InlineData(World.DamagedMemory, 0.3)]
    [InlineData(World.SilenceEverywhere, 6)]
    public void The_game_begins_in_any_world(World world, double seconds)
    {
        CustomPrefs.SetBool("was_privacy_popups_shown", true);
        Assert.InRange(Start(world), 0, seconds);
        Assert.NotNull(Services.AdvertisingManager);
        Assert.True(Services.AbTestService!.IsReady);
        if (world is not (World.NoServers or World.NoNetwork or World.GoodServers))
            TakeErrors();
    }

    /// <summary>The player's own time for his two answers counts for nothing.</summary>
    [Theory]
    [InlineData(World.NoNetwork)]
    [InlineData(World.SilenceEverywhere)]
    public void So_does_the_first_one(World world)
    {
        Start(world);
        Assert.True(CustomPrefs.GetBool("was_privacy_popups_shown"));
        TakeErrors();
    }

    [Fact]
    public void Without_the_game_s_scene_the_title_says_that_there_is_nothing_to_play()
    {
        string real = ContentFolder.Root, damaged = Directory.CreateDirectory(Path.Combine(Folder, "content", "Scenes")).Parent!.FullName;
        foreach (string part in Directory.GetFileSystemEntries(real).Append(Path.Combine(real, "Scenes", "Title.yaml")).Append(Path.Combine(real, "Scenes", "Parts")))
            if (Path.GetFileName(part) != "Scenes")
                File.CreateSymbolicLink(Path.Combine(damaged, Path.GetRelativePath(real, part)), part);
        File.WriteAllText(Path.Combine(damaged, "Scenes", "Game.yaml"), "GameManager: { gameRoot: Wor");
        ContentFolder.Root = damaged;
        Assets.Load<SceneObject>("Scenes/Title")!.Copy();
        FramesUntil(static () => Dialog.IsAnyThere);
        Assert.Contains(TakeErrors(), static error => error.Contains("Game.yaml", StringComparison.Ordinal));
    }

    protected override void CleanUp()
    {
        server.Dispose();
        // Whoever still waits hears now that nobody is there, and not in the next test.
        for (int i = 0; i < 20; i++)
        {
            Thread.Sleep(5);
            MainThread.RunPosted();
        }
        if (server.Instead is not null)
            TakeErrors();
    }

    /// <returns>Seconds from the first service to the game.</returns>
    private double Start(World world)
    {
        SetUp(world);
        double begun = double.NaN;
        InitializationQueue.Instance.OnServicePreInit += _ => begun = double.IsNaN(begun) ? Time.UnscaledNow : begun;
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        var patience = System.Diagnostics.Stopwatch.StartNew();
        double last = 0;
        while (GameManager.InstanceIfExist?.Sequencer is null)
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60, $"The game never begins in a world with {world}.");
            AnswerDialog();
            NativeHost.CatchUp();
            // Servers take real time, so the game's clock must not run ahead of it.
            double now = patience.Elapsed.TotalSeconds;
            bool isWaiting = now - last < FrameSeconds;
            Frame(FrameSeconds);
            if (isWaiting)
                Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds - (now - last)));
            last = patience.Elapsed.TotalSeconds;
        }
        return Time.UnscaledNow - begun;
    }

    private void SetUp(World world)
    {
        Network.Pretended = world != World.NoNetwork;
        bool hasServers = world
            is World.NoNetwork or World.GoodServers or World.SilentServers or World.BrokenServers or World.ServersThatTalkNonsense or World.LateServers or World.SilenceEverywhere;
        if (hasServers)
            ServerSettings.Instance.UseOne(server.Address);
        server.Instead = world switch
        {
            World.SilentServers or World.SilenceEverywhere => static (context, _) => Task.Delay(Timeout.Infinite, context.RequestAborted),
            World.LateServers => static async (context, answer) =>
            {
                await Task.Delay(3000, context.RequestAborted);
                await answer();
            }
            ,
            World.BrokenServers => static (context, _) =>
            {
                context.Response.StatusCode = 500;
                return Task.CompletedTask;
            }
            ,
            World.ServersThatTalkNonsense => static (context, _) => context.Response.WriteAsync("""{"config":{"data":{"price":{"a":[}]"""),
            _ => null,
        };
        int[]? answers = world switch
        {
            World.SilentLibraries or World.SilenceEverywhere => [],
            World.LateLibraries => [5000],
            World.LibrariesThatAnswerTwice => [0, 0],
            World.LibrariesThatTalkNonsense => [0],
            _ => null,
        };
        if (answers is not null)
        {
            NativeHost.Start();
            var library = new Library(NativeHost.Current!, answers, world == World.LibrariesThatTalkNonsense ? 99 : 1);
            NativeHost.Current!.Register("com.zorllibset.ZorlAppsFlyerManager.ZorlAppsFlyerManager", library);
            NativeHost.Current!.Register("com.zorllibset.ZorlEeaLocationManager.ZorlEeaLocationManager", library);
        }
        if (world == World.DamagedMemory)
            foreach (string key in remembered)
                Preferences.Set(key, "{\"half\":");
    }

    private static void AnswerDialog()
    {
        var dialogs = new List<Dialog>();
        Engine.World.All(dialogs);
        var answers = new List<Button>();
        dialogs.Find(static one => !one.IsClosing)?.GetBelow(answers);
        answers.Find(static one => one.GetBelow<Label>()?.Text == "ACCEPT")?.Click();
    }

    /// <summary>Answers as often and as late as it is told, in milliseconds.</summary>
    private sealed class Library(NativeHost host, int[] answers, int status)
    {
        public void ZorlAppsFlyerSetUserConsent(bool isConsentAvailable) { }

        public void ZorlAppsFlyerInit(string developerKey, string deviceId, bool isDebug, JavaProxy trackingStarted, JavaProxy conversionData) =>
            Answer(() => host.Report(trackingStarted, status, ""));

        public void ZorlAppsFlyerLogRichEvent(string eventName, int count, string[]? keys, string[]? values) { }

        public string? ZorlAppsFlyerGetUserID() => null;

        public string? ZorlAppsFlyerGetCampaignName() => null;

        public void ZorlEEALocationManagerRequestLocation(string publisherId, float maxSeconds, JavaProxy callback) => Answer(() => host.Report(callback, true));

        private void Answer(Action report)
        {
            foreach (int delay in answers)
                if (delay == 0)
                    report();
                else
                    _ = Task.Delay(delay).ContinueWith(_ => report(), TaskScheduler.Default);
        }
    }
}
