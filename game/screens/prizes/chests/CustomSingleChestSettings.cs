using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>One chest between two levels, with the next skin in it; coins when the player has them all.</summary>
public sealed class CustomSingleChestSettings(IShopService shop, IPlayerDataService player, ChestEvents events) : ISingleChestSettings
{
    public const string ChestPlacement = "SingleChestReward";

    public string Placement => ChestPlacement;

    public bool ShouldSkipReservedReward => true;

    public bool ShouldReserveReward => false;

    public bool ShouldUseUnlockPopup => true;

    public string[] RewardPoolLists => ChestLists.Next(player);

    public string GiftName => "SKIN";

    public Func<Reward> GetCurrencyForReward { get; } = static () =>
    {
        var shop = DataHub.Instance.Shop;
        return Reward.CreateCurrencyReward((int)MathF.Round(shop.AdReward * DataHub.Instance.Chests.SingleChestSettings.CoinShares.RandomObject()), shop.CoinsIcon);
    };

    public Action<Reward> OnClaimedCallback => reward => shop.TryGive(reward, select: true);

    public Action<bool> OnScreenHide { get; } = static _ => CustomRewardsPool.ForgetDrawn();

    public Action OnGiftOpenStart { get; } = events.BeginChestOpen;
}
