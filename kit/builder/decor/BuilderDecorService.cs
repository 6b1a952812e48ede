using Modules.General;

namespace Modules.Builder;

/// <summary>Knows the town's decorations, remembers which pieces were got, and whether there are more than the player has seen.</summary>
public class BuilderDecorService
{
    private readonly List<DecorObject> decorObjects = [];

    public DecorObject[] DecorObjects => [.. decorObjects];

    /// <summary>Something can still be got.</summary>
    public bool HaveAvailableToUnlock => GetQuantityUnlockedObjects() > 0;

    public virtual string GetPrefKey(string locationId, DecorItem decorItem) => $"{locationId}_{decorItem.GetName}".ToLowerInvariant();

    public bool IsItemCompleted(string locationId, DecorItem decorItem) => CustomPrefs.GetBool(GetPrefKey(locationId, decorItem));

    public void UnlockItem(string locationId, DecorItem decorItem) => CustomPrefs.SetBool(GetPrefKey(locationId, decorItem), true);

    /// <summary>Of how many there is a piece to get.</summary>
    public virtual int GetQuantityUnlockedObjects() => decorObjects.Count(static one => one.Status == DecorObjectStatus.Incomplete);

    public bool IsNewObjects() => CustomPrefs.GetBool(PrefsKeys.Decor.IsNewObjects);

    public virtual void SetIsNewObjects() =>
        CustomPrefs.SetBool(PrefsKeys.Decor.IsNewObjects, CustomPrefs.GetInt(PrefsKeys.Decor.QuantityUnlocked) < GetQuantityUnlockedObjects());

    /// <summary>Adds those of a place that are not known yet.</summary>
    public void SetObjects(IEnumerable<DecorObject> objects)
    {
        ForgetDestroyed();
        decorObjects.AddRange(objects.Except(decorObjects));
        BuilderService.Service?.DecorEvents.UpdateDecorObjects(DecorObjects);
    }

    public void StartListeningSubscriptionRequests()
    {
        StopListeningSubscriptionRequests();
        if (BuilderService.Service is not { } service)
            return;
        service.Events.LocationVisualUnlockFinished += BuilderEvents_LocationVisualUnlockFinished;
        service.Events.BuilderShowed += BuilderEvents_OnBuilderShowed;
        service.DecorEvents.DecorScrollRequest += BuilderDecorEvents_DecorScrollRequest;
    }

    public void StopListeningSubscriptionRequests()
    {
        if (BuilderService.Service is not { } service)
            return;
        service.Events.LocationVisualUnlockFinished -= BuilderEvents_LocationVisualUnlockFinished;
        service.Events.BuilderShowed -= BuilderEvents_OnBuilderShowed;
        service.DecorEvents.DecorScrollRequest -= BuilderDecorEvents_DecorScrollRequest;
    }

    private void BuilderEvents_LocationVisualUnlockFinished(string locationId)
    {
        ForgetDestroyed();
        foreach (var one in decorObjects)
            one.UpdateStatus();
        SetIsNewObjects();
    }

    private void BuilderEvents_OnBuilderShowed() => SetIsNewObjects();

    /// <summary>The player sees all there is.</summary>
    private void BuilderDecorEvents_DecorScrollRequest()
    {
        CustomPrefs.SetInt(PrefsKeys.Decor.QuantityUnlocked, GetQuantityUnlockedObjects());
        SetIsNewObjects();
    }

    private void ForgetDestroyed() => decorObjects.RemoveAll(static one => !one.Exists());
}
