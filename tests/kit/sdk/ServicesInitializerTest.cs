using System.Collections.Specialized;
using Modules.General;

namespace Tests.Kit;

public sealed class ServicesInitializerTest : EngineTest
{
    private readonly Front front = new();

    [Fact]
    public void The_end_is_told_once_at_the_next_tick()
    {
        var ready = new BackEnd { Reports = InitializationStatus.Success };
        var worried = new BackEnd { Reports = InitializationStatus.Warning };
        front.Initialize([ready, ready, worried]);
        Assert.Equal((1, 1), (ready.Starts, worried.Starts));
        Assert.Equal(["+", "+"], front.Story);
        Frames(2);
        Assert.Equal(["+", "+", "before Success", "Success", "after Success"], front.Story);
        Assert.True(ready.HasConsent);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void One_that_fails_leaves_the_others_usable_however_it_fails(bool onWorker, bool throws)
    {
        var broken = new BackEnd { IsAsyncInitializationEnabled = onWorker, Throws = throws, Reports = InitializationStatus.Failed };
        Run([broken, new BackEnd { IsAsyncInitializationEnabled = true, Reports = InitializationStatus.Success }]);
        Assert.Equal(["+", "before Failed", "Failed", "after Failed"], front.Story);
        Assert.Equal("Service BackEnd initialized with status Failed", Assert.Single(TakeErrors()));

        // Once something has failed, no later pass is called a success.
        front.Story.Clear();
        Run([new BackEnd { Reports = InitializationStatus.Success }]);
        Assert.Contains("Failed", front.Story);
    }

    [Fact]
    public void Nothing_to_start_is_told_at_once()
    {
        front.Initialize([]);
        Assert.Equal(["before None", "None"], front.Story);
    }

    [Fact]
    public void Consent_is_left_to_the_privacy_manager()
    {
        Services.CreateServiceSingleton<IPrivacyManager, Privacy>();
        var one = new BackEnd { Reports = InitializationStatus.Success };
        Run([one]);
        Assert.False(one.HasConsent);
    }

    private void Run(IReadOnlyList<IInitializable> services)
    {
        var over = new TaskCompletionSource();
        front.OnInitialized += _ => over.TrySetResult();
        Finish(() =>
        {
            front.Initialize(services);
            return over.Task;
        });
    }

    private sealed class Front : ServicesInitializer
    {
        public Front() => OnInitialized += status => Story.Add($"{status}");

        public List<string> Story { get; } = [];

        protected override void BeforeInitializationCallback(InitializationStatus status) => Story.Add($"before {status}");

        protected override void AfterInitializationCallback(InitializationStatus status) => Story.Add($"after {status}");

        protected override void AvailableServices_OnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs e) =>
            Story.Add(e.Action == NotifyCollectionChangedAction.Add ? "+" : "-");
    }

    private sealed class BackEnd : IInitializable
    {
        public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

        public InitializationStatus Reports { get; init; }
        public bool Throws { get; init; }
        public bool IsAsyncInitializationEnabled { get; init; }
        public bool HasConsent { get; private set; }
        public int Starts { get; private set; }

        public void PreInitialize() => Assert.True(MainThread.IsCurrent);

        public void SetUserConsent(bool isConsentAvailable) => HasConsent = isConsentAvailable;

        public void Initialize()
        {
            Starts++;
            Assert.Equal(IsAsyncInitializationEnabled, !MainThread.IsCurrent);
            if (Throws)
                throw new InvalidOperationException("broken");
            OnServiceInitialized?.Invoke(this, Reports);
        }
    }

    private sealed class Privacy : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => false;
        public bool WasPersonalDataDeleted { get; set; }

        public void GetTermsAndPolicyURI(Action<bool, string> callback) { }
    }
}
