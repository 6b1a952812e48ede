using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Scenes;

namespace Tests;

/// <summary>Small rules of the older screens. Their scenes show how they are played.</summary>
public sealed class OlderScreensTest : EngineTest
{
    [Theory]
    [InlineData(999, 4, "999")]
    [InlineData(1000, 4, "1K")]
    [InlineData(1234, 0, "1.2K")]
    [InlineData(12345, 6, "12345")]
    [InlineData(999_999, 4, "1000K")]
    [InlineData(1_950_000, 4, "1.9M")]
    [InlineData(long.MaxValue, 4, "9.2bb")]
    [InlineData(-5000, 4, "-5000")]
    public void Large_amounts_are_shortened_and_never_look_larger(long amount, int digits, string text) => Assert.Equal(text, MoneyFormat.ToAbbreviatedString(amount, digits));

    [Fact]
    public void Dots_follow_the_pages_and_hide_where_there_is_one()
    {
        var pages = Assets.Load<SceneObject>("Prefabs/Gui/Older/Shop/Screen")!.GetBelow<PagesHandler>(evenInactive: true)!.Copy();
        pages.Init(4, 0);
        pages.CurrentPage = 99;
        Assert.Equal(3, pages.CurrentPage);
        pages.CurrentPage = -3;
        Assert.Equal(
            [PageDotState.Active, PageDotState.Inactive, PageDotState.Inactive, PageDotState.Inactive],
            pages.Transform.Children.Select(static dot => dot.Get<PageDot>()!.State)
        );
        pages.Init(1, 5);
        Assert.Equal((0, false, 1), (pages.CurrentPage, pages.Owner.IsActive, pages.Transform.ChildCount));
        pages.Init(0, 0);
        Assert.Equal((0, 0), (pages.CurrentPage, pages.Transform.ChildCount));
    }

    [Fact]
    public void A_skin_of_an_earlier_day_is_news_until_it_is_touched()
    {
        CustomPrefs.SetString("inventory_items", """["1_1_1","2_1_1","1_5_0"]""");
        PlayersLife.Begin();
        var shop = ServicesHub.Instance.ShopService;
        var card = Assets.Load<ShopItemView>("Prefabs/Gui/Older/Shop/Card")!.Copy();
        card.UpdateInfo(shop.GetItems(InventoryItemType.Plumber).Single(static item => item is { IsUnlocked: true, IsNew: true }));
        Assert.True(shop.HasNewItems(InventoryItemType.Plumber));
        card.Get<Button>()!.Click();
        Assert.False(shop.HasNewItems(InventoryItemType.Plumber));
    }

    [Fact]
    public void A_slot_of_the_older_wheel_shows_coins_and_plumbers_only()
    {
        PlayersLife.Begin();
        var slot = Assets.Load<Quellan.Roulette.RouletteElement>("Prefabs/Gui/Older/Roulette/Slot")!.Copy();
        slot.SetupReward(new CurrencyRouletteRewardInfo { Value = 75 });
        slot.RefreshVisual();
        Assert.Equal((true, false, "75"), (World.Find("Coins") is not null, World.Find("Somebody") is not null, slot.GetBelow<Label>()!.Text));
        slot.SetupReward(new CannonRouletteRewardInfo { SkinType = PlumberSkinType.Plumber });
        slot.RefreshVisual();
        Assert.Equal((true, false), (World.Find("Known") is not null, World.Find("New") is not null));
        slot.SetupReward(new RouletteRewardInfo());
        Assert.Throws<InvalidOperationException>(slot.RefreshVisual);
    }

    [Fact]
    public void A_model_is_held_by_its_middle_and_stands_on_its_lower_edge()
    {
        var mesh = new Mesh { Bounds = (new Vector3(-1, 0, -1), new Vector3(1, 2, 1)) };
        var model = new SceneObject("Toy");
        model.Transform.Position = new Vector3(5, 10, 0);
        var part = new SceneObject("Part", model.Transform).Add<MeshRenderer>();
        part.Mesh = mesh;
        part.Transform.LocalPosition = new Vector3(0, 1, 0);
        var held = new ItemUnlockObjectFactory(new AssetServices()).CreateMeshCenterWrapper(model);
        Assert.Equal(new Vector3(5, 11.5f, 0), held.wrapperObject.Transform.Position);
        Assert.Equal(new Vector3(0, -1.5f, 0), held.bottomLocalPosition);
        Assert.Equal(new Vector3(5, 10, 0), model.Transform.Position);
        Assert.Throws<ArgumentOutOfRangeException>(() => new ItemUnlockObjectFactory(new AssetServices()).SpawnByEnumType(InventoryItemType.Pet));
    }
}
