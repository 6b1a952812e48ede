using Kvor.Services;
using Newtonsoft.Json;
using Quellan.Data;

namespace Tests;

public sealed class MetaShopTest : OwnedTest
{
    [Fact]
    public void A_row_holds_skins_of_one_kind_and_tickets_where_none_is_left()
    {
        var factory = new MetaShopRewardsFactory(Hub.PrefsService, Shop, Hub.CurrencyService);
        Assert.Equal("tickets, Frog for 70, Cake for a video", Tell(factory));
        Assert.Equal("Clown for 70, Fireman for 70, Chemist for a video", Tell(factory));

        foreach (var item in Shop.AllItems.ToList())
            Shop.TryUnlockItem(item.InventoryItem, select: false);
        Assert.Equal(("tickets, tickets, tickets", 2), (Tell(factory), factory.GenerationIndex));
    }

    [Fact]
    public void A_roulette_slot_comes_back_as_what_it_was()
    {
        string fireman = JsonConvert.SerializeObject(new CannonRouletteRewardInfo { SkinType = PlumberSkinType.Fireman });
        var slot = PolymorphicObject.FromJson<RouletteRewardInfo>(fireman)!;
        Assert.True(slot.IsAvailable(ServicesHub.Instance.ShopService));
        Shop.TryUnlockItem(slot.CreateInventoryItem()!, select: false);
        Assert.False(slot.IsAvailable(ServicesHub.Instance.ShopService));
        Assert.Equal("75", PolymorphicObject.FromJson<CurrencyRouletteRewardInfo>("{\"value\":75}")?.UiRewardText);
    }

    [Theory]
    [InlineData(typeof(Trap))]
    [InlineData(typeof(CannonRouletteRewardInfo))]
    public void Nothing_else_is_made_of_a_stored_text(Type named)
    {
        string text = JsonConvert.SerializeObject(new { named.AssemblyQualifiedName });
        Assert.Throws<InvalidCastException>(() => PolymorphicObject.FromJson<CurrencyRouletteRewardInfo>(text));
        Assert.False(Trap.HasSprung);
    }

    private static string Tell(MetaShopRewardsFactory factory) =>
        string.Join(
            ", ",
            factory
                .GenerateSlots(3)
                .Select(static slot =>
                    slot.RewardItem.IsTicketsReward() ? "tickets" : $"{slot.RewardItem.CreateInventoryItem()!.AsEnum()} for {(slot.IsAds ? "a video" : slot.Price)}"
                )
        );

    private sealed class Trap
    {
        public Trap() => HasSprung = true;

        public static bool HasSprung { get; private set; }
    }
}
