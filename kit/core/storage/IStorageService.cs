namespace Modules.Corvex.Storage;

/// <summary>What a file is to the player.</summary>
public enum StorageScope
{
    Undefined = 0,

    /// <summary>Goes with the player to other devices.</summary>
    Roaming = 1,

    /// <summary>Belongs to this device.</summary>
    Local = 2,

    /// <summary>May be deleted by the system at any time.</summary>
    Cache = 3,
}

/// <summary>The storage of an application: what is open, and where it is kept.</summary>
public interface IStorageService
{
    IDataSourceHub DataSources { get; }

    IDataSourceFactory DataSourceFactory { get; }

    /// <summary>The folder of a scope.</summary>
    string GetScopeLocation(StorageScope scope);
}

/// <summary>What an application starts its storage with.</summary>
public sealed class StorageServiceConfig
{
    public IDataSourceHub DataSources { get; } = new DataSourceHub();

    public IDataSourceFactory DataSourceFactory { get; set; } = new DataSourceFactory();
}
