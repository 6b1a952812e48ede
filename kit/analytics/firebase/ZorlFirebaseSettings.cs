using Modules.General;

namespace Modules.Firebase;

/// <summary>What the analytics library gets. A game that builds its back end without them sends no events.</summary>
public sealed class ZorlFirebaseSettings : ScriptableSingleton<ZorlFirebaseSettings>
{
    [Authored] private bool shouldSendGameAnalytics;
    [Authored] private long cacheExpiration = 3600;
    [Authored] private DefaultValueStruct[] defaultValues = [];
    [Authored] private int firebaseIdFetchRetryDelay = 250;

    public bool ShouldSendGameAnalytics => shouldSendGameAnalytics;

    public long CacheExpiration => cacheExpiration;

    public IReadOnlyList<DefaultValueStruct> DefaultValues => defaultValues;

    public int FirebaseIdFetchRetryDelay => firebaseIdFetchRetryDelay;

    public struct DefaultValueStruct
    {
        public string key;
        public string value;
        public string description;
    }
}
