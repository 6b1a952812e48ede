using Modules.Corvex.Hosting;
using Modules.Corvex.Ioc;
using Modules.Corvex.Java;
using Modules.Corvex.Storage;

namespace Tests.Kit;

/// <summary>An application from its building to its end.</summary>
public sealed class HostTest : EngineTest
{
    private readonly List<string> calls = [];

    private class Plugin(List<string> calls, AppHostLayer layer) : IAppHostPlugin
    {
        public AppHostLayer Layer => layer;

        public void Setup(IAppHostBuilder builder) => calls.Add($"{layer} set up");

        public async Task ConfigureAsync(IAppHost host)
        {
            await Task.Yield();
            calls.Add($"{layer} configured");
        }

        public Task RunAsync(IAppHost host)
        {
            calls.Add($"{layer} runs");
            return Task.CompletedTask;
        }
    }

    private sealed class InternalPlugin(List<string> calls) : Plugin(calls, AppHostLayer.Internal);

    private sealed class Handler(List<string> calls, string name) : IAppLifecycleHandler
    {
        public bool IsBroken { get; set; }

        public void OnAppLaunch() => calls.Add(name + " launch");

        public void OnAppResume() => calls.Add(name + " resume");

        public void OnAppPause() => calls.Add(name + " pause");

        public void OnAppQuit()
        {
            calls.Add(name + " quit");
            if (IsBroken)
                throw new TimeoutException(name);
        }
    }

    private sealed class Profile : DataModel;

    private string[] TakeCalls()
    {
        string[] taken = [.. calls];
        calls.Clear();
        return taken;
    }

    [Fact]
    public void An_application_starts_layer_by_layer_and_ends_the_other_way_round()
    {
        var builder = new CommonAppHostBuilder();
        builder.AddPlugin(new Plugin(calls, AppHostLayer.Application)).AddPlugin(new InternalPlugin(calls));
        Assert.Throws<InvalidOperationException>(() => builder.AddPlugin(new InternalPlugin(calls)));
        Assert.Equal(["Application set up", "Internal set up"], TakeCalls());

        var host = (CommonAppHost)builder.AddAppLifecycleHandler(new Handler(calls, "first")).Build();
        host.AppLifecycleDispatcher.Add(new Handler(calls, "second") { IsBroken = true }, order: 5);
        host.AppPause += () => calls.Add("event pause");
        host.AppQuit += () => throw new InvalidOperationException("event");
        host.ProcessAppPause();
        var run = InGame(host.RunAsync);
        Assert.Same(host, AppHost.Instance);
        Assert.Same(host, host.ServiceContainer.GetService<IAppHost>());
        Frames(5);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.Equal(
            ["Internal configured", "Internal runs", "Application configured", "Application runs", "first launch", "second launch", "first resume", "second resume"],
            TakeCalls()
        );

        // The engine's own reports arrive.
        Application.ReportBackground(true);
        Application.ReportBackground(true);
        Frame();
        Application.ReportBackground(false);
        Frame();
        Assert.Equal(["event pause", "second pause", "first pause", "first resume", "second resume"], TakeCalls());

        var end = Assert.Throws<AggregateException>(host.ProcessAppQuit);
        Assert.Equal(["event", "second"], end.InnerExceptions.Select(error => error.Message));
        Assert.Equal(["event pause", "second pause", "first pause", "second quit", "first quit"], TakeCalls());
        Assert.Null(AppHost.Instance);
        host.ProcessAppResume();
        host.ProcessAppQuit();
        Assert.Empty(calls);
    }

    /// <summary>The storage hears of a pause last.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_changed_is_saved_whatever_a_listener_does(bool isEnd)
    {
        var host = (CommonAppHost)AppHost.CreateDefault().AddAppLifecycleHandler(new Handler(calls, "first") { IsBroken = isEnd }).Build();
        InGame(host.RunAsync);
        Frames(5);
        host.AppPause += static () => throw new InvalidOperationException("event");
        var source = host.StorageService.DataSourceFactory.CreateDefaultDataSource<Profile>();
        host.StorageService.DataSources.Add(source);
        source.Load();
        Assert.ThrowsAny<Exception>(isEnd ? host.ProcessAppQuit : host.ProcessAppPause);
        Assert.True(source.IsExists);
        Assert.Contains("first pause", calls);
    }

    [Fact]
    public void There_is_one_active_host()
    {
        var first = new CommonAppHostBuilder().Build();
        var second = new CommonAppHostBuilder().Build();
        AppHost.AttachAppHost(null);
        AppHost.AttachAppHost(first);
        AppHost.AttachAppHost(first);
        Assert.Equal("Another application host is already active.", Assert.Throws<InvalidOperationException>(() => AppHost.AttachAppHost(second)).Message);
        List<string> lines = [];
        Log.Written += line => lines.Add(line.Text);
        AppHost.DetachAppHost(second);
        Assert.Equal(["Failed to detach application host because it is not attached."], lines);
        Assert.Same(first, AppHost.Instance);
        AppHost.DetachAppHost(first);
        Assert.Null(AppHost.Instance);
        AppHost.AttachAppHost(second);
        AppHost.AttachAppHost(null);
        Assert.Null(AppHost.Instance);
    }

