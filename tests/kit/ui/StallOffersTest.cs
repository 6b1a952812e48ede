using Modules.General;
using Modules.UiKit;

namespace Tests;

public sealed class StallOffersTest : EngineTest
{
    /// <summary>The cards whose lists have something left, and then what lies on the stall: a card's own thing, or "C" for its coins.</summary>
    [Theory]
    [InlineData("012", "0 1 2")]
    [InlineData("12", "1 C0 2")]
    [InlineData("02", "0 C1 2")]
    [InlineData("2", "C0 C1 2")]
    [InlineData("01", "0 C2 1")]
    [InlineData("1", "C0 C2 1")]
    [InlineData("0", "C2 C1 0")]
    [InlineData("", "C0 C1 C2")]
    public void The_last_card_has_a_thing_as_long_as_there_is_one(string left, string expected)
    {
        var lists = "012".ToDictionary(static card => $"{card}", card => left.Contains(card) ? new List<RewardInfo> { new($"{card}") } : []);
        Services.CreateServiceSingleton<IRewardsPool, RewardsPool>(new RewardsPool { Rewards = lists });
        Services.CreateServiceSingleton<IContentDatabase, Things>(new Things());
        var stall = new ThreeItemShopScreenSettings
        {
            RewardInfos = [new(50), new(100), new(0), new(7)],
            GetRewardsPoolListsSlot = static card => [$"{card}"],
            GetRewardForSlot = static card => Reward.CreateCurrencyReward(card, icon: null),
        };
        var offers = stall.DrawOffers();
        Assert.Equal(expected, string.Join(' ', offers.Select(static offer => offer.Reward.Type == RewardType.Content ? offer.Reward.Id : $"C{offer.Reward.Amount}")));
        Assert.Equal([50, 100, 0], offers.Select(static offer => offer.Price));
        // Nobody pays coins for coins.
        Assert.All(offers, offer => Assert.Equal(offer == offers[2] || offer.Reward.Type == RewardType.Currency, offer.IsAds));
    }

    private sealed class Things : IContentDatabase
    {
        public IContentItem? Get(string id) => new Thing(id);
    }

    private sealed record Thing(string Id) : IContentItem
    {
        public string DisplayName => Id;
        public bool IsPremium => false;

        public Sprite? GetIcon() => null;

        public Sprite? GetInactiveIcon() => null;

        public SceneObject? GetPreviewObject() => null;
    }
}
