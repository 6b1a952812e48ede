using Modules.Corvex.Hosting;

namespace Modules.Corvex.Storage;

/// <summary>A model of which the process has one: <c>public sealed class Profile : DataModelSingleton&lt;Profile&gt;</c>.</summary>
public abstract class DataModelSingleton<T> : DataModel
    where T : DataModelSingleton<T>, new()
{
    private static T? instance;

    static DataModelSingleton() => Runtime.AlsoReset(static () => instance = null);

    /// <summary>Loaded at first use, from the storage of the running application.</summary>
    public static T Instance => instance ??= Load();

    public override void Close()
    {
        if (DataSource is { } source)
            AppHost.Instance?.StorageService.DataSources.Remove(source);
        base.Close();
        instance = null;
    }

    private static T Load()
    {
        var storage = (
            AppHost.Instance
            ?? throw new InvalidOperationException($"{typeof(T).Name} cannot be loaded: no application host is running. Build and run one first.")
        ).StorageService;
        var source = storage.DataSources.GetDataSource<T>();
        if (source is null)
        {
            source = storage.DataSourceFactory.CreateDefaultDataSource<T>();
            storage.DataSources.Add(source);
        }
        source.Load();
        return source.DataModel ?? throw new InvalidOperationException($"The data source of {typeof(T).Name} loaded no model.");
    }
}
