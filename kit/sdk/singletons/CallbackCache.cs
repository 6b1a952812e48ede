namespace Modules.General;

/// <summary>One-time callbacks by key.</summary>
public sealed class CallbackCache<T>
{
    private readonly Dictionary<string, List<Action<T>>> callbacks = [];

    /// <summary>Adds a callback once, however often it is given.</summary>
    public void AddCallback(string key, Action<T> callback)
    {
        if (!callbacks.TryGetValue(key, out var list))
            callbacks[key] = list = [];
        if (!list.Contains(callback))
            list.Add(callback);
    }

    /// <summary>Calls all callbacks of a key and forgets them. When one fails, all stay.</summary>
    public bool Call(string key, T argument)
    {
        if (!callbacks.TryGetValue(key, out var list))
            return false;
        foreach (var callback in list)
            callback(argument);
        callbacks.Remove(key);
        return true;
    }

    public bool DoesCallersExist(string key) => callbacks.ContainsKey(key);

    public void RemoveAll(string key) => callbacks.Remove(key);
}
