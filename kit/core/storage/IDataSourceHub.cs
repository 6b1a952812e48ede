namespace Modules.Corvex.Storage;

/// <summary>The open data sources, one for each identifier.</summary>
public interface IDataSourceHub : ICollection<IDataSource>
{
    IDataSource this[string identifier] { get; }

    /// <summary>Nothing where the identifier is not known; the indexer makes that an error.</summary>
    IDataSource? GetDataSource(string identifier);

    bool Contains(string identifier);

    bool Remove(string identifier);

    void SaveAll();

    void CloseAll(bool save);

    void DeleteAll();
}

public static class DataSourceHubExtensions
{
    public static IDataSource<T>? GetDataSource<T>(this IDataSourceHub hub, string identifier)
        where T : DataModel =>
        hub.GetDataSource(identifier) switch
        {
            null => null,
            IDataSource<T> source => source,
            var other => throw new InvalidCastException(
                $"Unable to reinterpret a data source of type {other.GetType()} as data source of type {typeof(T)}"
            ),
        };

    public static IDataSource<T>? GetDataSource<T>(this IDataSourceHub hub)
        where T : DataModel => hub.GetDataSource<T>(DataSourceUtilities.GetIdentifierFromType<T>());
}
