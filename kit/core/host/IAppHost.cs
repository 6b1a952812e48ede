using Modules.Corvex.Ioc;
using Modules.Corvex.Storage;

namespace Modules.Corvex.Hosting;

/// <summary>An application as a whole: its services, events, life and storage.</summary>
public interface IAppHost
{
    IServiceContainer ServiceContainer { get; }

    IEventAggregator EventAggregator { get; }

    IAppLifecycleDispatcher AppLifecycleDispatcher { get; }

    IStorageService StorageService { get; }

    Task RunAsync();
}

/// <summary>Collects what an application consists of. Calls chain.</summary>
public interface IAppHostBuilder
{
    IServiceContainer ServiceContainer { get; }

    /// <summary>Only before anything was registered.</summary>
    IAppHostBuilder SetServiceContainer(IServiceContainer? container);

    IAppHostBuilder AddAppLifecycleHandler(IAppLifecycleHandler? handler);

    IAppHostBuilder AddPlugin(IAppHostPlugin? plugin);

    T? GetPlugin<T>()
        where T : class, IAppHostPlugin;

    IAppHost Build();
}

/// <summary>A part of an application that sets itself up. There is one of each class.</summary>
public interface IAppHostPlugin
{
    AppHostLayer Layer { get; }

    /// <summary>While the application is built: may add what it needs.</summary>
    void Setup(IAppHostBuilder builder);

    /// <summary>When the application starts: for all plug-ins of a layer, before any of them runs.</summary>
    Task ConfigureAsync(IAppHost host);

    Task RunAsync(IAppHost host);
}
