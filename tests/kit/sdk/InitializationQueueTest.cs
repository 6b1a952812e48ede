using Modules.Corvex.Ioc;
using Modules.General;

namespace Tests.Kit;

public sealed class InitializationQueueTest : EngineTest
{
    private static readonly List<string> story = [];

    public InitializationQueueTest() => story.Clear();

    [Fact]
    public void Services_start_by_number_and_are_found_only_when_they_have_started()
    {
        InitializationQueue.Instance.AddService<Second>().AddService<First>().SetOnComplete(() => story.Add("complete")).Apply();
        Assert.Equal(["second made", "first made", "first starts, second is found: False", "second starts", "complete"], story);
        Assert.IsType<First>(Services.GetService<IFirst>());
    }

    [Theory]
    [InlineData(InitializationStatus.Warning, true)]
    [InlineData(InitializationStatus.Failed, false)]
    public void Only_a_warning_lets_the_queue_go_on(InitializationStatus status, bool goesOn)
    {
        Reporter.Status = status;
        InitializationQueue
            .Instance.AddService<Reporter>()
            .AddService<Second>()
            .SetOnError((service, reported) => story.Add($"{service.GetType().Name}: {reported}"))
            .SetOnComplete(() => story.Add("complete"))
            .Apply();
        Assert.Contains($"Reporter: {status}", story);
        Assert.Equal(goesOn, story.Contains("complete"));
        Assert.Equal(goesOn, Services.GetService<Reporter>() is not null);
    }

    [Theory]
    [InlineData(true, new[] { "second made", "Hasty: Failed" })]
    [InlineData(false, new[] { "second made", "second starts", "complete" })]
    public void A_throw_is_a_failure_and_only_the_first_report_counts(bool throws, string[] expected)
    {
        Hasty.Throws = throws;
        InitializationQueue
            .Instance.AddService<Hasty>()
            .AddService<Second>()
            .SetOnError((service, reported) => story.Add($"{service.GetType().Name}: {reported}"))
            .SetOnComplete(() => story.Add("complete"))
            .Apply();
        Assert.Equal(expected, story);
        Assert.Equal(throws ? 1 : 0, TakeErrors().Count);
    }

    [Fact]
    public void Whoever_only_watches_cannot_stop_the_start()
    {
        var queue = InitializationQueue.Instance.AddService<First>().AddService<Second>().SetOnComplete(() => story.Add("complete"));
        queue.OnServicePreInit += static _ => throw new InvalidOperationException("no clock");
        queue.OnServicePostInit += static () => throw new InvalidOperationException("no clock");
        queue.Apply();
        Assert.Contains("complete", story);
        Assert.Equal(4, TakeErrors().Count);
    }

    [Fact]
    public void A_class_that_is_registered_already_keeps_its_registration_and_the_queue_goes_on()
    {
        var early = new First();
        Services.CreateServiceSingleton<IFirst, First>(early);
        InitializationQueue.Instance.AddService<First>().SetOnComplete(() => story.Add("complete")).Apply();
        Assert.Same(early, Services.GetService<IFirst>());
        Assert.Contains("complete", story);
        Assert.Single(TakeErrors());
    }

    /// <summary>As settings list them: what cannot start is named, and all others do.</summary>
    [Fact]
    public void Settings_bring_templates_and_assets_and_faults_are_told()
    {
        using var content = new ContentFixture();
        content.Write("Plain.yaml", "at: [0, 0]");
        content.Write("Speaker.yaml", "Speaker: { word: hello }");
        content.Write("HouseRules.yaml", "!HouseRules { limit: 7 }");
        content.Write(
            "InitializationQueueConfiguration.yaml",
            $"""
            !InitializationQueueConfiguration
            serviceBindings:
              - serviceClass: Modules.General.Schedular
              - serviceClass: ""
              - serviceClass: {typeof(First).AssemblyQualifiedName}
                serviceTemplate: Plain
              - serviceClass: {typeof(Speaker).AssemblyQualifiedName}
                serviceTemplate: Speaker
              - serviceClass: {typeof(HouseRules).AssemblyQualifiedName}
                serviceAsset: HouseRules
              - serviceClass: Modules.General.StatisticsManager
            """
        );
        InitializationQueue.Instance.SetOnComplete(() => story.Add("complete")).Apply(InitializationQueueConfiguration.Instance);
        Assert.Equal(["complete"], story);
        Assert.Equal(("hello", 7), (Services.GetService<Speaker>()?.Word, Services.GetService<HouseRules>()?.Limit));
        Assert.NotNull(Services.StatisticsManager);
        Assert.Collection(
            TakeErrors(),
            static one => Assert.Equal("Type Modules.General.Schedular doesn't exists. Check your Initialization Queue Configurator", one),
            static two => Assert.StartsWith("Type  doesn't exists.", two),
            static three => Assert.Contains("First is left out: 'Plain'", three)
        );
        // A class is the same one however its name is written.
        var settings = InitializationQueueConfiguration.Instance;
        Assert.Same(settings.ServiceBindings[^1], settings.GetBinding(typeof(StatisticsManager)));
        settings.AddBinding(typeof(StatisticsManager));
        Assert.Equal(6, settings.ServiceBindings.Count);
        settings.RemoveBinding(typeof(StatisticsManager));
        Assert.Null(settings.GetBinding(typeof(StatisticsManager)));
    }

    [Fact]
    public void A_class_without_its_number_is_refused() =>
        Assert.Contains("InitQueueServiceAttribute", Assert.Throws<ArgumentException>(() => InitializationQueue.Instance.AddService<string>()).Message);

    public interface IFirst;

    [InitQueueService(-5, typeof(IFirst))]
    public sealed class First : IFirst, IInitializableService
    {
        public First() => story.Add("first made");

        public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
        {
            story.Add($"first starts, second is found: {Services.GetService<Second>() is not null}");
            onComplete();
        }
    }

    [InitQueueService(10, typeof(Second))]
    public sealed class Second : IInitializableService
    {
        public Second() => story.Add("second made");

        public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
        {
            story.Add("second starts");
            onComplete();
        }
    }

    [InitQueueService(1, typeof(Speaker))]
    public sealed class Speaker : Component
    {
        [field: Authored] public string Word { get; private set; } = "";
    }

    [InitQueueService(2, typeof(HouseRules))]
    public sealed class HouseRules : Asset
    {
        [field: Authored] public int Limit { get; private set; }
    }

    [InitQueueService(0, typeof(Reporter))]
    public sealed class Reporter : IInitializableService
    {
        public static InitializationStatus Status { get; set; }

        public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError) =>
            onError(this, Status);
    }

    [InitQueueService(0, typeof(Hasty))]
    public sealed class Hasty : IInitializableService
    {
        public static bool Throws { get; set; }

        public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
        {
            if (Throws)
                throw new InvalidOperationException("no network card");
            onComplete();
            onComplete();
            onError(this, InitializationStatus.Failed);
        }
    }
}
