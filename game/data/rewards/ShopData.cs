using Kvor.Services;

namespace Quellan.Data;

/// <summary>What there is to win and to buy, and for how many coins. Remote tests may put other amounts in place of most.</summary>
public sealed class ShopData : Asset
{
    /// <summary>What there is to collect, in the order in which the player meets it.</summary>
    [Authored] private CustomContentDatabase? skins;

    /// <summary>By kind: paths of the rewards. A kind that is not written follows from the collection.</summary>
    [Authored] private Dictionary<InventoryItemType, List<string>> rewardItems;

    [Authored] private int adReward;
    [Authored] private int firstSlotReward;
    [Authored] private int secondSlotReward;
    [Authored] private int premiumSlotReward;
    [Authored] private int firstSlotBuyPrice;
    [Authored] private int secondSlotBuyPrice;
    [Authored] private int firstSlot;
    [Authored] private int secondSlot;
    [Authored] private int premiumSlot;

    /// <summary>Progress at which the player gets a gift, one after another.</summary>
    [Authored] private List<int> giftProgressSequence;

    /// <summary>For a video, and in the single chest.</summary>
    public int AdReward => adReward;

    public int ShopFirstSlot => firstSlotReward;

    public int ShopSecondSlot => secondSlotReward;

    /// <summary>Also the price of a skin in the shop.</summary>
    public int ShopPremiumReward => premiumSlotReward;

    public int ShopBuyFirstSlotPrice => firstSlotBuyPrice;

    public int ShopBuySecondSlotPrice => secondSlotBuyPrice;

    public int PowermeterFirstSlot => firstSlot;

    public int PowermeterSecondSlot => secondSlot;

    public int PowermeterPremiumSlot => premiumSlot;

    public IReadOnlyList<int> GiftProgressSequnce => giftProgressSequence;

    /// <summary>Once, on the first visit.</summary>
    [field: Authored] public int InitCoinsCount { get; }

    [field: Authored] public Sprite CoinsIcon { get; }

    public override void AfterLoading()
    {
        foreach (var kind in (skins?.Items ?? []).GroupBy(static skin => skin.ItemType))
        {
            List<string> paths =
            [
                .. kind
                    .Where(static skin => !Skins.StartingInventoryItems.Contains(skin.CreateInventoryItem()))
                    .Select(static skin => $"Data/Shop/Rewards/{skin.ItemType}s/{skin.SkinName}"),
            ];
            // The rotation begins with the second of a list, and comes to the first at last.
            rewardItems.TryAdd(kind.Key, [.. paths.TakeLast(1), .. paths.SkipLast(1)]);
        }
    }

    /// <summary>A new list of the rewards of a kind, in the order in which the player meets them.</summary>
    public List<IRewardItem> GetRewardItems(InventoryItemType type) => rewardItems[type].ConvertAll(Load);

    /// <summary>From now on the amounts of the tests hold.</summary>
    public void UpdateAbTestValues(AbTestData data)
    {
        adReward = data.adReward;
        (firstSlotReward, secondSlotReward, premiumSlotReward) = (data.firstSlotReward, data.secondSlotReward, data.premiumSlotReward);
        (firstSlotBuyPrice, secondSlotBuyPrice) = (data.firstSlotBuyPrice, data.secondSlotBuyPrice);
        (firstSlot, secondSlot, premiumSlot) = (data.firstSlot, data.secondSlot, data.premiumSlot);
    }

    private IRewardItem Load(string path) =>
        Assets.Load<Asset>(path) switch
        {
            IRewardItem reward => reward,
            null => throw new InvalidOperationException($"{this} names the reward '{path}', which does not exist."),
            var other => throw new InvalidCastException($"{this} names '{path}', which is no reward but a {other.GetType().Name}."),
        };
}
