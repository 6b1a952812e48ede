using System.Runtime.CompilerServices;
using Modules.Builder;
using Modules.General;

namespace Tests.Kit;

public sealed class TownTest : EngineTest
{
    private readonly ContentFixture content = new();
    private readonly BuilderService town;
    private int purse;

    public TownTest()
    {
        content.Write(
            "BuilderData.yaml",
            """
            !BuilderData
            itemsUnlockOrder:
              - { id: house, price: 3, variants: [{ variantId: Tap, unlockType: Hammers }, { variantId: Boot, unlockType: RewardedVideo }] }
              - { id: tea, price: 4, variants: [{ variantId: Pot, unlockType: Hammers }] }
            locationIds: [home, hill]
            locationIdsUnlockedByDefault: home
            """
        );
        town = new SceneObject("Town").Add<BuilderService>();
        town.Initialize(new BuilderSettings { IsEnoughCurrency = price => purse >= price, SpendMoney = price => purse -= price });
        Services.CreateServiceSingleton<IBuilderService, BuilderService>(town);
    }

    [Fact]
    public void Things_are_built_in_their_order_as_soon_as_they_can_be_paid()
    {
        var order = town.UnlockService;
        Assert.Equal((3, null), (order.GetNextUnlockPrice(), order.GetNextUnlockItemData()));
        purse = 3;
        Assert.Equal("house", order.GetNextUnlockItemData()?.Id);

        order.UnlockItem("house", "Boot");
        Assert.Equal(("Boot", 4), (order.GetUnlockedVariantId("house"), order.GetNextUnlockPrice()));

        order.UnlockItem("tea", "Pot");
        purse = 100;
        Assert.Equal((-1, null), (order.GetNextUnlockPrice(), order.GetNextUnlockItemData()));
    }

    [Fact]
    public void The_photograph_of_a_look_goes_with_the_last_who_shows_it()
    {
        var look = BuilderData.Instance.ItemsUnlockOrder[0].Variants[0];
        var photograph = Show();
        GC.Collect();
        Assert.False(photograph.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Show()
        {
            var shown = look.Sprite;
            Assert.Same(shown, look.Sprite);
            return new WeakReference(shown);
        }
    }

    [Fact]
    public void A_place_waits_until_it_was_shown()
    {
        var order = town.UnlockService;
        order.QueueLocationUnlock("hill");
        Assert.Equal((true, false, true), (order.IsLocationUnlocked("home"), order.IsLocationUnlocked("hill"), order.IsLocationQueued("hill")));
        order.UnlockLocation("hill");
        Assert.Equal((true, false), (order.IsLocationUnlocked("hill"), order.IsLocationQueued("hill")));
    }

    /// <summary>Behind each name its rank: 0 for things to get, 1 for complete ones, 2 for what is locked.</summary>
    [Theory]
    [InlineData("A2 B1 C0 D0", "C D B A")]
    [InlineData("A2 B2 C1 D0", "D A C B")]
    public void The_strip_of_decorations_is_the_outcome_of_its_moves(string cells, string expected)
    {
        var strip = new SceneObject("Strip").Transform;
        foreach (string cell in cells.Split(' '))
            _ = new SceneObject(cell, strip);
        BuilderDecorations.Sort([.. strip.Children], static cell => cell.Name[1] - '0');
        Assert.Equal(expected, string.Join(' ', strip.Children.Select(static cell => cell.Name[..1])));
    }

    protected override void CleanUp() => content.Dispose();
}
