/*
 * Passes the game's preferences on to the static CustomPrefs store and adds what needs care: long
 * numbers, which are kept as culture-independent text, and a null default for texts.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Modules.General;

namespace Kvor.Services;

/// <inheritdoc/>
public sealed class CustomPrefsService : IPrefsService
{
    public int GetInt(string key, int defaultValue) => CustomPrefs.GetInt(key, defaultValue);

    public void SetInt(string key, int value) => CustomPrefs.SetInt(key, value);

    /// <exception cref="FormatException">Something else than a whole number is stored there. It stays as it is.</exception>
    public long GetLong(string key, long defaultValue)
    {
        if (!HasKey(key))
            return defaultValue;
        // A key that exists with an empty text gives 0, not the default, because GetString turns
        // the empty text into null.
        return GetString(key, null) is { } text ? long.Parse(text, CultureInfo.InvariantCulture) : 0;
    }

    public void SetLong(string key, long value) => CustomPrefs.SetString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The store is asked with an empty text in place of a null default, and an empty answer is
    /// turned back into null. With a default of "x", a stored empty text stays empty.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetString(string key, string? defaultValue)
    {
        string text = CustomPrefs.GetString(key, defaultValue ?? "");
        return defaultValue is null && text.Length == 0 ? null : text;
    }

    public void SetString(string key, string? value) => CustomPrefs.SetString(key, value);

    public bool GetBool(string key, bool defaultValue) => CustomPrefs.GetBool(key, defaultValue);

    public void SetBool(string key, bool value) => CustomPrefs.SetBool(key, value);

    public void SaveSoon() => Preferences.SaveSoon();

    public void DeleteKey(string key) => CustomPrefs.DeleteKey(key);

    public void DeleteAll() => CustomPrefs.DeleteAll();

    public bool HasKey(string key) => CustomPrefs.HasKey(key);
}
