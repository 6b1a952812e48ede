using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>Coins, a skin, and a better one. When no skin is left, coins for every strike.</summary>
public sealed class MyPowerMeterSettings(IShopService shop, ICurrencyService currency) : IPowerMeterSettings
{
    /// <summary>The last strike wins the better one.</summary>
    private const int PremiumSlot = 1;

    /// <summary>There is something to win.</summary>
    public bool IsPowerMeterAvailable => !CustomContentDatabase.Service.IsAllItemsReceived();

    public string Placement => "PowerMeterReward";

    public bool ShouldReserveReward => false;

    public bool ShouldSkipReservedReward => true;

    public Reward CurrencyReward => GetCoins(0);

    public Func<int, string[]> GetRewardPoolListsSlot { get; } = static slot => [Choose(slot == PremiumSlot ? PrizeLists.Premium : PrizeLists.Default)];

    public Func<int, Reward> GetRewardForSlot { get; } = GetCoins;

    public Func<int> GetMoney { get; } = currency.GetMoney;

    public Action<Reward> OnRewardGet => reward => shop.TryGive(reward, select: true);

    public Action OnScreenHide { get; } = CustomRewardsPool.ForgetDrawn;

    private static Reward GetCoins(int slot)
    {
        var shop = DataHub.Instance.Shop;
        return Reward.CreateCurrencyReward(slot switch { 0 => shop.PowermeterFirstSlot, 1 => shop.PowermeterSecondSlot, _ => shop.PowermeterPremiumSlot }, shop.CoinsIcon);
    }

    /// <summary>Any, but none that the player has complete while another has something left.</summary>
    private static string Choose(string[] lists) => lists[PrizeLists.Choose(Chance.Between(0, lists.Length), lists)];
}
