using Modules.Analytics;
using Modules.General;

namespace Tests.Kit;

/// <summary>The way of an event from its sender to the back ends.</summary>
public sealed class AnalyticsTest : EngineTest
{
    private readonly BackEnd first = new First();
    private readonly BackEnd second = new Second();

    public AnalyticsTest()
    {
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        Services.CreateServiceSingleton<IAnalyticsManagerSettings, AnalyticsManagerSettings>(new AnalyticsManagerSettings { Services = [first, second] });
    }

    [Fact]
    public void What_is_sent_too_early_waits_for_another_run_and_comes_in_its_order()
    {
        var early = new AnalyticsManager();
        early.SendEvent("a", new Dictionary<string, string> { ["x"] = "1" });
        early.SendEvent(typeof(Second), "b");
        early.SendEvent([typeof(First), typeof(string)], "c");
        early.SendEvent((IReadOnlyList<Type>?)null, "nobody");
        early.SetUserProperty("hair", "red");

        var late = new AnalyticsManager();
        Start(late);
        late.SendEvent("d");
        Assert.Equal(["a x=1", "c", "d"], first.Heard);
        Assert.Equal(["a x=1", "b", "d"], second.Heard);
        Assert.False(CustomPrefs.HasKey("analytics_event_cache"));
        Assert.True(CustomPrefs.HasKey("analytics_property_cache"));
        late.SetUserProperty(typeof(First), "hat", "none");
        Assert.Equal(["hair is red", "hat is none"], first.Heard.Skip(3));
        Assert.Equal(["hair is red"], second.Heard.Skip(3));
    }

    [Theory]
    [InlineData("nonsense")]
    [InlineData("""[null, { "type": "System.Diagnostics.Process", "eventName": "evil" }]""")]
    public void What_is_stored_cannot_hurt(string stored)
    {
        CustomPrefs.SetString("analytics_event_cache", stored);
        var manager = new AnalyticsManager();
        Start(manager);
        manager.SendEvent("a");
        Assert.Equal(["a"], first.Heard);
    }

    [Fact]
    public void A_back_end_does_not_get_what_the_player_leaves_out()
    {
        var manager = new AnalyticsManager();
        var processor = Start(manager);
        Services.CreateServiceSingleton<IEventsSamplingService, Sampling>();
        manager.SendEvent("often");
        manager.SendEvent("seldom");
        processor.SendEvent(typeof(First), "often");
        Assert.Equal(["seldom"], first.Heard);
        Assert.Equal(["often", "seldom"], second.Heard);
        processor.SendEvent(typeof(string), "seldom");
        Assert.Equal("Can't send event to service with type System.String. Service is not available", Assert.Single(TakeErrors()));
    }

    /// <summary>Nobody is kept from playing because a back end does not work.</summary>
    [Fact]
    public void One_that_fails_is_left_out_and_the_start_goes_on()
    {
        first.Reports = InitializationStatus.Failed;
        var manager = new AnalyticsManager();
        Start(manager, InitializationStatus.Warning);
        TakeErrors();
        manager.SendEvent("a");
        Assert.Equal((0, 1), (first.Heard.Count, second.Heard.Count));
    }

    [Fact]
    public void One_that_throws_harms_neither_the_others_nor_the_game()
    {
        first.IsBroken = true;
        var manager = new AnalyticsManager();
        manager.SendEvent("a");
        manager.SendEvent("b");
        Start(manager);
        manager.SendEvent("c");
        manager.SetUserProperty("hair", "red");
        Assert.Equal(["a", "b", "c", "hair is red"], second.Heard);
        Assert.All(TakeErrors(), static fault => Assert.Contains("no library", fault));
    }

    private static AnalyticsProcessor Start(AnalyticsManager manager, InitializationStatus expected = InitializationStatus.Success)
    {
        Services.CreateServiceSingleton<IAnalyticsManager, AnalyticsManager>(manager);
        var processor = new AnalyticsProcessor();
        var status = InitializationStatus.None;
        processor.InitializeService(Services.Container, () => status = InitializationStatus.Success, (_, reported) => status = reported);
        // It would begin a session.
        Services.CreateServiceSingleton<IAnalyticsProcessor, AnalyticsProcessor>(processor);
        FramesUntil(() => status != InitializationStatus.None);
        Assert.Equal(expected, status);
        return processor;
    }

    private sealed class Sampling : IEventsSamplingService
    {
        public bool IsBlockingEventsEnabledForModule(string moduleName) => moduleName == typeof(First).FullName;

        public IReadOnlyList<string> FindBlockedEventsListForModule(string moduleName) => ["often"];
    }

    private sealed class First : BackEnd;

    private sealed class Second : BackEnd;

    private abstract class BackEnd : IAnalyticsService
    {
        public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

        public List<string> Heard { get; } = [];
        public InitializationStatus Reports { get; set; } = InitializationStatus.Success;
        public bool IsAsyncInitializationEnabled => false;
        public bool IsAsyncWorkAvailable => true;

        public void PreInitialize() { }

        public void SetUserConsent(bool isConsentAvailable) { }

        public bool IsBroken { get; set; }

        public void SetDeviceId(string deviceId)
        {
            Assert.NotEmpty(deviceId);
            Work();
        }

        public void Initialize() => OnServiceInitialized?.Invoke(this, Reports);

        public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
        {
            Work();
            if (eventName != "session_start")
                Heard.Add(string.Join(' ', [eventName, .. (parameters ?? new Dictionary<string, string>()).Select(static one => $"{one.Key}={one.Value}")]));
        }

        public void SetUserProperty(string name, string value)
        {
            Work();
            Heard.Add($"{name} is {value}");
        }

        private void Work()
        {
            if (IsBroken)
                throw new DllNotFoundException("no library");
        }
    }
}
