using Kvor.Services;
using Modules.General;

namespace Tests;

public sealed class ShopTest : OwnedTest
{
    [Fact]
    public void The_first_start_gives_the_starting_skins_and_later_ones_give_nothing()
    {
        var unlocked = new List<string>();
        Hub.GameEventService.ShopEvents.ItemUnlocked += item => unlocked.Add(item.InventoryItem.AsEnum().ToString());
        Assert.Equal(9, Shop.AllItems.Count);
        Assert.Equal(["Plumber", "Default"], unlocked);
        Assert.Equal("[\"1_1_1\",\"2_1_1\"]", CustomPrefs.GetString("inventory_items"));

        var next = NextStart();
        Assert.Equal((2, 2, false), (unlocked.Count, next.AllItems.Count(static item => item.IsUnlocked), next.HasNewItems()));
        Assert.Empty(next.GetItemsToHighlight());
    }

    [Fact]
    public void A_skin_is_unlocked_once_and_worn_at_once()
    {
        var item = Shop.TryUnlockItem(Plumber(PlumberSkinType.Fireman), select: true);
        Assert.True(Shop.IsItemSelected(item!));
        // The last of those that are owned.
        Assert.Same(item, Shop.AllItems[2]);
        Assert.Null(Shop.TryUnlockItem(Plumber(PlumberSkinType.Fireman), select: true));
        Assert.Null(Shop.TryUnlockItem(Plumber(PlumberSkinType.Buzz), select: true));
        Assert.Equal(PlumberSkinType.Fireman, Hub.PlayerDataService.Skins.PlumberSkin);
    }

    [Fact]
    public void New_skins_are_highlighted_until_they_are_seen()
    {
        Shop.ResetNewItems();
        Frame(1);
        Shop.TryUnlockItem(PlumberSkinType.Clown, select: false);
        Frame(1);
        Shop.TryUnlockItem(PetType.Owl, select: false);
        Assert.Equal(["Pet", "Plumber"], Shop.GetItemsToHighlight().Select(static item => item.InventoryItem.ToString()));

        Shop.ResetNewItems(InventoryItemType.Pet);
        Assert.Single(Shop.GetItemsToHighlight());
        Assert.True(Shop.HasNewItems(InventoryItemType.Pet));
        // Nobody has tapped them, so they are new again after the next start.
        Assert.Equal(2, NextStart().GetItemsToHighlight().Count);
    }

    [Theory]
    [InlineData(99, "")]
    [InlineData(100, "Connector, Pet")]
    public void Coins_buy_what_is_left(int coins, string kinds)
    {
        foreach (var skin in new[] { PlumberSkinType.Ninja, PlumberSkinType.Chemist, PlumberSkinType.Fireman, PlumberSkinType.Clown })
            Shop.TryUnlockItem(skin, select: false);
        Hub.CurrencyService.EarnMoney(coins);
        Assert.Equal(kinds, string.Join(", ", Shop.GetItemTypesUnlockWithMoneyAvailable()));
    }

    private static ShopService NextStart() =>
        new(new InventoryService(Hub.PrefsService), Hub.PlayerDataService, Hub.CurrencyService, Hub.GameEventService, Hub.TimeService, Hub.PrefsService);
}
