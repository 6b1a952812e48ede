namespace Modules.General;

/// <summary>A few texts by key, for one module.</summary>
public interface IStorage
{
    void Initialize();

    /// <summary>Empty where nothing is stored.</summary>
    string Load(string key);

    void Save(string key, string value);

    void Remove(string key);
}

/// <summary>Keeps them among the player's preferences.</summary>
public class AndroidPrefsStorage : IStorage
{
    public void Initialize() { }

    public string Load(string key) => CustomPrefs.GetString(key) ?? "";

    public void Save(string key, string value) => CustomPrefs.SetString(key, value);

    public void Remove(string key) => CustomPrefs.DeleteKey(key);
}

/// <inheritdoc/>
public sealed class EditorStorage : AndroidPrefsStorage;

public sealed class StorageUtility
{
    private readonly AndroidPrefsStorage concreteStorage = new AndroidPrefsStorage();

    private StorageUtility() => concreteStorage.Initialize();

    public static StorageUtility Instance => field ??= new StorageUtility();

    public string Load(string key) => concreteStorage.Load(key);

    public void Save(string key, string value) => concreteStorage.Save(key, value);

    public void Remove(string key) => concreteStorage.Remove(key);
}
