using Modules.General;

namespace Modules.Privacy;

// What is remembered of the player's answers, and of what the server has got.
public sealed partial class ZorlPrivacyManager
{
    /// <summary>Statistics of the two questions: how often each was asked and answered since they were last sent.</summary>
    private static readonly string[] counters =
    [
        TermsShown,
        TermsAccepted,
        TermsRead,
        ConsentShown,
        ConsentAccepted,
        ConsentDenied,
    ];

    private const string TermsShown = "terms_of_use_popup_show";
    private const string TermsAccepted = "terms_of_use_popup_accept";
    private const string TermsRead = "terms_of_use_popup_details";
    private const string ConsentShown = "consent_popup_show";
    private const string ConsentAccepted = "consent_popup_accept";
    private const string ConsentDenied = "consent_popup_deny";

    /// <summary>The player has answered.</summary>
    public bool WasPrivacyPopupsShown
    {
        get => CustomPrefs.GetBool("was_privacy_popups_shown");
        set => CustomPrefs.SetBool("was_privacy_popups_shown", value);
    }

    public bool IsUserConsentAvailable
    {
        get => CustomPrefs.GetBool("is_user_consent_available", true);
        set => CustomPrefs.SetBool("is_user_consent_available", value);
    }

    /// <summary>Used when nobody can be asked.</summary>
    public bool IsLastPositionInEurope
    {
        get => CustomPrefs.GetBool("is_last_position_in_europe", true);
        set => CustomPrefs.SetBool("is_last_position_in_europe", value);
    }

    /// <summary>The name that the privacy server has given to the player.</summary>
    public string UserId
    {
        get => CustomPrefs.GetString("user_id_gdpr") ?? "";
        set => CustomPrefs.SetString("user_id_gdpr", value);
    }

    public bool WasIdfaSavedOnServer
    {
        get => CustomPrefs.GetBool("was_idfa_saved_on_server");
        set => CustomPrefs.SetBool("was_idfa_saved_on_server", value);
    }

    public bool WasDeviceIdSavedOnServer
    {
        get => CustomPrefs.GetBool("was_device_id_saved_on_server");
        set => CustomPrefs.SetBool("was_device_id_saved_on_server", value);
    }

    public string SavedIdfa
    {
        get => CustomPrefs.GetString("saved_idfa") ?? "";
        set => CustomPrefs.SetString("saved_idfa", value);
    }

    public string SavedDeviceId
    {
        get => CustomPrefs.GetString("saved_device_id") ?? "";
        set => CustomPrefs.SetString("saved_device_id", value);
    }

    public string SavedFirebaseId
    {
        get => CustomPrefs.GetString("saved_firebase_id") ?? "";
        set => CustomPrefs.SetString("saved_firebase_id", value);
    }

    public int TermsOfUsePopupShowCount
    {
        get => CustomPrefs.GetInt(TermsShown);
        set => CustomPrefs.SetInt(TermsShown, value);
    }

    public int TermsOfUsePopupAcceptClickCount
    {
        get => CustomPrefs.GetInt(TermsAccepted);
        set => CustomPrefs.SetInt(TermsAccepted, value);
    }

    public int TermsOfUsePopupDetailsClickCount
    {
        get => CustomPrefs.GetInt(TermsRead);
        set => CustomPrefs.SetInt(TermsRead, value);
    }

    public int ConsentPopupShowCount
    {
        get => CustomPrefs.GetInt(ConsentShown);
        set => CustomPrefs.SetInt(ConsentShown, value);
    }

    public int ConsentPopupAcceptClickCount
    {
        get => CustomPrefs.GetInt(ConsentAccepted);
        set => CustomPrefs.SetInt(ConsentAccepted, value);
    }

    public int ConsentPopupDenyClickCount
    {
        get => CustomPrefs.GetInt(ConsentDenied);
        set => CustomPrefs.SetInt(ConsentDenied, value);
    }

    public string FirebaseId { get; private set; } = "";

    /// <summary>Null changes nothing.</summary>
    public string Idfa
    {
        get;
        set => field = value ?? field;
    } = "";

    /// <summary>An empty one changes nothing.</summary>
    public string DeviceId
    {
        get;
        set => field = string.IsNullOrEmpty(value) ? field : value;
    } = "";

    private static void SendStartPopupsAnalytics()
    {
        foreach (string counter in counters)
        {
            for (int i = CustomPrefs.GetInt(counter); i > 0; i--)
                EngineAnalytics.CustomEvent(counter);
            CustomPrefs.SetInt(counter, 0);
        }
    }
}
