using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Scenes;

namespace Tests;

/// <summary>Shop, rewards pool and gift on the game's own skins: what one of them gives, all know.</summary>
public sealed class CollectionTest : EngineTest
{
    private static readonly string[] anyPlumber = ["DefaultPlumbers"];

    private static IShopService Shop => ServicesHub.Instance.ShopService;

    private static Skins Skins => ServicesHub.Instance.PlayerDataService.Skins;

    private static IRewardsPool Pool => RewardsPool.Service!;

    [Fact]
    public void What_was_stored_apart_is_joined_at_the_start()
    {
        CustomPrefs.SetString("inventory_items", """["1_1_1","2_1_1","1_5_1"]""");
        CustomPrefs.SetString(
            "prize_pool.saved_data",
            """{"reserved":{},"selected":{},"received":["plumber_plumber","pet_owl","pet_owl","pet_of_tomorrow"],"skipped":[],"loops":{}}"""
        );
        PlayersLife.Begin();
        Assert.Equal("""["1_1_1","2_1_1","1_5_1","3_15_0"]""", CustomPrefs.GetString("inventory_items"));
        Assert.Equal((true, true, true), (Pool.IsReceived("plumber_chemist"), Pool.IsReceived("connector_default"), Pool.IsReceived("pet_of_tomorrow")));

        Pool.MarkAsNotReceived("pet_owl");
        Pool.MarkAsNotReceived("plumber_plumber");
        Assert.Equal(["Plumber", "Default", "Chemist"], Shop.AllItems.Where(static item => item.IsUnlocked).Select(static item => $"{item.InventoryItem.AsEnum()}"));
    }

    [Fact]
    public void Whoever_gives_a_skin_tells_all_others()
    {
        PlayersLife.Begin();
        Pool.MarkAsReceived("connector_frog");
        Assert.True(Shop.IsOwned(Get("connector_frog")));
        Assert.Equal(ConnectorType.Default, Skins.Connector);

        Shop.TryUnlockItem(PlumberSkinType.Clown, select: true);
        Assert.Equal((true, "plumber_clown"), (Pool.IsReceived("plumber_clown"), Pool.GetSelectedItem("AllPlumbers")));

        var prize = new TicketsRewardItem(20).ToReward();
        Assert.Equal((true, 20, false), (Shop.TryGive(prize, select: true), ServicesHub.Instance.CurrencyService.GetMoney(), Shop.IsOwned(prize)));
        Assert.Equal((true, false), (Shop.TryGive(Get("pet_owl"), select: true), Shop.TryGive(Get("pet_owl"), select: true)));
        Assert.Equal((PetType.Owl, "pet_owl"), (Skins.Pet, Pool.GetSelectedItem("AllPets")));
    }

    [Fact]
    public void Chests_leave_the_gift_to_the_player_until_nothing_else_is_left()
    {
        PlayersLife.Begin();
        string first = Pool.Rewards["DefaultPlumbers"][0].Id;
        int gift = DataHub.Instance.Shop.GetRewardItems(InventoryItemType.Plumber).FindIndex(reward => reward.ToReward().Id == first);
        CustomPrefs.SetInt(PrefsKeys.Result.GetSpecialRewardItemIndexKey(InventoryItemType.Plumber), gift);
        while (Reward.CreateFromPool("single_chest", anyPlumber, skipReserved: false, shouldReserve: true) is { } prize && prize.Id != first)
            Shop.TryGive(prize, select: false);
        Assert.Equal([first], Pool.Rewards["DefaultPlumbers"].Select(static one => one.Id).Where(static id => !Pool.IsReceived(id)));
    }

    /// <summary>The player has all pets that chests give, and all plumbers that there are.</summary>
    [Fact]
    public void Kinds_take_turns_and_complete_ones_are_passed_over_whatever_is_stored()
    {
        PlayersLife.Begin();
        foreach (string id in new[] { "DefaultPets", "DefaultPlumbers", "PremiumPlumbers" }.SelectMany(static list => Pool.Rewards[list]).Select(static reward => reward.Id))
            Pool.MarkAsReceived(id);
        int[] stored = [-5, 0, 1, 2, 3];
        Assert.Equal([1, 1, 1, 1, 1], stored.Select(static kind => PrizeLists.Choose(kind, PrizeLists.Default)));
        Assert.Equal([1, 1, 1, 2, 1], stored.Select(static kind => PrizeLists.Choose(kind, PrizeLists.Default, PrizeLists.Premium)));
    }

    [Fact]
    public void What_is_owed_is_paid_once_by_its_screen_or_by_the_next_start()
    {
        CustomPrefs.SetString("owed_rewards", "4:150;5:pet_of_tomorrow;broken");
        PlayersLife.Begin();
        var owed = ServicesHub.Instance.OwedRewards;
        int tripled = owed.Owe(Reward.CreateCurrencyReward(100, icon: null));
        int owl = owed.Owe(Get("pet_owl"));
        Assert.True(owed.Pay(tripled, instead: Reward.CreateCurrencyReward(300, icon: null)));
        Assert.False(owed.Pay(tripled));
        var withoutShop = new OwedRewards(new CustomPrefsService(), ServicesHub.Instance.CurrencyService, static () => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(() => withoutShop.Pay(owl));
        Assert.Equal((300, false), (ServicesHub.Instance.CurrencyService.GetMoney(), Shop.IsOwned(Get("pet_owl"))));

        owed.PayAll();
        owed.PayAll();
        Assert.Equal((450, true), (ServicesHub.Instance.CurrencyService.GetMoney(), Shop.IsOwned(Get("pet_owl"))));
        Assert.Equal("5:pet_of_tomorrow", CustomPrefs.GetString("owed_rewards"));
    }

    [Fact]
    public void A_skin_of_a_later_version_is_worn_as_the_starting_one()
    {
        CustomPrefs.SetString("plumber_skin", "99");
        CustomPrefs.SetString("connector_skin", "99");
        Assert.Equal(((PlumberSkinType)99, (ConnectorType)99), (Skins.PlumberSkin, Skins.Connector));
        var data = DataHub.Instance;
        Assert.Same(data.Characters.GetCharacterTemplateByType(PlumberSkinType.Plumber), data.Characters.GetCharacterTemplateByType(Skins.PlumberSkin));
        Assert.Same(data.Connectors.GetMovableTemplateByType(ConnectorType.Default), data.Connectors.GetMovableTemplateByType(Skins.Connector));
        Assert.Null(data.Pets.GetPetTemplateByType((PetType)99));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(8, 0)]
    [InlineData(9, 1)]
    public void The_shelf_opens_on_the_page_of_what_is_worn(int worn, int page)
    {
        PlayersLife.Begin();
        var plumbers = Pool.Rewards["AllPlumbers"].FindAll(static one => !CustomContentDatabase.Service.Get(one.Id)!.IsPremium);
        foreach (var plumber in plumbers.Where(static one => !Pool.IsReceived(one.Id)))
            Pool.MarkAsReceived(plumber.Id);
        Pool.SetSelectedItem("AllPlumbers", plumbers[worn].Id);
        var manager = Assets.Load<UiManager>("Prefabs/Gui/UiManager")!.Copy();
        manager.Show(UiScreenType.Collections, new GallerySettings(), null);
        Frame();
        var pages = World.First<HorizontalScroll>()!;
        Assert.Equal(page, pages.Childs.FindIndex(one => one.Position.X == pages.Transform.Position.X));
    }

    private static Reward Get(string id) => Reward.CreateFromContentItem(CustomContentDatabase.Service.Get(id)!);
}
