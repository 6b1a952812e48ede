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
                var receiver = InitializationQueueConfiguration.FindClass(name)?.GetMethod("SetUserConsent", BindingFlags.Public | BindingFlags.Static, [typeof(bool)]);
                if (receiver is null)
                    Log.Error($"The privacy settings name '{name}', which cannot hear the player's answer: there is no such class, or it has no static SetUserConsent.");
                else
                    receiver.CreateDelegate<Action<bool>>()(isConsentAvailable);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, name);
            }
    }
}
