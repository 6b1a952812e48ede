using Modules.AppsFlyer;
using Modules.Corvex.Java;
using Modules.Firebase;
using Modules.General;

namespace Tests.Kit;

/// <summary>The two back ends of the statistics, with libraries that a test can read.</summary>
public sealed class BackEndsTest : EngineTest
{
    private readonly Attribution attribution;
    private readonly Analytics analytics = new();
    private readonly List<InitializationStatus> reported = [];

    public BackEndsTest()
    {
        NativeHost.Start();
        attribution = new Attribution(NativeHost.Current!);
        NativeHost.Current!.Register("com.zorllibset.ZorlAppsFlyerManager.ZorlAppsFlyerManager", attribution);
        FirebaseManager.Sdk = analytics;
    }

    /// <summary>The library may answer anything, twice, or not at all.</summary>
    [Theory]
    [InlineData(InitializationStatus.Success, 1, 2)]
    [InlineData(InitializationStatus.Failed, 2)]
    [InlineData(InitializationStatus.Failed, 0)]
    [InlineData(InitializationStatus.Warning, 3)]
    [InlineData(InitializationStatus.None, 77)]
    [InlineData(InitializationStatus.Warning)]
    public void The_attribution_library_is_heard_once(InitializationStatus expected, params int[] answers)
    {
        attribution.Answers = answers;
        var backEnd = new AppsFlyerAnalyticsServiceImplementor(new AppsFlyerSettings("com.a.b", "key", isDebugEnabled: true));
        backEnd.OnServiceInitialized += (_, status) => reported.Add(status);
        backEnd.SetDeviceId("me");
        backEnd.SetUserConsent(false);
        backEnd.Initialize();
        ZorlAppsFlyerManager.Initialize(new AppsFlyerSettings("", ""), "another");
        NativeHost.CatchUp();
        Frames(4, 0.7);
        Assert.Equal([expected], reported);
        backEnd.SendEvent("hello", new OrderedDictionary<string, string> { ["a"] = "1", ["b"] = "2" });
        backEnd.SendEvent("bye");
        Assert.True(SpinWait.SpinUntil(() => attribution.Calls.Count == 4, 5000));
        Assert.Equal(["consent False", "start key me True"], attribution.Calls.Take(2));
        Assert.Equal(["bye 0 null", "hello 2 a=1 b=2"], attribution.Calls.Skip(2).Order());
        if (expected == InitializationStatus.Failed)
            TakeErrors();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_starts_before_the_player_was_asked(bool isAttribution)
    {
        if (isAttribution)
            ZorlAppsFlyerManager.Initialize(new AppsFlyerSettings("", ""), "me");
        else
            FirebaseManager.Initialize(null);
        Assert.True(Application.IsQuitting);
        Assert.Equal("You should call SetUserConsent method before Initialize!", Assert.Single(TakeErrors()));
    }

    /// <summary>A player whose system lacks the library plays all the same.</summary>
    [Fact]
    public void The_start_does_not_wait_for_a_library_that_is_not_there()
    {
        analytics.IsMissing = true;
        var backEnd = new FirebaseAnalyticsServiceImplementor();
        backEnd.OnServiceInitialized += (_, status) => reported.Add(status);
        backEnd.SetDeviceId("me");
        Assert.Throws<DllNotFoundException>(() => backEnd.SetUserConsent(true));
        InGame(() =>
        {
            backEnd.Initialize();
            return 0;
        });
        FramesUntil(() => reported.Count > 0);
        Assert.NotEmpty(TakeErrors());
        Assert.False(Application.IsQuitting);
    }

    /// <summary>A game that sends no events still has its crashes counted, and a refusal holds in any case.</summary>
    [Theory]
    [InlineData(false, "Available")]
    [InlineData(true, "Available")]
    [InlineData(false, "UnavailableOther")]
    [InlineData(false, null)]
    public void The_analytics_library_starts_in_any_case(bool sendsEvents, string? state)
    {
        analytics.State = state;
        var backEnd = new FirebaseAnalyticsServiceImplementor(sendsEvents ? Settings() : null);
        backEnd.OnServiceInitialized += (_, status) => reported.Add(status);
        backEnd.SetDeviceId("me");
        backEnd.SetUserConsent(false);
        InGame(() =>
        {
            backEnd.Initialize();
            return 0;
        });
        FramesUntil(() => reported.Count > 0);
        Assert.Equal([InitializationStatus.Success], reported);
        Assert.Equal(state == "Available" ? 0 : 1, TakeErrors().Count);
        backEnd.SendEvent("level_start", new Dictionary<string, string> { ["level_number"] = "3" });
        if (sendsEvents)
            Assert.True(SpinWait.SpinUntil(() => analytics.Calls.Count >= 3, 20_000));
        else
        {
            // On a busy computer the delivery begins late, and must not end in the next test.
            using var turn = new ManualResetEventSlim();
            ThreadPool.QueueUserWorkItem(_ => turn.Set());
            turn.Wait(5000);
            Thread.Sleep(10);
        }
        Assert.Equal(sendsEvents ? ["collects False", "user me", "level_start level_number=3"] : ["collects False", "user me"], analytics.Calls);
    }

    private ZorlFirebaseSettings Settings()
    {
        string content = Directory.CreateDirectory(Path.Combine(Folder, "content")).FullName;
        File.WriteAllText(Path.Combine(content, "ZorlFirebaseSettings.yaml"), "!ZorlFirebaseSettings\nshouldSendGameAnalytics: yes");
        ContentFolder.Root = content;
        return ZorlFirebaseSettings.Instance;
    }

    private sealed class Attribution(NativeHost host)
    {
        public List<string> Calls { get; } = [];
        public int[] Answers { get; set; } = [];

        public void ZorlAppsFlyerSetUserConsent(bool consent) => Note($"consent {consent}");

        public void ZorlAppsFlyerInit(string key, string deviceId, bool isDebug, JavaProxy started, JavaProxy conversion)
        {
            Note($"start {key} {deviceId} {isDebug}");
            foreach (int answer in Answers)
                host.Report(started, answer, "so it is");
        }

        public void ZorlAppsFlyerLogRichEvent(string name, int count, string[]? keys, string[]? values) =>
            Note($"{name} {count} {(keys is null ? "null" : string.Join(' ', keys.Zip(values!, static (key, value) => $"{key}={value}")))}");

        private void Note(string call)
        {
            lock (Calls)
                Calls.Add(call);
        }
    }

    private sealed class Analytics : IFirebaseSdk
    {
        public List<string> Calls { get; } = [];
        public string? State { get; set; }
        public bool IsMissing { get; set; }

        public bool IsAnalyticsCollectionEnabled
        {
            set => Note($"collects {value}");
        }

        public bool IsVerbose { set { } }

        public Task<string> CheckAndFixDependencies() =>
            IsMissing ? throw new DllNotFoundException()
            : State is null ? new TaskCompletionSource<string>().Task
            : Task.FromResult(State);

        public void LogEvent(string eventName, IReadOnlyDictionary<string, object> parameters) =>
            Calls.Add(string.Join(' ', [eventName, .. parameters.Select(static one => $"{one.Key}={one.Value}")]));

        public void SetUserProperty(string name, string value) { }

        public void SetCurrentScreen(string screenName, string screenClass) { }

        public void SetUserId(string userId) => Note($"user {userId}");

        public void SetCrashKey(string key, string value) { }

        public void SetCrashUserId(string userId) { }

        public void RecordException(Exception exception) { }

        private void Note(string call)
        {
            if (IsMissing)
                throw new DllNotFoundException();
            Calls.Add(call);
        }
    }
}
