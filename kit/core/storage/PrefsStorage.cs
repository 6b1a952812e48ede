using System.Diagnostics.CodeAnalysis;

namespace Modules.Corvex.Storage;

/// <summary>The engine's preferences.</summary>
public sealed class PrefsStorage : IKeyValueStorage
{
    /// <summary>The empty text where nothing is stored.</summary>
    public string this[string key]
    {
        get => Preferences.GetText(key);
        set => Preferences.Set(key, value);
    }

    public bool ContainsKey(string key) => Preferences.Has(key);

    public bool Remove(string key)
    {
        bool isThere = Preferences.Has(key);
        Preferences.Delete(key);
        return isThere;
    }

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        value = Preferences.Has(key) ? Preferences.GetText(key) : null;
        return value is not null;
    }

    public void Save()
    {
        if (!Preferences.Save())
            throw new IOException("The preferences could not be written. See the log above.");
    }
}
