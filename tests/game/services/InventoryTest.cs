using Kvor.Services;
using Modules.General;

namespace Tests;

public sealed class InventoryTest : EngineTest
{
    private const string Key = "inventory_items";

    private enum OtherSkin
    {
        None,
        Fifth = 5,
    }

    [Theory]
    [InlineData("", "[]")]
    [InlineData("[\"1_5_1\",\"2_1_0\"]", "[\"1_5_1\",\"2_1_0\"]")]
    [InlineData("[\"Plumber_5_7\",\"3_99_0_x\"]", "[\"1_5_1\",\"3_99_0\"]")]
    public void Items_come_back_as_they_were_stored(string stored, string again)
    {
        CustomPrefs.SetString(Key, stored);
        var inventory = NewInventory();
        inventory.GetAllItems();
        inventory.Save();
        Assert.Equal(again, CustomPrefs.GetString(Key));
    }

    [Theory]
    [InlineData("[\"1_5_1\",\"1_5\",\"0_1_1\",\"x_1_1\",\"1_x_1\",\"3_2_0\"]", "[\"1_5_1\",\"3_2_0\"]")]
    [InlineData("[\"1_5_1\"", "[]")]
    public void The_game_starts_with_a_damaged_inventory_and_loses_nothing(string damaged, string rest)
    {
        CustomPrefs.SetString(Key, damaged);
        var inventory = NewInventory();
        Assert.ThrowsAny<Exception>(inventory.Load);

        Assert.Equal(rest == "[]" ? 0 : 2, inventory.GetAllItems().Count);
        Assert.Equal((rest, damaged), (CustomPrefs.GetString(Key), CustomPrefs.GetString("inventory_items_unreadable")));
    }

    [Fact]
    public void A_skin_is_held_once_whether_or_not_the_player_has_seen_it()
    {
        var inventory = NewInventory();
        Assert.True(inventory.TryAddItem(Chemist(isTaken: false), save: true));
        Assert.False(inventory.TryAddItem(Chemist(isTaken: true), save: true));
        Assert.False(inventory.GetItems(InventoryItemType.Plumber)[0].IsTaken);

        inventory.SetTaken(Chemist(isTaken: false), true);
        inventory.Load();
        Assert.False(inventory.GetAllItems()[0].IsTaken);
        Assert.NotNull(inventory.TryRemoveItem(Chemist(isTaken: true), save: true));
        Assert.Equal("[]", CustomPrefs.GetString(Key));
    }

    [Fact]
    public void Foreign_skins_are_others_until_they_are_loaded_again()
    {
        var inventory = NewInventory();
        var foreign = new InventoryItem(InventoryItemType.Plumber, OtherSkin.Fifth, isTaken: false);
        inventory.TryAddItem(foreign, save: true);
        Assert.False(inventory.HasItem(Chemist(isTaken: false)));
        Assert.Equal((PlumberSkinType.Chemist, OtherSkin.Fifth), (foreign.AsPlumberSkin(), foreign.AsEnum<Enum>()));

        inventory.Load();
        Assert.True(inventory.HasItem(Chemist(isTaken: false)));
    }

    private static InventoryService NewInventory() => new(new CustomPrefsService());

    private static InventoryItem Chemist(bool isTaken) => new(InventoryItemType.Plumber, PlumberSkinType.Chemist, isTaken);
}
