using Modules.General;

namespace Modules.Max;

/// <summary>Whether the mediation's advertisements may know the player.</summary>
public static class ZorlMaxManager
{
    static ZorlMaxManager() => Runtime.AlsoReset(static () => HasUserConsent = false);

    public static bool HasUserConsent { get; private set; }

    public static void SetUserConsent(bool isConsentShouldBeSet) => HasUserConsent = isConsentShouldBeSet;
}
