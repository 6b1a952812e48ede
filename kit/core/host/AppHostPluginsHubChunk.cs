using System.Collections;

namespace Modules.Corvex.Hosting;

public sealed partial class AppHostPluginsHub
{
    /// <inheritdoc cref="IAppHostPluginsHubChunk"/>
    internal sealed class Chunk(AppHostLayer layer) : IAppHostPluginsHubChunk
    {
        private readonly List<IAppHostPlugin> plugins = [];

        public AppHostLayer Layer => layer;

        public int Count => plugins.Count;

        public void Add(IAppHostPlugin plugin) => plugins.Add(plugin);

        public bool Remove(IAppHostPlugin plugin) => plugins.Remove(plugin);

        public bool Remove(Type pluginType) => Get(pluginType) is { } plugin && Remove(plugin);

        public bool Remove<T>()
            where T : IAppHostPlugin => Remove(typeof(T));

        public IAppHostPlugin? Get(Type? pluginType) => plugins.Find(plugin => plugin.GetType() == pluginType);

        public T? Get<T>()
            where T : class, IAppHostPlugin => Get(typeof(T)) as T;

        public void Clear() => plugins.Clear();

        public IEnumerator<IAppHostPlugin> GetEnumerator() => plugins.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
