using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>One chest between two levels, with the next skin in it; coins when the player has them all.</summary>
public sealed class CustomSingleChestSettings(IPlayerDataService player) : IAdvertisedScreenSettings
{
    public const string ChestPlacement = "SingleChestReward";

    private const string Meta = "single_chest";

    public string Placement => ChestPlacement;

    /// <summary>Ask once: the next answer is another one.</summary>
    public Reward DrawPrize()
    {
        var shop = DataHub.Instance.Shop;
        return ChestLists.Draw(Meta, player) ?? Reward.CreateCurrencyReward(shop.AdReward, shop.CoinsIcon);
    }
}
