using Modules.Corvex.Ioc;
using Modules.Corvex.Java;

namespace Modules.Corvex.Hosting;

/// <summary>A host that also starts the phone's own.</summary>
public sealed class CommonAppHostAndroid(
    IServiceContainer serviceContainer,
    IEventAggregator eventAggregator,
    AppLifecycleDispatcher appLifecycleDispatcher,
    AppHostPluginsHub pluginsHub
) : CommonAppHost(serviceContainer, eventAggregator, appLifecycleDispatcher, pluginsHub)
{
    internal const string ClassName = "org.corvex.foundation.apphost.AppHost";

    private JavaClass? appHost;

    protected override Task RunAsyncImpl()
    {
        appHost = new JavaClass(ClassName);
        appHost.CallStatic("run");
        return Task.CompletedTask;
    }
}

/// <summary>A host on a system that needs nothing of its own.</summary>
public sealed class CommonAppHostDummy(
    IServiceContainer serviceContainer,
    IEventAggregator eventAggregator,
    AppLifecycleDispatcher appLifecycleDispatcher,
    AppHostPluginsHub pluginsHub
) : CommonAppHost(serviceContainer, eventAggregator, appLifecycleDispatcher, pluginsHub)
{
    protected override Task RunAsyncImpl() => Task.CompletedTask;
}
