using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Modules.General;

/// <summary>
/// The player's preferences with more kinds of values: truths, precise numbers, moments and whole objects.
/// A write is seen at once and reaches the disk by itself; the last argument of a setter asks for it with this frame.
/// </summary>
public static class CustomPrefs
{
    public const string DOUBLE_FORMAT_SPECIFIER = "G17";
    public const string DEFAULT_STRING = "";
    public const int DEFAULT_INT_VALUE = 0;
    public const int BOOL_TRUE_INT_VALUE = 1;
    public const int BOOL_FALSE_INT_VALUE = 0;
    public const float DEFAULT_FLOAT_VALUE = 0;
    public const double DEFAULT_DOUBLE_VALUE = 0;
    public static readonly DateTime DEFAULT_DATE_TIME = DateTime.MinValue;

    public static void SetBool(string key, bool value, bool isSaveImmediately = false) =>
        SetInt(key, value ? BOOL_TRUE_INT_VALUE : BOOL_FALSE_INT_VALUE, isSaveImmediately);

    public static void SetInt(string key, int value, bool isSaveImmediately = false)
    {
        Preferences.Set(key, value);
        SaveIf(isSaveImmediately);
    }

    public static void SetFloat(string key, float value, bool isSaveImmediately = false)
    {
        Preferences.Set(key, value);
        SaveIf(isSaveImmediately);
    }

    public static void SetDouble(string key, double value, bool isSaveImmediately = false) =>
        SetString(key, value.ToString(DOUBLE_FORMAT_SPECIFIER, CultureInfo.InvariantCulture), isSaveImmediately);

    /// <summary>Keeps the kind: a local moment is read back as the local time of wherever the player is then.</summary>
    public static void SetDateTime(string key, DateTime value, bool isSaveImmediately = false) =>
        SetString(key, value.ToBinary().ToString(CultureInfo.InvariantCulture), isSaveImmediately);

    public static void SetString(string key, string? value, bool isSaveImmediately = false)
    {
        Preferences.Set(key, value ?? DEFAULT_STRING);
        SaveIf(isSaveImmediately);
    }

    /// <summary>Nothing is stored as the empty text, and read back as the default.</summary>
    public static void SetObjectValue<T>(string key, T? value, bool saveImmediately = false) =>
        SetString(key, value is null ? "" : StoredObject.Write(value), saveImmediately);

    public static bool GetBool(string key, bool defaultValue = false) =>
        GetInt(key, defaultValue ? BOOL_TRUE_INT_VALUE : BOOL_FALSE_INT_VALUE) == BOOL_TRUE_INT_VALUE;

    public static int GetInt(string key, int defaultValue = DEFAULT_INT_VALUE) => Preferences.GetInt(key, defaultValue);

    public static float GetFloat(string key, float defaultValue = DEFAULT_FLOAT_VALUE) => Preferences.GetFloat(key, defaultValue);

    public static double GetDouble(string key, double defaultValue = DEFAULT_DOUBLE_VALUE) =>
        double.TryParse(GetString(key), CultureInfo.InvariantCulture, out double number) ? number : defaultValue;

    public static DateTime GetDateTime(string key) => GetDateTime(key, DEFAULT_DATE_TIME);

    /// <exception cref="FormatException">Something else than a moment is stored there. It stays as it is.</exception>
    public static DateTime GetDateTime(string key, DateTime defaultValue) =>
        GetString(key) is { Length: > 0 } text ? ReadMoment(text) : defaultValue;

    internal static DateTime ReadMoment(string text) => DateTime.FromBinary(long.Parse(text, CultureInfo.InvariantCulture));

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(string key, string? defaultValue = DEFAULT_STRING) => Preferences.GetText(key, defaultValue);

    /// <summary>The default where nothing is stored, or something that cannot be read.</summary>
    public static T? GetObjectValue<T>(string key, T? defaultValue = default) => StoredObject.Find(key, defaultValue);

    public static bool HasKey(string key) => Preferences.Has(key);

    /// <summary>Reaches the disk with this frame.</summary>
    public static void DeleteKey(string key)
    {
        Preferences.Delete(key);
        Save();
    }

    /// <inheritdoc cref="DeleteKey"/>
    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        DataStateService.Forget();
        Save();
    }

    /// <summary>At the end of this frame: until then a purchase may be half done.</summary>
    public static void Save() => Preferences.SaveSoon();

    private static void SaveIf(bool isWanted)
    {
        if (isWanted)
            Save();
    }
}
