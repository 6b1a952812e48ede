using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>One chest between two levels, with the next skin in it; coins when the player has them all.</summary>
public sealed class CustomSingleChestSettings(IRewardItem gift, IShopService shop, IPlayerDataService player, ChestEvents events) : ISingleChestSettings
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

    /// <summary>For whose sake the chest comes. What is in it comes out of the pool.</summary>
    public Sprite? GiftSprite => gift.GetIcon();

    /// <summary>Gives that gift, and not what is in the chest.</summary>
    public Action OnClaimedCallback => () => gift.TryGive(shop);

    Action<Reward> ISingleChestSettings.OnClaimedCallback => OnClaimed;

    public Action<bool> OnScreenHide { get; } = static _ => CustomRewardsPool.ForgetDrawn();

    public Action OnGiftOpenStart { get; } = events.BeginChestOpen;

    /// <summary>What was in the chest belongs to the player, who puts it on at once.</summary>
    public void OnClaimed(Reward reward) => shop.TryGive(reward, select: true);
}
