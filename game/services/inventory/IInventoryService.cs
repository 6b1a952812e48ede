namespace Kvor.Services;

/// <summary>The skins that the player owns.</summary>
public interface IInventoryService
{
    /// <summary>Reads the stored inventory anew; changes that were not saved are lost.</summary>
    void Load();

    void Save();

    /// <summary>The item must be held. It is not saved.</summary>
    void SetTaken(InventoryItem item, bool isTaken);

    /// <summary>A view that shows later changes, too.</summary>
    IReadOnlyList<InventoryItem> GetAllItems();

    IReadOnlyList<InventoryItem> GetItems(InventoryItemType itemType);

    /// <summary>False when an equal item is held already, which then stays as it is.</summary>
    bool TryAddItem(InventoryItem item, bool save);

    bool HasItem(InventoryItem item);

    /// <summary>The item that was held, or nothing.</summary>
    InventoryItem? TryRemoveItem(InventoryItem item, bool save);
}
