using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>What lies on the stall: people, hose ends or pets in turn. Where no skin is left there are coins for a film.</summary>
public sealed class MyThreeItemsShopScreenSettings(IShopService shop, ICurrencyService currency, IPlayerDataService player) : IThreeItemShopScreenSettings
{
    /// <summary>By card, and then by kind.</summary>
    private static readonly string[][] listBySlots =
    [
        ["ShopPlumbers50", "ShopConnectors50", "ShopPets50"],
        ["ShopPlumbers100", "ShopConnectors100", "ShopPets100"],
        PrizeLists.Premium,
    ];

    public bool IsShopAvailable => !CustomContentDatabase.Service.IsAllItemsReceived();

    public string Placement => "ThreeItemShopReward";

    public bool ShouldSkipReservedReward => true;

    public bool ShouldReserveReward => false;

    public ThreeItemShopRewardInfo[] RewardInfos => GetRewardInfos();

    public Transform? Root => GameManager.InstanceIfExist?.GameRoot;

    public bool CanUseAdsButtonAgainstInactive => true;

    public Func<int, string[]> GetRewardsPoolListsSlot => GetRewardPoolList;

    public Func<int, Reward> GetRewardForSlot { get; } = GetCurrencyRewardForSlot;

    public Func<int> GetMoney { get; } = currency.GetMoney;

    public Action<int> SpendMoney { get; } = currency.SpendMoney;

    public Action<Reward> OnOpen => UnlockItem;

    public Action OnClose { get; set; } = CustomRewardsPool.ForgetDrawn;

    private static ThreeItemShopRewardInfo[] GetRewardInfos()
    {
        var prices = DataHub.Instance.Shop;
        return [new(prices.ShopBuyFirstSlotPrice), new(prices.ShopBuySecondSlotPrice), new(prices.ShopBuyFirstSlotPrice)];
    }

    private string[] GetRewardPoolList(int slot)
    {
        // With the last card a visit begins, and with it the next kind.
        if (slot == listBySlots.Length - 1)
            player.ThreeItemsShopType = PrizeLists.Choose(player.ThreeItemsShopType + 1, PrizeLists.Default, PrizeLists.Premium);
        return [listBySlots[slot][player.ThreeItemsShopType]];
    }

    private void UnlockItem(Reward reward) => shop.TryGive(reward, select: true);

    private static Reward GetCurrencyRewardForSlot(int slot)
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
