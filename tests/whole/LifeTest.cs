using Kvor.Gui;
using Kvor.Services;
using Modules.UiKit;
using Scenes;

namespace Tests;

/// <summary>Two hundred levels, with what the settings pay and sell.</summary>
public sealed class LifeTest : EngineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void There_is_something_new_after_every_third_level_and_something_to_save_for(bool seesFilms)
    {
        PlayersLife.Begin();
        var life = new PlayersLife(seesFilms);
        for (int i = 0; i < 200; i++)
            life.WinLevel();
        var gains = life.TakeGains();
        Assert.Equal((0, 3), (gains.WonTwice, gains.LongestWait));
        Assert.InRange(PlayersLife.Coins, 0, 15_000);
        Assert.InRange(PlayersLife.Owned.Count(), 40, 61);
    }

    [Fact]
    public void The_shelf_calls_until_it_is_sold_out()
    {
        PlayersLife.Begin();
        var life = new PlayersLife();
        life.Earn(1_000_000);
        Assert.True(GalleryTabs.HaveAnythingFor(500, RewardsPool.Service!));
        while (life.BuyCheapest()) { }
        // What can only be found is missing still, and nobody sells it.
        Assert.False(GalleryTabs.HaveAnythingFor(PlayersLife.Coins, RewardsPool.Service!));
    }

    [Fact]
    public void A_chest_without_a_skin_is_a_question_still()
    {
        PlayersLife.Begin();
        var hub = ServicesHub.Instance;
        var chest = new CustomSingleChestSettings(hub.Chests.SingleChest.GetRewardItem()!, hub.ShopService, hub.PlayerDataService, hub.GameEventService.ChestEvents);
        var sums = Enumerable.Range(0, 1000).Select(_ => chest.GetCurrencyForReward().Amount).ToList();
        Assert.InRange(sums.Distinct().Count(), 5, 1000);
        Assert.InRange(sums.Average(), 450, 550);
    }
}
