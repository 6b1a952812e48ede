using Modules.Corvex.Ioc;
using Modules.Corvex.Java;

namespace Modules.Corvex.Hosting;

/// <summary>Builds one host.</summary>
public sealed class CommonAppHostBuilder : IAppHostBuilder
{
    private readonly AppLifecycleDispatcher appLifecycleDispatcher = new();
    private readonly AppHostPluginsHub pluginsHub = new();
    private IServiceContainer? serviceContainer;
    private IEventAggregator? eventAggregator;

    public IServiceContainer ServiceContainer => serviceContainer ??= new ServiceContainer();

    public IEventAggregator EventAggregator => eventAggregator ??= new EventAggregator();

    public IAppHostBuilder SetServiceContainer(IServiceContainer? container)
    {
        if (ServiceContainer.Count > Ioc.ServiceContainer.OwnServices)
            throw AlreadyInUse(nameof(ServiceContainer), nameof(SetServiceContainer));
        serviceContainer = container;
        return this;
    }

    public IAppHostBuilder SetEventAggregator(IEventAggregator? aggregator)
    {
        if (EventAggregator.SubscribersCount > 0)
            throw AlreadyInUse(nameof(EventAggregator), nameof(SetEventAggregator));
        eventAggregator = aggregator;
        return this;
    }

    public IAppHostBuilder AddAppLifecycleHandler(IAppLifecycleHandler? handler)
    {
        if (handler is not null)
            appLifecycleDispatcher.Add(handler);
        return this;
    }

    public IAppHostBuilder AddPlugin(IAppHostPlugin? plugin)
    {
        pluginsHub.AddPlugin(plugin);
        plugin?.Setup(this);
        return this;
    }

    public T? GetPlugin<T>()
        where T : class, IAppHostPlugin => pluginsHub.GetPlugin<T>();

    public IAppHost Build() =>
        JavaRuntime.Has(CommonAppHostAndroid.ClassName)
            ? new CommonAppHostAndroid(ServiceContainer, EventAggregator, appLifecycleDispatcher, pluginsHub)
            : new CommonAppHostDummy(ServiceContainer, EventAggregator, appLifecycleDispatcher, pluginsHub);

    private static InvalidOperationException AlreadyInUse(string part, string method) =>
        new(
            $"Failed to change a {part} implementation because current implementation is already in use. "
                + $"To avoid this issue you should call {method} on top before any other methods of IAppHostBuilder."
        );
}
