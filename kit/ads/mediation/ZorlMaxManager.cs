using Modules.General;

namespace Modules.Max;

/// <summary>Whether the mediation's advertisements may know the player, and the mediation's own screen for developers.</summary>
public static class ZorlMaxManager
{
    static ZorlMaxManager() => Runtime.AlsoReset(static () => (HasUserConsent, Sdk) = (false, new DesktopMaxSdk()));

    public static bool HasUserConsent { get; private set; }

    /// <summary>Tests put another one here.</summary>
    internal static IMaxSdk Sdk { get; set; } = new DesktopMaxSdk();

    /// <summary>A refusal counts as well, and so does a change of mind: without a word the SDK would go on as its networks like it.</summary>
    public static void SetUserConsent(bool isConsentShouldBeSet) => Sdk.HasUserConsent = HasUserConsent = isConsentShouldBeSet;

    public static void ShowMediationDebugger() => Sdk.ShowMediationDebugger();
}
