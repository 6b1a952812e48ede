using Kvor.Services;
using Modules.General;

namespace Tests.Game;

public sealed class RemoteValuesTest : EngineTest
{
    [Fact]
    public void Each_february_level_is_played_once_before_any_comes_again()
    {
        var groups = new AbTestData().levelsGroupsInfos;
        Assert.All(groups, static group => Assert.Equal(3, group.levels.Count));
        var february = Enum.GetValues<LevelType>().Where(static level => $"{level}".StartsWith("LevelFebruary", StringComparison.Ordinal));
        Assert.Equal(february.Order(), groups.SelectMany(static group => group.levels).Order());
    }

    [Fact]
    public void Rewarded_placements_keep_their_offers()
    {
        var data = new RewardedVideoAbTestData();
        var offers = data.GetRewardsSettings();
        Assert.Same(offers, data.GetRewardsSettings());
        Assert.Equal(8, offers.Count);
        Assert.Same(offers[1].RvSettings, offers[2].RvSettings);
    }

    [Fact]
    public void Nobody_is_asked_for_a_rating_before_the_fourth_level()
    {
        int asked = 0;
        var player = ServicesHub.Instance.PlayerDataService;
        var rateUs = new RateUsServiceImpl(ServicesHub.Instance.PrefsService, player, () => ++asked == 1);
        player.CurrentLevel = 3;
        Assert.False(rateUs.TryShowRateUs());
        Assert.Equal(0, asked);
        player.CurrentLevel = 4;
        Assert.True(rateUs.TryShowRateUs());
        Assert.False(rateUs.TryShowRateUs());
    }
}
