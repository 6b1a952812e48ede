using Modules.General;

namespace Modules.Builder;

/// <summary>What is built next, for how much, and what stands already.</summary>
public class BuilderUnlockService
{
    private readonly ItemsUnlockStorage itemsUnlockStorage = new();
    private readonly LocationsUnlockStorage locationsUnlockStorage = new();

    public Func<int, bool> IsEnoughCurrency => BuilderService.Service!.Settings.IsEnoughCurrency;

    /// <summary>The first thing of which no look stands.</summary>
    public virtual ItemData? FindNextItemDataToUnlock() => BuilderData.Instance.ItemsUnlockOrder.FirstOrDefault(item => GetUnlockedVariantId(item.Id) is null);

    /// <summary>Whether the player can pay it or not; -1 when everything stands.</summary>
    public int GetNextUnlockPrice() => FindNextItemDataToUnlock()?.Price ?? -1;

    /// <summary>None while the player cannot pay it.</summary>
    public ItemData? GetNextUnlockItemData() => FindNextItemDataToUnlock() is { } item && IsEnoughCurrency(item.Price) ? item : null;

    public string? GetUnlockedVariantId(string itemId) => itemsUnlockStorage.GetUnlockedVariantIds(itemId).FirstOrDefault();

    /// <summary>When this returns, it is on the disk, together with what was paid for it and what it has brought.</summary>
    public void UnlockItem(string itemId, string variantId)
    {
        itemsUnlockStorage.UnlockVariantId(itemId, variantId);
        var service = BuilderService.Service!;
        if (BuilderData.Instance.GetItemData(itemId).Trophy is { } trophy)
            service.TrophiesService.IncrementLevelTrophy(trophy);
        Services.SoundManager?.Play(service.Settings.BuildingUnlockSoundKey);
        service.Events.UnlockItem(new(itemId, variantId));
        CustomPrefs.Save();
    }

    public bool IsLocationUnlocked(string locationId) =>
        BuilderData.Instance.LocationIdsUnlockedByDefault.Contains(locationId) || locationsUnlockStorage.GetUnlockedLocationIds().Contains(locationId);

    public bool IsLocationQueued(string locationId) => locationsUnlockStorage.IsLocationQueued(locationId);

    public void UnlockLocation(string locationId)
    {
        locationsUnlockStorage.UnlockLocation(locationId);
        locationsUnlockStorage.EnqueueLocationUnlock(locationId);
    }

    public void QueueLocationUnlock(string locationId) => locationsUnlockStorage.QueueLocationUnlock(locationId);

    public void EnqueueLocationUnlock(string locationId) => locationsUnlockStorage.EnqueueLocationUnlock(locationId);
}
