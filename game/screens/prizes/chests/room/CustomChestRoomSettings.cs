using Kvor.Services;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>Nine chests: coins in eight of them, and somewhere the next skin; more coins when the player has them all.</summary>
public sealed class CustomChestRoomSettings(NineChests chests, IPlayerDataService player) : IScreenSettings
{
    private const string Meta = "chest_room";
    private const int CoinPrizes = 8;

    /// <summary>Whichever chest is opened as that one, counted from 0, has the best prize.</summary>
    public int BestPrizeOpenIndex { get; set; } = chests.BestPrizeOpenIndex();

    /// <summary>In the order in which they come out. Ask once: the next answer is another one.</summary>
    public List<Reward> DrawPrizes()
    {
        var items = chests.GetCommonItems(CoinPrizes);
        // Settings with fewer different prizes give some of them twice.
        List<Reward> prizes = [.. Enumerable.Range(0, CoinPrizes).Select(i => items[i % items.Length].ToReward())];
        var shop = DataHub.Instance.Shop;
        prizes.Insert(BestPrizeOpenIndex, ChestLists.Draw(Meta, player) ?? Reward.CreateCurrencyReward(shop.ShopPremiumReward, shop.CoinsIcon));
        return prizes;
    }
}
