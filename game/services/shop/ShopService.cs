/*
 * Keeps the catalogue of skins in memory and brings it in line with what the player owns and
 * wears. The constructor fills it once from the starting skins and the reward lists; later calls
 * only change flags on those items and sort them again. Ownership is stored by the inventory and
 * what is worn by Skins, so unlocking and locking touch these as well as the item. Unlocks by
 * reward, by type or by rotation all run through the overload that takes an InventoryItem, and it
 * alone raises the unlock event.
 */
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Services;

/// <inheritdoc/>
public sealed class ShopService : IShopService
{
    /// <summary>Skins with such words in their names are no wares.</summary>
    public static readonly IReadOnlyList<string> Exclusions = ["kitchen", "pirate", "boss", "surprise", "isles"];

    /// <summary>
    /// The order counts too: FillCatalogue takes the reward lists type by type in this sequence.
    /// </summary>
    public static readonly IReadOnlyList<InventoryItemType> ItemTypesUnlockableWithMoney = [InventoryItemType.Plumber, InventoryItemType.Connector, InventoryItemType.Pet];

    private readonly IInventoryService inventory;
    private readonly IPlayerDataService playerDataService;
    private readonly ICurrencyService currencyService;
    private readonly IGameEventService gameEventService;
    private readonly ITimeService timeService;
    private readonly ShopData shopData = DataHub.Instance.Shop;
    private readonly List<ShopItem> allItems = [];

    public ShopService(
        IInventoryService inventory,
        IPlayerDataService playerDataService,
        ICurrencyService currencyService,
        IGameEventService gameEventService,
        ITimeService timeService,
        IPrefsService prefsService
    )
    {
        this.inventory = inventory;
        this.playerDataService = playerDataService;
        this.currencyService = currencyService;
        this.gameEventService = gameEventService;
        this.timeService = timeService;
        FillCatalogue();
        // The controller is handed this service while it is still being built, so the catalogue is
        // filled before. The starting skins follow as ordinary unlocks; one that the catalogue
        // lacks, such as the pet "None", which IsWare drops, simply yields null.
        RewardItemsController = new RewardItemsController(shopData, prefsService, this);
        foreach (var skin in Skins.StartingInventoryItems)
            TryUnlockItem(skin, select: false);
    }

    /// <summary>
    /// A live view, not a copy: Sort empties and refills the list beneath it, so unlocking or
    /// locking a skin inside a foreach over it makes the loop throw. GetItems returns a list of its
    /// own and can be walked meanwhile.
    /// </summary>
    public IReadOnlyList<ShopItem> AllItems => allItems.AsReadOnly();

    public RewardItemsController RewardItemsController { get; }

    /// <summary>
    /// Bears the same name as its type: Skins.StartingInventoryItems reaches the static list,
    /// Skins.Wear this player's instance.
    /// </summary>
    private Skins Skins => playerDataService.Skins;

    public IReadOnlyList<ShopItem> GetItems(InventoryItemType itemType) => allItems.FindAll(item => item.InventoryItem.ItemType == itemType);

    // ---- wearing

    public bool IsItemSelectable(ShopItem shopItem) => !shopItem.IsPremium && IsSkin(shopItem);

    public bool IsItemSelected(ShopItem shopItem) => IsSkin(shopItem) && Skins.IsWorn(shopItem.InventoryItem);

    public bool TrySelectItem(Reward reward)
    {
        Skins.SetSkinByRewardId(reward.Id);
        gameEventService.ShopEvents.SelectItem();
        return true;
    }

    public bool TrySelectItem(ShopItem shopItem)
    {
        Skins.Wear(shopItem.InventoryItem);
        gameEventService.ShopEvents.SelectItem();
        return true;
    }

    // ---- rewards

    public bool IsOwned(Reward reward) => FindSkin(reward) is { } skin && IsItemUnlocked(skin);

    /// <summary>
    /// No skin means coins, since FindSkin throws for an unknown id instead of returning null. For
    /// a skin the result is that of the unlock, so one that is missing from the catalogue gives
    /// false as well.
    /// </summary>
    public bool TryGive(Reward reward, bool select)
    {
        if (FindSkin(reward) is { } skin)
            return TryUnlockItem(skin, select) is not null;
        currencyService.EarnMoney(reward.Amount);
        return true;
    }

    /// <summary>Nothing for coins.</summary>
    private static InventoryItem? FindSkin(Reward reward) =>
        reward.Type == RewardType.Currency
            ? null
            : CustomContentDatabase.Service.FindSkin(reward.Id)
                ?? throw new KeyNotFoundException($"The content database does not know the reward '{reward.Id}'.");

    // ---- unlocking

    internal bool IsItemUnlocked(InventoryItem inventoryItem) => Find(inventoryItem) is { IsUnlocked: true };

    /// <summary>
    /// The catalogue is asked first, so nothing is saved for a skin that the shop does not carry.
    /// Whether it is owned already is decided by the inventory and not by IsUnlocked, so a skin
    /// shown by OpenAllItems can still be earned. The event comes last: its listeners find the item
    /// flagged, sorted and, if wished, already worn.
    /// </summary>
    public ShopItem? TryUnlockItem(InventoryItem inventoryItem, bool select)
    {
        if (Find(inventoryItem) is not { } item || !inventory.TryAddItem(item.InventoryItem, save: true))
            return null;
        (item.IsUnlocked, item.IsNew, item.UnlockedAt) = (true, true, timeService.GameTime());
        Sort();
        if (select)
            TrySelectItem(item);
        gameEventService.ShopEvents.UnlockItem(item);
        return item;
    }

