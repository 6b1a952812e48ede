namespace Modules.General;

/// <summary>Records of the player by paths such as "prize_pool.saved_data". They are read from the preferences when they are first asked for.</summary>
public interface IDataStateService
{
    /// <summary>The first answer holds for the whole run, the default included.</summary>
    T? Get<T>(string path, T? defaultValue = default);

    /// <summary>Only what was set or asked for in this run.</summary>
    bool TryGet<T>(string path, out T? value);

    /// <exception cref="InvalidCastException">The path holds a value of another type. Nothing is changed.</exception>
    void Set<T>(string path, T value, bool writeToPrefs = true);

    /// <summary>Forgets the value, in the preferences as well, and all below it.</summary>
    void Remove(string path);

    /// <param name="callback">Gets the old value and the new one, each time this very path is set.</param>
    void AddListener(string valueName, Action<object?, object?> callback);

    /// <summary>Takes away the oldest listener of the path.</summary>
    void RemoveListener(string valueName);
}
