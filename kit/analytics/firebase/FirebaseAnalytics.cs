using System.Globalization;
using Modules.General;

namespace Modules.Firebase;

/// <summary>Events and facts about the player.</summary>
public interface IFirebaseAnalytics : IFirebaseModule
{
    void SetUserConsent(bool isConsentAvailable);

    void LogEvent(string eventName, IReadOnlyDictionary<string, object>? parameters);

    void SetUserProperty(string propertyName, string propertyValue);

    void SetScreenName(string screenName, string screenClass);

    void SetUserId(string userId);
}

/// <summary>Hears who agreed and who he is, and nothing of what he does.</summary>
public class FirebaseAnalyticsAttribution : IFirebaseAnalytics
{
    /// <summary>A refusal switches the collection off.</summary>
    public void SetUserConsent(bool isConsentAvailable)
    {
        CustomDebug.Log($"[Firebase] Requested set user consent to {isConsentAvailable}");
        FirebaseManager.Sdk.IsAnalyticsCollectionEnabled = isConsentAvailable;
        CustomDebug.Log($"[Firebase] Set user consent to {isConsentAvailable}");
    }

    public virtual void LogEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) { }

    public virtual void SetUserProperty(string propertyName, string propertyValue) { }

    public virtual void SetScreenName(string screenName, string screenClass) { }

    public void SetUserId(string userId) => FirebaseManager.Sdk.SetUserId(userId);
}

/// <summary>Hears everything.</summary>
public sealed class FirebaseAnalyticsImplementation : FirebaseAnalyticsAttribution
{
    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        var all = new OrderedDictionary<string, object>();
        foreach (var (name, value) in parameters ?? new Dictionary<string, object>())
            all.Add(
                name,
                value switch
                {
                    int or long => Convert.ToInt64(value, CultureInfo.InvariantCulture),
                    float or double => Convert.ToDouble(value, CultureInfo.InvariantCulture),
                    _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
                }
            );
        FirebaseManager.Sdk.LogEvent(eventName, all);
    }

    public override void SetUserProperty(string propertyName, string propertyValue) => FirebaseManager.Sdk.SetUserProperty(propertyName, propertyValue);

    public override void SetScreenName(string screenName, string screenClass) => FirebaseManager.Sdk.SetCurrentScreen(screenName, screenClass);
}
