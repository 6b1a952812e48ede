using System.Diagnostics.CodeAnalysis;

namespace Kvor.Services;

/// <summary>What the game remembers of the player, by the keys of <see cref="PrefsKeys"/>. Writes are cheap: the store saves itself.</summary>
public interface IPrefsService
{
    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    long GetLong(string key, long defaultValue);

    void SetLong(string key, long value);

    /// <summary>With nothing as default, an empty text reads as nothing, too.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    string? GetString(string key, string? defaultValue);

    void SetString(string key, string? value);

    bool GetBool(string key, bool defaultValue);

    void SetBool(string key, bool value);

    /// <summary>What the player earns or pays reaches the disk with this frame.</summary>
    void SaveSoon();

    /// <summary>Reaches the disk at once.</summary>
    void DeleteKey(string key);

    /// <summary>Forgets everything, also what others than the game have stored. Reaches the disk at once.</summary>
    void DeleteAll();

    bool HasKey(string key);
}
