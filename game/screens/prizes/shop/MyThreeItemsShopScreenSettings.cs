using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>What lies on the stall: people, hose ends or pets in turn. Where no skin is left there are coins for a film.</summary>
public sealed class MyThreeItemsShopScreenSettings(IPlayerDataService player) : IAdvertisedScreenSettings
{
    private const string MetaPrefix = "three_item_shop_";

    /// <summary>By card, and then by kind.</summary>
    private static readonly string[][] listBySlots =
    [
        ["ShopPlumbers50", "ShopConnectors50", "ShopPets50"],
        ["ShopPlumbers100", "ShopConnectors100", "ShopPets100"],
        PrizeLists.Premium,
    ];

    public string Placement => "ThreeItemShopReward";

    public static bool IsShopAvailable => !CustomContentDatabase.Service.IsAllItemsReceived();

    /// <summary>Ask once for each visit: the next answer is about another kind. The last card always costs a film, and has a skin as long as there is one.</summary>
    public ThreeItemShopRewardInfo[] DrawOffers()
    {
        player.ThreeItemsShopType = PrizeLists.Choose(player.ThreeItemsShopType + 1, PrizeLists.Default, PrizeLists.Premium);
        var (third, second, first) = (Draw(2), Draw(1), Draw(0));
        Reward[] rewards = (first, second, third) switch
        {
            ({ } a, { } b, { } c) => [a, b, c],
            (null, { } b, { } c) => [b, Coins(0), c],
            (_, null, { } c) => [first ?? Coins(0), Coins(1), c],
            (_, { } b, null) => [first ?? Coins(0), Coins(2), b],
            ({ } a, null, null) => [Coins(2), Coins(1), a],
            _ => [Coins(0), Coins(1), Coins(2)],
        };
        var shop = DataHub.Instance.Shop;
        return [.. rewards.Select((reward, i) => new ThreeItemShopRewardInfo(reward, i == 1 ? shop.ShopBuySecondSlotPrice : shop.ShopBuyFirstSlotPrice, IsAds: i == 2 || reward.Type == RewardType.Currency))];
    }

    private Reward? Draw(int slot) =>
        Reward.CreateFromPool($"{MetaPrefix}{slot + 1}", [listBySlots[slot][player.ThreeItemsShopType]], skipReserved: true, shouldReserve: false);

    private static Reward Coins(int slot)
    {
        var shop = DataHub.Instance.Shop;
        int amount = slot switch
        {
            0 => shop.ShopFirstSlot,
            1 => shop.ShopSecondSlot,
            _ => shop.ShopPremiumReward,
        };
        return Reward.CreateCurrencyReward(amount, shop.CoinsIcon);
    }
}
