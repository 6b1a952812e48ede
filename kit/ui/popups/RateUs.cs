using Modules.Corvex;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The game's pages in the stores, and what the player did with the question.</summary>
public sealed class RateUsSettings : ScriptableSingleton<RateUsSettings>
{
    private const string ShownKey = "was_rate_us_shown";
    private const string RatedKey = "was_game_rated";

    [field: Authored] public string UrlIos { get; } = "";
    [field: Authored] public string UrlAndroid { get; } = "";
    [field: Authored] public string UrlAmazon { get; } = "";

    public bool WasGameRateShown
    {
        get => CustomPrefs.GetBool(ShownKey);
        set => CustomPrefs.SetBool(ShownKey, value);
    }

    public bool WasGameRated
    {
        get => CustomPrefs.GetBool(RatedKey);
        set => CustomPrefs.SetBool(RatedKey, value);
    }
}

public sealed class RateUsService : SingletonComponent<RateUsService>
{
    public void SetRated() => RateUsSettings.Instance.WasGameRated = true;

    /// <summary>Opens the game's page in the store it was made for. Where there is none the player has rated it all the same.</summary>
    public void RateApp()
    {
        string address = PlatformInfo.AndroidTarget switch
        {
            AndroidTarget.GooglePlay => RateUsSettings.Instance.UrlAndroid,
            AndroidTarget.Amazon => RateUsSettings.Instance.UrlAmazon,
            _ => "",
        };
        Open(address);
        SetRated();
    }

    public bool TryToShowNativeRatePopupIos()
    {
        Open(RateUsSettings.Instance.UrlIos);
        SetRated();
        return false;
    }

    private static void Open(string address)
    {
        if (address.Length > 0)
            Application.OpenAddress(address);
    }
}
