using System.Collections;

namespace Modules.Corvex.Hosting;

/// <summary>The plug-ins of one layer, in the order in which they were added.</summary>
public interface IAppHostPluginsHubChunk : IEnumerable<IAppHostPlugin>
{
    AppHostLayer Layer { get; }

    int Count { get; }

    IAppHostPlugin? Get(Type? pluginType);

    T? Get<T>()
        where T : class, IAppHostPlugin;
}

/// <summary>The plug-ins of an application, one of each class, by layers: the highest comes first.</summary>
public sealed partial class AppHostPluginsHub : IEnumerable<IAppHostPluginsHubChunk>
{
    private readonly List<Chunk> chunks = [];
    private readonly Dictionary<Type, IAppHostPlugin> uniquePlugins = [];
    private bool isSorted = true;

    public void AddPlugin(IAppHostPlugin? plugin)
    {
        if (plugin is null)
            return;
        if (!uniquePlugins.TryAdd(plugin.GetType(), plugin))
            throw new InvalidOperationException($"Failed to add plugin of type '{plugin.GetType()}' because it already exists.");
        if (FindChunk(plugin.Layer) is not { } chunk)
        {
            chunks.Add(chunk = new Chunk(plugin.Layer));
            isSorted = false;
        }
        chunk.Add(plugin);
    }

    public IAppHostPlugin? GetPlugin(Type pluginType) => uniquePlugins.GetValueOrDefault(pluginType);

    public T? GetPlugin<T>()
        where T : class, IAppHostPlugin => GetPlugin(typeof(T)) as T;

    public bool ContainsPlugin(IAppHostPlugin plugin) => ReferenceEquals(GetPlugin(plugin.GetType()), plugin);

    public bool ContainsPlugin(Type pluginType) => uniquePlugins.ContainsKey(pluginType);

    public bool ContainsPlugin<T>()
        where T : IAppHostPlugin => ContainsPlugin(typeof(T));

    /// <summary>Another plug-in of the same class stays.</summary>
    public bool RemovePlugin(IAppHostPlugin? plugin) => plugin is not null && ContainsPlugin(plugin) && RemovePlugin(plugin.GetType());

    public bool RemovePlugin(Type pluginType)
    {
        if (!uniquePlugins.Remove(pluginType, out var plugin) || FindChunk(plugin.Layer) is not { } chunk)
            return false;
        bool removed = chunk.Remove(plugin);
        if (chunk.Count == 0)
        {
            chunks.Remove(chunk);
            isSorted = false;
        }
        return removed;
    }

    public bool RemovePlugin<T>()
        where T : IAppHostPlugin => RemovePlugin(typeof(T));

    public IAppHostPluginsHubChunk? GetChunk(AppHostLayer layer) => FindChunk(layer);

    public bool ContainsChunk(AppHostLayer layer) => FindChunk(layer) is not null;

    public void Clear()
    {
        chunks.Clear();
        uniquePlugins.Clear();
        isSorted = true;
    }

    public void Sort()
    {
        // There is one chunk for a layer, so no two are equal.
        if (!isSorted)
            chunks.Sort(static (a, b) => b.Layer.CompareTo(a.Layer));
        isSorted = true;
    }

    public IEnumerator<IAppHostPluginsHubChunk> GetEnumerator()
    {
        Sort();
        return chunks.GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Chunk? FindChunk(AppHostLayer layer) => chunks.Find(chunk => chunk.Layer == layer);
}
