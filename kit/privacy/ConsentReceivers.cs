using System.Reflection;
using Modules.General;

namespace Modules.Privacy;

/// <summary>Tells the player's answer to everybody whom the settings name.</summary>
internal static class ConsentReceivers
{
    public static void Tell(bool isConsentAvailable)
    {
        foreach (string name in ZorlPrivacySettings.Instance.ConsentApiClassesNamesIncludingAssemblies)
            try
            {
                InitializationQueueConfiguration
                    .FindClass(name)
                    ?.GetMethod("SetUserConsent", BindingFlags.Public | BindingFlags.Static, [typeof(bool)])
                    ?.CreateDelegate<Action<bool>>()(isConsentAvailable);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, name);
            }
    }
}
