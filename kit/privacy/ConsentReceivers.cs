using System.Reflection;
using Modules.General;

namespace Modules.Privacy;

/// <summary>Tells the player's answer to everybody whom the settings name.</summary>
internal static class ConsentReceivers
{
    private static IReadOnlyList<string> Names => ZorlPrivacySettings.Instance.ConsentApiClassesNamesIncludingAssemblies;

    /// <summary>Names that lead nowhere: their back ends would never hear that the player refuses.</summary>
    public static IEnumerable<string> Faults =>
        Names
            .Where(static name => Find(name) is null)
            .Select(static name =>
                $"{ZorlPrivacySettings.FileName} names '{name}', which cannot hear the player's answer: there is no such class, or it has no static SetUserConsent."
            );

    public static void Tell(bool isConsentAvailable)
    {
        foreach (string fault in Faults)
            Log.Error(fault);
        foreach (string name in Names)
            try
            {
                Find(name)?.Invoke(isConsentAvailable);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, name);
            }
    }

    private static Action<bool>? Find(string name) =>
        InitializationQueueConfiguration.FindClass(name)?.GetMethod("SetUserConsent", BindingFlags.Public | BindingFlags.Static, [typeof(bool)])?.CreateDelegate<Action<bool>>();
}

internal sealed class ConsentReceiversRule : ContentRule
{
    public override IEnumerable<string> FindFaults() => ConsentReceivers.Faults;
}
