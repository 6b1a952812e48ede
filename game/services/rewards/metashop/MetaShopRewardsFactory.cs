using Quellan.Data;

namespace Kvor.Services;

/// <summary>
/// Fills the shop after a level: skins of one kind, which is another one each time, and tickets where no skin is left.
/// The last skin is had for a video, the others for coins.
/// </summary>
public sealed class MetaShopRewardsFactory
{
    private readonly IPrefsService prefsService;
    private readonly IShopService shopService;
    private readonly MetaShopData metaShop = DataHub.Instance.MetaShop;

    /// <param name="currencyService">Rewards find it themselves when they are paid out.</param>
    public MetaShopRewardsFactory(IPrefsService prefsService, IShopService shopService, ICurrencyService currencyService)
    {
        this.prefsService = prefsService;
        this.shopService = shopService;
        _ = currencyService;
    }

    /// <summary>Which kind comes next.</summary>
    public int GenerationIndex
    {
        get => prefsService.GetInt(PrefsKeys.ShopGenerationIndex, 0);
        private set => prefsService.SetInt(PrefsKeys.ShopGenerationIndex, value);
    }

    /// <param name="slotsCount">Three at most.</param>
    public IReadOnlyList<SlotInfo> GenerateSlots(int slotsCount)
    {
        var slots = new SlotInfo[slotsCount];
        var generated = new List<InventoryItem>();
        var kind = InventoryItemType.None;
        bool hasVideo = false;
        for (int i = slotsCount - 1; i >= 0; i--)
        {
            var skin = i == slotsCount - 1 ? BeginWithNextKind(generated, out kind) : GenerateRewardItem(kind, generated);
            if (skin is null)
            {
                slots[i] = new SlotInfo(new TicketsRewardItem(metaShop.GetTicketsRangeRewardData(i).Generate()), 0);
                continue;
            }
            int price = GeneratePrice(i);
            slots[i] = new SlotInfo(skin, hasVideo ? price : 0);
            hasVideo = true;
        }
        return slots;
    }

    /// <summary>The next skin of a kind; nothing when there is none, or only those that were generated already.</summary>
    public IRewardItem? GenerateRewardItem(InventoryItemType itemType, List<InventoryItem> generatedItems)
    {
        if (itemType == InventoryItemType.None)
            return null;
        var reward = shopService.RewardItemsController.GetNextRewardItem(itemType, out _);
        if (reward?.CreateInventoryItem() is not { } skin || generatedItems.Contains(skin))
            return null;
        generatedItems.Add(skin);
        return reward;
    }

    /// <summary>Leaves out kinds of which the player owns everything.</summary>
    private IRewardItem? BeginWithNextKind(List<InventoryItem> generated, out InventoryItemType kind)
    {
        var kinds = metaShop.ItemTypesOrder;
        int start = Math.Max(0, GenerationIndex);
        for (int i = 0; i < kinds.Length; i++)
        {
            int index = (start + i) % kinds.Length;
            kind = kinds[index];
            if (GenerateRewardItem(kind, generated) is not { } skin)
                continue;
            GenerationIndex = index + 1;
            return skin;
        }
        kind = InventoryItemType.None;
        return null;
    }

    /// <summary>A price of nothing would make it a video: the dice get a second chance.</summary>
    private int GeneratePrice(int slotIndex)
    {
        var range = metaShop.GetCashRangeRewardData(slotIndex);
        return range.Generate() is > 0 and var price ? price : range.Generate();
    }

    public sealed record SlotInfo(IRewardItem RewardItem, int Price)
    {
        /// <summary>It is had for a video.</summary>
        public bool IsAds => Price < 1;
    }
}
