using Modules.General;
using Modules.UiKit;

namespace Tests.Ui;

public sealed class StallCardTest : EngineTest
{
    private const string Card = """
        { CanvasRect: , Image: , Button: , children: { Prize: { Image: }, Coins: { Label: }, Price: { Label: , Button: }, Dear: { Image: }, Yours: { Image: },
            Film: { Label: , Button: , SingleRewardedVideoButton: { rewardButton: ., videoImageComponent: ., advertisingLoaderComponent: Wheel, counter: . },
              children: { Wheel: { Image: } } } },
          ThreeItemShopRewardSlot: { commonButton: ., rewardImage: Prize, ticketsRoot: Coins, textTicketsReward: Coins, priceButton: Price, textPriceLabels: Price,
            notEnoughTicketsRoot: Dear, opened: Yours, rewardVideoButton: Film } }
        """;

    private readonly ContentFixture content = new();
    private readonly List<ThreeItemShopRewardInfo> opened = [];
    private int money;

    protected override void CleanUp() => content.Dispose();

    [Theory]
    [InlineData(100, false, "Price")]
    [InlineData(99, false, "Dear")]
    [InlineData(100, true, "Price")]
    [InlineData(99, true, "Film")]
    public void A_card_says_how_it_can_be_had(int money, bool canUseAds, string expected)
    {
        this.money = money;
        var card = Lay(price: 100, canUseAds);
        Assert.Equal(expected, Offer(card));
        card.Get<Button>()!.Click();
        Assert.Equal(expected == "Price" ? (1, money - 100, "Yours") : (0, money, expected), (opened.Count, this.money, Offer(card)));
    }

    [Fact]
    public void What_is_too_dear_after_a_purchase_costs_a_film_and_only_a_whole_one()
    {
        money = 150;
        var (bought, other) = (Lay(price: 100, canUseAds: true), Lay(price: 100, canUseAds: true));
        bought.Get<Button>()!.Click();
        other.RefreshLabels();
        // More money does not bring the price back.
        money = 500;
        other.RefreshLabels();
        Assert.Equal("Film", Offer(other));
        var film = other.GetBelow<SingleRewardedVideoButton>()!;
        film.OnRewardedVideoShown!(AdActionResultType.Skip);
        Assert.False(other.IsOpened);
        film.OnRewardedVideoShown(AdActionResultType.Success);
        film.OnRewardedVideoShown(AdActionResultType.Success);
        Assert.Equal([bought.RewardInfo, other.RewardInfo], opened);
        Assert.Equal(500, money);
    }

    private static string Offer(ThreeItemShopRewardSlot card) =>
        string.Join(' ', card.Transform.Children.Where(static part => part.Owner is { IsActive: true, Name: not "Prize" and not "Coins" }).Select(static part => part.Owner.Name));

    private ThreeItemShopRewardSlot Lay(int price, bool canUseAds)
    {
        content.Write("Card.yaml", Card);
        var card = Assets.Load<ThreeItemShopRewardSlot>("Card")!.Copy();
        var thing = Reward.CreateFromContentItem(new Thing());
        card.Initialize(new ThreeItemShopRewardInfo(price) { Reward = thing }, opened.Add, () => money, paid => money -= paid, canUseAds, "");
        return card;
    }

    private sealed record Thing : IContentItem
    {
        public string Id => "thing";
        public string DisplayName => Id;
        public bool IsPremium => false;

        public Sprite? GetIcon() => null;

        public Sprite? GetInactiveIcon() => null;

        public SceneObject? GetPreviewObject() => null;
    }
}
