using System.Collections;
using System.Runtime.CompilerServices;

namespace Modules.Corvex.Storage;

/// <inheritdoc cref="IDataSourceHub"/>
public sealed class DataSourceHub : IDataSourceHub
{
    private readonly Dictionary<string, IDataSource> sources = new(StringComparer.Ordinal);

    public int Count => sources.Count;

    public bool IsReadOnly => false;

    public IDataSource this[string identifier] => sources[identifier];

    public IDataSource? GetDataSource(string identifier) => sources.GetValueOrDefault(identifier);

    public void Add(IDataSource item) => sources.Add(item.Identifier, item);

    public bool Contains(string identifier) => sources.ContainsKey(identifier);

    /// <summary>Whether it is this very source that stands under its identifier.</summary>
    public bool Contains(IDataSource item) => ReferenceEquals(GetDataSource(item.Identifier), item);

    public bool Remove(string identifier) => sources.Remove(identifier);

    public bool Remove(IDataSource item) => Contains(item) && Remove(item.Identifier);

    public void Clear() => sources.Clear();

    public void CopyTo(IDataSource[] array, int arrayIndex) => sources.Values.CopyTo(array, arrayIndex);

    public IEnumerator<IDataSource> GetEnumerator() => sources.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void SaveAll() => ForEach(static source => source.Save());

    public void CloseAll(bool save) => ForEach(source => source.Close(save));

    public void DeleteAll() => ForEach(static source => source.Delete());

    /// <summary>One that fails does not keep the others from their turn: the errors come out together.</summary>
    private void ForEach(Action<IDataSource> action, [CallerMemberName] string method = "")
    {
        List<Exception> errors = [];
        foreach (var source in sources.Values.ToArray())
        {
            try
            {
                action(source);
            }
            catch (Exception error)
            {
                errors.Add(error);
            }
        }
        if (errors.Count > 0)
            throw new AggregateException($"One or more exceptions occurred in method '{method}'.", errors);
    }
}
