using Modules.General;
using Quellan.Data;

namespace Kvor.Services;

/// <summary>
/// In which order the player meets the skins of a kind, and the gift that comes nearer with every level.
/// What is reserved as the gift is given by nobody else, unless nothing else is left.
/// </summary>
public sealed class RewardItemsController(ShopData shopData, IPrefsService prefsService, IShopService shopService)
{
    private const int progressPerLevel = 10;
    private const int None = -1;

    /// <summary>As it was before the level that has just been played.</summary>
    public int PrevGiftProgress
    {
        get => prefsService.GetInt(PrefsKeys.Result.GetSpecialRewardProgress, 0);
        private set => prefsService.SetInt(PrefsKeys.Result.GetSpecialRewardProgress, value);
    }

    public int CurrentGiftProgress => PrevGiftProgress + progressPerLevel;

    /// <summary>Where the next gift waits. The last target stays for all further gifts.</summary>
    public int GetCalculatedMaxGiftProgress => shopData.GiftProgressSequnce[Math.Min(GiftIndex, shopData.GiftProgressSequnce.Count - 1)];

    /// <summary>Only on the very number: a target between two steps is never reached.</summary>
    public bool IsAllGiftProgressReceived => CurrentGiftProgress == GetCalculatedMaxGiftProgress;

    private int GiftIndex
    {
        get => Math.Max(0, prefsService.GetInt(PrefsKeys.Result.GetSpecialRewardProgressIndex, 0));
        set => prefsService.SetInt(PrefsKeys.Result.GetSpecialRewardProgressIndex, value);
    }

    // ---- the rotation

    /// <summary>The next skin that the player does not own; nothing when there is none. The rotation goes on.</summary>
    public IRewardItem? GetNextRewardItem(InventoryItemType itemType) => GetNextRewardItem(itemType, out _);

    /// <inheritdoc cref="GetNextRewardItem(InventoryItemType)"/>
    /// <param name="indexNow">Where the rotation stands now.</param>
    public IRewardItem? GetNextRewardItem(InventoryItemType itemType, out int indexNow)
    {
        var items = shopData.GetRewardItems(itemType);
        string key = PrefsKeys.Shop.GetRewardItemIndexKey(itemType);
        indexNow = (prefsService.GetInt(key, 0) + 1) % items.Count;
        var next = indexNow < 0 ? null : FindNext(itemType, items, ref indexNow);
        prefsService.SetInt(key, indexNow);
        return next;
    }

    /// <summary>How many skins of a kind the player can still get.</summary>
    public int GetLockedCount(InventoryItemType itemType)
    {
        var locked = shopService.GetItems(itemType).Where(static item => !item.IsUnlocked).Select(static item => item.InventoryItem).ToHashSet();
        return shopData.GetRewardItems(itemType).Count(reward => reward.CreateInventoryItem() is { } item && locked.Contains(item));
    }

    // ---- the gift

    /// <summary>The gift that waits for the player. Where there is none, the next of the rotation is reserved.</summary>
    public IRewardItem? GetSpecialRewardItem(InventoryItemType itemType)
    {
        var items = shopData.GetRewardItems(itemType);
        if (GetReserved(itemType, items) is var reserved and not None && !FindOwned(itemType).Contains(items[reserved].CreateInventoryItem()))
            return items[reserved];
        var next = GetNextRewardItem(itemType, out int index);
        Reserve(itemType, next is null ? None : index);
        return next;
    }

    /// <summary>It is reserved as the gift. Unlike the question for the gift, this one reserves nothing.</summary>
    public bool IsGift(InventoryItem skin)
    {
        var items = shopData.GetRewardItems(skin.ItemType);
        return GetReserved(skin.ItemType, items) is var reserved and not None && skin.Equals(items[reserved].CreateInventoryItem());
    }

    /// <summary>A level more, unless the gift waits to be taken.</summary>
    public void ClaimProgress()
    {
        if (!IsAllGiftProgressReceived)
            PrevGiftProgress = CurrentGiftProgress;
    }

    /// <summary>The player takes the gift and wears it. The last two values change nothing.</summary>
    public void ClaimGiftProgress(IRewardItem gift, RewardedVideoShowingAdsState adsState, bool isAutoSelect)
    {
        gift.TryGive(shopService);
        Reserve(InventoryItemType.Plumber, None);
        GetSpecialRewardItem(InventoryItemType.Plumber);
        BeginNextGift();
    }

    /// <summary>The player does not want the gift.</summary>
    public void SkipGiftProgress()
    {
        Reserve(InventoryItemType.Plumber, None);
        BeginNextGift();
    }

    private void BeginNextGift()
    {
        PrevGiftProgress = 0;
        GiftIndex++;
    }

    // ----

    /// <summary>Looks at every skin once, from a place on. The place becomes that of the skin, or of the last one looked at.</summary>
    private IRewardItem? FindNext(InventoryItemType itemType, List<IRewardItem> items, ref int place)
    {
        int reserved = GetReserved(itemType, items);
        var owned = FindOwned(itemType);
        int start = place;
        for (int i = 0; i < items.Count; i++)
        {
            place = (start + i) % items.Count;
            if (place != reserved && !owned.Contains(items[place].CreateInventoryItem()))
                return items[place];
        }
        return reserved != None && !owned.Contains(items[reserved].CreateInventoryItem()) ? items[reserved] : null;
    }

    private HashSet<InventoryItem?> FindOwned(InventoryItemType itemType) => [.. shopService.GetUnlockedItems(itemType).Select(static item => item.InventoryItem)];

    /// <summary>A gift beyond the end of the list was stored when there were more skins: it is none.</summary>
    private int GetReserved(InventoryItemType itemType, List<IRewardItem> items) =>
        prefsService.GetInt(PrefsKeys.Result.GetSpecialRewardItemIndexKey(itemType), None) is >= 0 and var index && index < items.Count ? index : None;

    private void Reserve(InventoryItemType itemType, int index) => prefsService.SetInt(PrefsKeys.Result.GetSpecialRewardItemIndexKey(itemType), index);
}