    /// <summary>
    /// The checks stop at the first that fails, so the inventory is touched only for a catalogue
    /// skin that is no starting one. Only a skin that is worn at that moment is replaced, and only
    /// within its own type.
    /// </summary>
    public bool TryLockItem(InventoryItem inventoryItem)
    {
        if (Skins.StartingInventoryItems.Contains(inventoryItem) || Find(inventoryItem) is not { } item || inventory.TryRemoveItem(inventoryItem, save: true) is null)
            return false;
        (item.IsUnlocked, item.IsNew) = (false, false);
        Sort();
        if (Skins.IsWorn(inventoryItem))
            Skins.SetStartSkins(inventoryItem.ItemType);
        return true;
    }

    public bool TryUnlockItem(InventoryItemType itemType, Enum itemEnum, bool select) =>
        TryUnlockItem(new InventoryItem(itemType, itemEnum, isTaken: false), select) is not null;

    public bool TryUnlockItem(PlumberSkinType skin, bool select) => TryUnlockItem(InventoryItemType.Plumber, skin, select);

    public bool TryUnlockItem(ConnectorType skin, bool select) => TryUnlockItem(InventoryItemType.Connector, skin, select);

    public bool TryUnlockItem(PetType skin, bool select) => TryUnlockItem(InventoryItemType.Pet, skin, select);

    /// <summary>
    /// Null has several causes: the rotation has nothing left to offer, its reward makes no skin,
    /// or the unlock itself is refused.
    /// </summary>
    public ShopItem? TryUnlockRandomItem(InventoryItemType itemType, bool select) =>
        RewardItemsController.GetNextRewardItem(itemType, out _)?.CreateInventoryItem() is { } skin ? TryUnlockItem(skin, select) : null;

    /// <summary>
    /// Sets just the flag in memory and leaves the inventory and the order alone. IsOwned reads the
    /// same flag and so answers true for these skins too.
    /// </summary>
    public void OpenAllItems() => allItems.ForEach(static item => item.IsUnlocked = true);

    public bool CanUnlockWithMoney(InventoryItemType itemType) => ItemTypesUnlockableWithMoney.Contains(itemType);

    /// <summary>
    /// Coins equal to the price are enough. With no locked skin left the answer is false, however
    /// many coins there are.
    /// </summary>
    public bool IsUnlockWithMoneyAvailable(InventoryItemType itemType) =>
        CanUnlockWithMoney(itemType) && RewardItemsController.GetLockedCount(itemType) > 0 && currencyService.GetMoney() >= shopData.ShopPremiumReward;

    public IReadOnlyList<InventoryItemType> GetItemTypesUnlockWithMoneyAvailable() => [.. ItemTypesUnlockableWithMoney.Where(IsUnlockWithMoneyAvailable)];

    // ---- what the player has not seen yet

    public bool HasNewItems() => allItems.Exists(IsNotTaken);

    public bool HasNewItems(InventoryItemType itemType) => GetItems(itemType).Any(IsNotTaken);

    /// <summary>
    /// Items unlocked at 40, 0 and 12 seconds come out as 40, 12, 0. Equal times keep their
    /// catalogue order, because the sort is stable.
    /// </summary>
    public IReadOnlyList<ShopItem> GetItemsToHighlight() => [.. allItems.Where(static item => item.IsNew).OrderByDescending(static item => item.UnlockedAt)];

    public void ResetNewItems() => allItems.ForEach(static item => item.IsNew = false);

    public void ResetNewItems(InventoryItemType itemType)
    {
        foreach (var item in GetItems(itemType))
            item.IsNew = false;
    }

    // ---- the catalogue

    /// <summary>The starting skins come first, then all rewards in the order in which the player meets them.</summary>
    private void FillCatalogue()
    {
        var held = inventory.GetAllItems();
        // OfType drops the nulls of rewards that make no skin.
        var rewards = ItemTypesUnlockableWithMoney.SelectMany(shopData.GetRewardItems).Select(static reward => reward.CreateInventoryItem()).OfType<InventoryItem>();
        // The premium list is empty, so IsPremium is false for the whole catalogue, and the first
        // sort key in Sort changes nothing.
        allItems.AddRange(Skins.StartingInventoryItems.Concat(rewards).Where(IsWare).Select(skin => ShopItemFactory.Create(skin, held, premiumItems: [])));
        Sort();
    }

    /// <summary>
    /// A word counts anywhere in the name and in any case: "BossCat" would be dropped for "boss",
    /// and so would "Embossed".
    /// </summary>
    private static bool IsWare(InventoryItem skin)
    {
        string name = skin.AsEnum().ToString();
        return name != "None" && !Exclusions.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Otherwise everything keeps its order: what was unlocked last is the last of the unlocked.</summary>
    private void Sort()
    {
        // OrderByDescending is stable, which List.Sort is not, and the kept order rests on that.
        // With A unlocked and B and C locked, unlocking C gives A, C, B. The query reads allItems
        // lazily, so it must be turned into an array before the list is cleared.
        ShopItem[] sorted = [.. allItems.OrderByDescending(static item => item.IsPremium).ThenByDescending(static item => item.IsUnlocked)];
        allItems.Clear();
        allItems.AddRange(sorted);
    }

    private ShopItem? Find(InventoryItem skin) => allItems.Find(item => item.InventoryItem.Equals(skin));

    private static bool IsNotTaken(ShopItem item) => item is { IsUnlocked: true, InventoryItem.IsTaken: false };

    /// <summary>
    /// Never returns false: a kind without an enum throws, so IsItemSelectable and IsItemSelected
    /// fail loudly for it.
    /// </summary>
    private static bool IsSkin(ShopItem item) =>
        InventoryItem.ItemTypeToEnum.ContainsKey(item.InventoryItem.ItemType)
            ? true
            : throw new InvalidOperationException($"A shop item of the kind {item.InventoryItem.ItemType} can be neither worn nor chosen.");
}