    [Fact]
    public void A_builder_lets_go_of_its_parts_only_while_they_are_unused()
    {
        var builder = new CommonAppHostBuilder();
        var container = new ServiceContainer();
        var events = new EventAggregator();
        builder.SetServiceContainer(container);
        builder.SetEventAggregator(events);
        Assert.Same(container, builder.ServiceContainer);
        events.AddSubscriber(new object());
        Assert.Throws<InvalidOperationException>(() => builder.SetEventAggregator(null));
        builder.Build();
        Assert.Throws<InvalidOperationException>(() => builder.SetServiceContainer(null));
        Assert.Throws<InvalidOperationException>(builder.Build);
    }

    [Fact]
    public void A_failed_start_is_logged()
    {
        AppHost.AttachAppHost(new CommonAppHostBuilder().Build());
        var run = InGame(() => new CommonAppHostBuilder().BuildAndRunAsync(new Handler(calls, "never")));
        Frames(3);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.Contains("Another application host is already active.", Assert.Single(TakeErrors()));
        Assert.Empty(calls);
    }

    private sealed class Phone(List<string> calls) : IJavaRuntime
    {
        public object? CallStatic(string className, string methodName, object?[] arguments)
        {
            calls.Add($"{className}.{methodName}");
            return methodName == "getCacheStoragePath" ? "/phone/cache" : "/phone/files";
        }
    }

    [Fact]
    public void A_phones_own_host_is_started_and_asked_for_its_folders()
    {
        JavaRuntime.Current = new Phone(calls);
        InGame(() => AppHost.CreateDefault().BuildAndRunAsync());
        Assert.Equal(["org.corvex.foundation.apphost.AppHost.run"], TakeCalls());
        var storage = AppHost.Instance!.StorageService;
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal("/phone/cache", storage.GetScopeLocation(StorageScope.Cache));
            Assert.Equal(Path.Combine("/phone/files", "Roaming"), storage.GetScopeLocation(StorageScope.Roaming));
        }
        Assert.Equal(2, calls.Count);
        var unknown = Assert.Throws<NotImplementedException>(() => storage.GetScopeLocation(StorageScope.Undefined));
        Assert.Equal("Unable to determine a root path for storage scope '$Undefined'", unknown.Message);
    }

    [Fact]
    public void Changes_during_a_pass_count_after_it()
    {
        var dispatcher = new AppLifecycleDispatcher();
        var late = new Handler(calls, "late");
        var early = new Handler(calls, "early");
        var other = new Handler(calls, "other");
        dispatcher.Add(late);
        dispatcher.Add(other, AppHostLayer.PostInternal, 5);
        dispatcher.Add(early, AppHostLayer.PostInternal, -1000);
        dispatcher.Add(early, AppHostLayer.Application);
        Assert.Equal(3, dispatcher.Count);

        var added = new Handler(calls, "added");
        dispatcher.EnumerateForward(handler =>
        {
            handler.OnAppLaunch();
            if (handler != early)
                return;
            dispatcher.Add(added);
            dispatcher.Remove(early);
            dispatcher.Add(early, -1);
        });
        Assert.Equal(["early launch", "other launch", "late launch"], TakeCalls());
        Assert.Equal(4, dispatcher.Count);
        dispatcher.EnumerateBackward(handler => handler.OnAppPause());
        Assert.Equal(["added pause", "late pause", "early pause", "other pause"], TakeCalls());
    }

    [Fact]
    public void Plugins_stand_in_layers()
    {
        var hub = new AppHostPluginsHub();
        var low = new Plugin(calls, AppHostLayer.Application);
        var high = new InternalPlugin(calls);
        hub.AddPlugin(low);
        hub.AddPlugin(high);
        hub.AddPlugin(null);
        Assert.Equal([AppHostLayer.Internal, AppHostLayer.Application], hub.Select(chunk => chunk.Layer));
        Assert.Same(high, hub.GetPlugin<InternalPlugin>());
        Assert.Same(high, hub.GetChunk(AppHostLayer.Internal)?.Get<InternalPlugin>());

        // Another one of the same class is not the one that was added.
        Assert.False(hub.RemovePlugin(new InternalPlugin(calls)));
        Assert.True(hub.ContainsPlugin(high));
        Assert.True(hub.RemovePlugin(high));
        Assert.False(hub.RemovePlugin<InternalPlugin>());
        Assert.Null(hub.GetChunk(AppHostLayer.Internal));
        Assert.Null(hub.GetPlugin<InternalPlugin>());
    }

    [Fact]
    public async Task Configuration_goes_on_behind_a_failed_step()
    {
        var queue = new ConfigurationQueue<List<string>>();
        queue.Add(list => list.Add("one"));
        queue.Add(_ => Task.FromException(new TimeoutException()));
        queue.Add(list => queue.Add(later => later.Add("three")));
        queue.Add(list => list.Add("two"));
        await Assert.ThrowsAsync<TimeoutException>(() => queue.Process(calls));
        Assert.Equal(["one"], TakeCalls());
        await queue.Process(calls);
        Assert.Equal(["two", "three"], TakeCalls());
    }
}
