namespace Kvor.Services;

/// <summary>Remembers what the shop unlocks while it is switched on, for a screen that tells of it later.</summary>
public sealed class ShopUnlockObserver : Component
{
    [Service] private IGameEventService events;

    private readonly List<ShopItem> unlockedItems = [];

    public static ShopUnlockObserver Create(string name)
    {
        var owner = new SceneObject("ShopUnlockObserver_" + name);
        owner.SurviveSceneChanges();
        return owner.Add<ShopUnlockObserver>();
    }

    /// <summary>In the order in which they were unlocked.</summary>
    public ShopItem[] GetUnlockedItems(InventoryItemType itemType) => [.. unlockedItems.Where(item => item.InventoryItem.ItemType == itemType)];

    public void Clear() => unlockedItems.Clear();

    protected override void Enabled() => events.ShopEvents.ItemUnlocked += unlockedItems.Add;

    protected override void Disabled() => events.ShopEvents.ItemUnlocked -= unlockedItems.Add;
}
