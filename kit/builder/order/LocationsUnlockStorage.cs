using Modules.General;

namespace Modules.Builder;

/// <summary>Remembers which places are open, and which are about to be shown so.</summary>
public sealed class LocationsUnlockStorage
{
    public string GetPrefsKey(string locationId) => $"{PrefsKeys.Builder.LocationUnlockedPrefix}_{locationId}";

    public string GetQueuedPrefsKey(string locationId) => $"{PrefsKeys.Builder.LocationQueuedPrefix}_{locationId}";

    public IEnumerable<string> GetUnlockedLocationIds() =>
        BuilderData.Instance.LocationIds.Where(locationId => CustomPrefs.GetBool(GetPrefsKey(locationId)));

    public void UnlockLocation(string locationId) => CustomPrefs.SetBool(GetPrefsKey(locationId), true);

    public bool IsLocationQueued(string locationId) => CustomPrefs.HasKey(GetQueuedPrefsKey(locationId));

    public void QueueLocationUnlock(string locationId) => CustomPrefs.SetBool(GetQueuedPrefsKey(locationId), true);

    /// <summary>It was shown: it waits no longer.</summary>
    public void EnqueueLocationUnlock(string locationId) => CustomPrefs.DeleteKey(GetQueuedPrefsKey(locationId));
}
