using Modules.Corvex.Serialization;

namespace Modules.Corvex.Storage;

/// <summary>Makes data sources of the usual kinds. Without an identifier they are named after the model's class.</summary>
public interface IDataSourceFactory
{
    /// <summary>A file of the model's own that goes with the player.</summary>
    IDataSource<T> CreateDefaultDataSource<T>(string? identifier)
        where T : DataModel, new();

    IDataSource<T> CreateDefaultFileSystemDataSource<T>(string? identifier, string path, StorageScope scope)
        where T : DataModel, new();

    /// <summary>A value in the preferences.</summary>
    IDataSource<T> CreateDefaultKeyValueDataSource<T>(string? identifier, string key)
        where T : DataModel, new();
}

public sealed class DataSourceFactory : IDataSourceFactory
{
    /// <summary>For factories of other systems, which may have no files.</summary>
    public bool AllowFallbackToPrefs { get; set; }

    public IDataSource<T> CreateDefaultDataSource<T>(string? identifier)
        where T : DataModel, new()
    {
        if (string.IsNullOrEmpty(identifier))
            identifier = DataSourceUtilities.GetIdentifierFromType<T>();
        return CreateDefaultFileSystemDataSource<T>(identifier, DataSourceUtilities.GetPathFromIdentifier(identifier), StorageScope.Roaming);
    }

    public IDataSource<T> CreateDefaultFileSystemDataSource<T>(string? identifier, string path, StorageScope scope)
        where T : DataModel, new() =>
        new FileSystemDataSource<T>(
            identifier,
            path,
            new CommonFileSystemStorage(),
            new CommonBsonSerializer(),
            scope,
            DataSourceBackupMode.KeepPreviousCopy
        );

    public IDataSource<T> CreateDefaultKeyValueDataSource<T>(string? identifier, string key)
        where T : DataModel, new() => new KeyValueDataSource<T>(identifier, key, new PrefsStorage(), new CommonJsonSerializer());
}

public static class DataSourceFactoryExtensions
{
    public static IDataSource<T> CreateDefaultDataSource<T>(this IDataSourceFactory factory)
        where T : DataModel, new() => factory.CreateDefaultDataSource<T>(null);

    public static IDataSource<T> CreateDefaultFileSystemDataSource<T>(this IDataSourceFactory factory, string path, StorageScope scope)
        where T : DataModel, new() => factory.CreateDefaultFileSystemDataSource<T>(null, path, scope);

    public static IDataSource<T> CreateDefaultKeyValueDataSource<T>(this IDataSourceFactory factory, string key)
        where T : DataModel, new() => factory.CreateDefaultKeyValueDataSource<T>(null, key);
}
