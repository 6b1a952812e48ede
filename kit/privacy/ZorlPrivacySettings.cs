using System.Text.RegularExpressions;
using Modules.General;

namespace Modules.Privacy;

/// <summary>Settings of the questions about the player's data. Their server is one of the <see cref="ServerSettings"/>.</summary>
public sealed partial class ZorlPrivacySettings : ScriptableSingleton<ZorlPrivacySettings>
{
    public static readonly Regex AppIdFormatRegex = AppIdFormat();

    [Authored] private string appID = "";
    [Authored] private string developmentSecretKey = "";
    [Authored] private string productionSecretKey = "";

    /// <summary>Empty: there is no such page, and a few words stand in for it.</summary>
    [Authored] private string termsOfUseUri = "";

    [Authored] private float secondsForSendDataOnServer = 10;
    [Authored] private string publisherID = "";
    [Authored] private float maxSecondsBeforeEeaLocationResponse = 2;
    [Authored] private float additionalDelayBeforeFirstGDPRPopup = -1;

    /// <summary>Classes that hear the player's answer, with their assemblies. Each has a static SetUserConsent.</summary>
    [Authored] private List<string> consentApiClassesNamesIncludingAssemblies = [];

    private bool isAppIdVerified;

    public static bool IsDebugBuild => Application.IsDevelopment;

    /// <exception cref="InvalidDataException">It is no name of a package.</exception>
    public static string AppId
    {
        get
        {
            var settings = Instance;
            if (!settings.isAppIdVerified)
                VerifyAppId(settings.appID);
            settings.isAppIdVerified = true;
            return settings.appID;
        }
    }

    public static string SecretKey => IsDebugBuild ? Instance.developmentSecretKey : Instance.productionSecretKey;

    public static string ServerUri => ServerSettings.Instance.Privacy;

    public static string TermsOfUseUri => Instance.termsOfUseUri;

    public static float SecondsForSendDataOnServer => Instance.secondsForSendDataOnServer;

    public static string PublisherId => Instance.publisherID;

    public static float MaxSecondsBeforeEeaLocationResponse => Instance.maxSecondsBeforeEeaLocationResponse;

    public static float AdditionalDelayBeforeFirstGDPRPopup => Instance.additionalDelayBeforeFirstGDPRPopup;

    public IReadOnlyList<string> ConsentApiClassesNamesIncludingAssemblies => consentApiClassesNamesIncludingAssemblies;

    public static void VerifyAppId(string id)
    {
        if (id.Length == 0)
            CustomDebug.LogWarning("AppId in privacy plugin settings is empty!");
        else if (!AppIdFormatRegex.IsMatch(id))
            throw new InvalidDataException("AppId in privacy plugin settings has incorrect format!");
    }

    [GeneratedRegex(@"^com(\.[a-z0-9_]+){2,3}$")]
    private static partial Regex AppIdFormat();
}
