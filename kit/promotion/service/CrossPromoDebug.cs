using Modules.General;

namespace Modules.CrossPromo;

/// <summary>The module's own lines in the log, where its settings ask for them.</summary>
public static class CrossPromoDebug
{
    public const string ApiClient = "[ApiClient - V2]";
    public const string ContentProvider = "[ContentProvider]";
    public const string CrossPromo = "[CrossPromo]";
    public const string Interstitial = "[Interstitial]";
    public const string VideoPlayer = "[VideoPlayer]";
    public const string CrossPromoService = "[CrossPromoService]";
    public const string AdSource = "[Ad Source]";
    public const string WebView = "[Web View]";

    public static void Log(string message) => Log("", message);

    public static void Log(string tag, string message)
    {
        if (CrossPromoSettings.Instance.IsDebug)
            CustomDebug.Log($"{CrossPromo}{tag} :: {message}");
    }
}
