using Modules.Corvex.Hosting;

namespace Modules.Corvex.Storage;

/// <summary>Saves all open data sources whenever the application is paused, which it also is before it quits.</summary>
public abstract class StorageServiceBase : IStorageService, IAppLifecycleHandler
{
    public IDataSourceHub DataSources { get; private set; } = new DataSourceHub();

    public IDataSourceFactory DataSourceFactory { get; private set; } = new DataSourceFactory();

    public abstract string GetScopeLocation(StorageScope scope);

    public virtual void OnAppLaunch() { }

    public virtual void OnAppResume() { }

    public virtual void OnAppPause() => DataSources.SaveAll();

    public virtual void OnAppQuit() { }

    public virtual Task RunAsync(StorageServiceConfig config)
    {
        DataSources = config.DataSources;
        DataSourceFactory = config.DataSourceFactory;
        return Task.CompletedTask;
    }

    public static string GetScopeDefaultLocation(string rootPath, StorageScope scope) =>
        scope switch
        {
            StorageScope.Roaming => Path.Combine(rootPath, "Roaming"),
            StorageScope.Local => Path.Combine(rootPath, "Local"),
            StorageScope.Cache => Path.Combine(rootPath, "Cache"),
            _ => throw new NotImplementedException($"Unable to determine a root path for storage scope '${scope}'"),
        };
}
