namespace Modules.General;

/// <summary>Keeps nothing in memory: every property reads or writes the player's preferences.</summary>
[InitQueueService(-10, typeof(IStatisticsManager))]
public sealed class StatisticsManager : IStatisticsManager
{
    private const string SettingsVibrationState = "settings_vibration_state";
    private const string SettingsMusicState = "settings_music_state";
    private const string SettingsSoundState = "settings_sound_state";
    private const string CurrentLevelNumberKey = "current_level_number";
    private const string CurrentKeysCountKey = "current_keys_count";
    private const string CurrentStarsCountKey = "current_stars_count";
    private const string SoftCurrencyKey = "soft_currency";
    private const string CountryCodeKey = "country_code";

    private const bool IsVibrationEnabledByDefault = true;
    private const bool IsMusicEnabledByDefault = true;
    private const bool IsSoundEnabledByDefault = true;
    private const int CurrentLevelNumberByDefault = 1;
    private const int CurrentKeysCountByDefault = 0;
    private const int CurrentStarsCountByDefault = 0;
    private const int SoftCurrencyDefault = 0;

    private const string ChinaCountryCode = "ch";

    public event Action<int>? OnCurrentLevelChanged;

    public bool IsVibrationEnabled
    {
        get => CustomPrefs.GetBool(SettingsVibrationState, IsVibrationEnabledByDefault);
        set => CustomPrefs.SetBool(SettingsVibrationState, value);
    }

    public bool IsMusicEnabled
    {
        get => CustomPrefs.GetBool(SettingsMusicState, IsMusicEnabledByDefault);
        set => CustomPrefs.SetBool(SettingsMusicState, value);
    }

    public bool IsSoundEnabled
    {
        get => CustomPrefs.GetBool(SettingsSoundState, IsSoundEnabledByDefault);
        set => CustomPrefs.SetBool(SettingsSoundState, value);
    }

    public int CurrentLevelNumber
    {
        get => CustomPrefs.GetInt(CurrentLevelNumberKey, CurrentLevelNumberByDefault);
        set
        {
            if (Change(CurrentLevelNumberKey, CurrentLevelNumber, value))
                OnCurrentLevelChanged.Raise(value);
        }
    }

    public int CurrentKeysCount
    {
        get => CustomPrefs.GetInt(CurrentKeysCountKey, CurrentKeysCountByDefault);
        set => Change(CurrentKeysCountKey, CurrentKeysCount, value);
    }

    public int CurrentStarsCount
    {
        get => CustomPrefs.GetInt(CurrentStarsCountKey, CurrentStarsCountByDefault);
        set => Change(CurrentStarsCountKey, CurrentStarsCount, value);
    }

    public int SoftCurrency
    {
        get => CustomPrefs.GetInt(SoftCurrencyKey, SoftCurrencyDefault);
        set => Change(SoftCurrencyKey, SoftCurrency, value);
    }

    public string CountryCode
    {
        get => CustomPrefs.GetString(CountryCodeKey);
        set => CustomPrefs.SetString(CountryCodeKey, value);
    }

    public bool IsLocatedInChina => CountryCode == ChinaCountryCode;

    private static bool Change(string key, int current, int value)
    {
        if (current == value)
            return false;
        CustomPrefs.SetInt(key, value);
        return true;
    }
}
