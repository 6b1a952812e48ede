namespace Modules.General;

/// <summary>
/// Values in a tree, by paths such as "app.runs": the last name is the value's, those before lead to it.
/// Whoever listens to exactly this path hears each time it is set.
/// </summary>
public sealed partial class DataState
{
    private readonly List<StateListener> listeners = [];
    private StateLeaf leaf = new();
    private string currentGroup = "default";

    /// <summary>Calls the listeners also where the value stays as it was.</summary>
    /// <exception cref="InvalidCastException">The path holds a value of another type. It stays.</exception>
    public void Set<T>(string valueName, T value)
    {
        var old = Get<T>(valueName);
        leaf.Set(valueName, value);
        foreach (var listener in GetListeners(valueName))
            listener.UpdateCallback(old, value);
    }

    public bool TryGet<T>(string valueName, out T? value) => leaf.TryGet(valueName, out value);

    public T? Get<T>(string valueName) => leaf.Get<T>(valueName);

    public void Remove(string valueName) => leaf.Remove(valueName);

    /// <summary>Takes all values away, without telling the listeners.</summary>
    public void Clear() => leaf = new StateLeaf();

    /// <param name="callback">Gets the old value and the new one.</param>
    public void AddListener(string valueName, Action<object?, object?> callback) =>
        listeners.Add(new StateListener(callback, currentGroup, valueName));

    /// <summary>Takes away the oldest listener of the path.</summary>
    public void RemoveListener(string valueName)
    {
        int oldest = listeners.FindIndex(listener => listener.ListenValue == valueName);
        if (oldest >= 0)
            listeners.RemoveAt(oldest);
    }

    public StateListener[] GetListeners(string valueName) => [.. listeners.Where(listener => listener.ListenValue == valueName)];

    /// <summary>Listeners that are added from now on belong to this group.</summary>
    public void Listen(string groupName) => currentGroup = groupName;

    /// <summary>Takes away all listeners of a group.</summary>
    public void Stop(string groupName) => listeners.RemoveAll(listener => listener.GroupName == groupName);

    public sealed record StateListener(Action<object?, object?> UpdateCallback, string GroupName, string ListenValue);
}
