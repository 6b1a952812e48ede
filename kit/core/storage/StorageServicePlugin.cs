using Modules.Corvex.Hosting;
using Modules.Corvex.Ioc;
using Modules.Corvex.Java;

namespace Modules.Corvex.Storage;

/// <summary>Gives an application its storage. It is paused after the application's own parts, so that it saves what they changed.</summary>
public sealed class StorageServicePlugin(StorageServiceConfig config) : IAppHostPlugin
{
    private const int LifecycleOrder = -1000;

    public StorageServiceConfig Config => config;

    public AppHostLayer Layer => AppHostLayer.PostInternal;

    public void Setup(IAppHostBuilder builder) { }

    public Task ConfigureAsync(IAppHost host)
    {
        if (JavaRuntime.Has(StorageServiceAndroid.ClassName))
            host.ServiceContainer.AddSingletonService<StorageServiceAndroid, IStorageService>(ServiceBindingOptions.Exclusive);
        else
            host.ServiceContainer.AddSingletonService<StorageServiceGeneric, IStorageService>(ServiceBindingOptions.Exclusive);
        return Task.CompletedTask;
    }

    public Task RunAsync(IAppHost host)
    {
        var service = (StorageServiceBase)host.ServiceContainer.GetRequiredService<IStorageService>();
        host.AppLifecycleDispatcher.Add(service, AppHostLayer.PostInternal, LifecycleOrder);
        return service.RunAsync(Config);
    }
}

public static class StorageServicePluginExtension
{
    public static IAppHostBuilder AddStorageService(this IAppHostBuilder builder) =>
        builder.AddPlugin(new StorageServicePlugin(new StorageServiceConfig()));

    /// <summary>Changes what the storage will start with; it must have been added before.</summary>
    public static IAppHostBuilder ConfigureStorageService(this IAppHostBuilder builder, Action<StorageServiceConfig> action)
    {
        var plugin =
            builder.GetPlugin<StorageServicePlugin>()
            ?? throw new InvalidOperationException("There is no storage to configure. Call AddStorageService first.");
        action(plugin.Config);
        return builder;
    }
}
