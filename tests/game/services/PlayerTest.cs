using Kvor.Services;
using Modules.General;

namespace Tests.Game;

/// <summary>Preferences, progress and money, as the hub hands them out.</summary>
public sealed class PlayerTest : EngineTest
{
    private static ServicesHub Hub => ServicesHub.Instance;
    private static IPlayerDataService Player => Hub.PlayerDataService;
    private static ICurrencyService Purse => Hub.CurrencyService;

    [Fact]
    public void Long_numbers_and_empty_texts_come_back_as_they_were()
    {
        var prefs = Hub.PrefsService;
        Assert.Equal(7, prefs.GetLong("moment", 7));
        prefs.SetLong("moment", -5_000_000_000);
        Assert.Equal("-5000000000", prefs.GetString("moment", null));
        Assert.Equal(-5_000_000_000, prefs.GetLong("moment", 7));

        prefs.SetString("moment", "");
        Assert.Equal(0, prefs.GetLong("moment", 7));
        Assert.Null(prefs.GetString("moment", null));
        Assert.Equal("", prefs.GetString("moment", ""));

        prefs.SetString("moment", "soon");
        Assert.Throws<FormatException>(() => prefs.GetLong("moment", 7));
    }

    [Fact]
    public void Keys_are_built_as_players_files_have_them()
    {
        Assert.Equal("reward_connector_index", PrefsKeys.Shop.GetRewardItemIndexKey(InventoryItemType.Connector));
        Assert.Equal("special_reward_plumber_index", PrefsKeys.Result.GetSpecialRewardItemIndexKey(InventoryItemType.Plumber));
        Assert.Equal("bonus_pirates_in_lobby", PrefsKeys.Trophy.GetTrophyInLobbyKey(TrophyType.Bonus_Pirates));
        Assert.Throws<ArgumentOutOfRangeException>(() => Hub.Trophies.GetLevelTrophy(TrophyType.None));
    }

    [Fact]
    public void Only_leaving_a_won_level_leads_to_the_next()
    {
        var left = new List<int>();
        Player.CurrentLevelChanged += left.Add;
        Player.CurrentLevel = 12;
        Assert.Empty(left);

        Hub.GameEventService.ResultEvents.PrepareResultEnter();
        Hub.GameEventService.ResultEvents.PrepareLevelExit();
        Assert.Equal([12], left);
        Assert.Equal((13, 1), (Player.CurrentLevel, Player.MatchesPlayed));

        // No file that somebody has changed by hand leads before the first one, or to where numbers end.
        Player.CurrentLevel = 0;
        Assert.Equal(1, Player.CurrentLevel);
        Player.CurrentLevel = int.MaxValue;
        Assert.InRange(Player.CurrentLevel, 1, int.MaxValue / 2);

        Hub.PrefsService.DeleteAll();
        Assert.Equal((1, 0, -1, 1), (Player.CurrentLevel, Player.MatchesPlayed, Player.CurrentChestsListIndex, Player.ThreeItemsShopType));
        Assert.True(Player is { IsFirstVisit: true, IsFirstRouletteSpin: true, WasMenuAnimationShown: true, WasFirstSegmentCompleted: false });
    }

    [Fact]
    public void Money_is_stored_before_anybody_hears_of_it()
    {
        var statistics = new StatisticsManager();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>(statistics);
        var heard = new List<(int, int, int)>();
        Hub.GameEventService.CurrencyEvents.MoneyChanged += (now, old) => heard.Add((now, old, Purse.GetMoney()));

        Purse.EarnMoney(120);
        Purse.SpendMoney(120);
        Assert.Equal([(120, 0, 120), (0, 120, 0)], heard);
        Purse.EarnMoney(20);
        Assert.Throws<ArgumentOutOfRangeException>("amount", () => Purse.SpendMoney(30));
        Assert.Equal((20, 20, 3), (Purse.GetMoney(), statistics.SoftCurrency, heard.Count));

        Purse.EarnKeys(3);
        Purse.SpendKeys(1);
        Purse.EarnStars(5);
        Assert.Equal((2, 5, 0), (statistics.CurrentKeysCount, Purse.GetStars(), statistics.CurrentStarsCount));
    }

    [Fact]
    public void A_fortune_never_turns_into_a_debt()
    {
        Purse.EarnHammers(int.MaxValue);
        Purse.EarnHammers(1);
        Assert.Equal(int.MaxValue, Purse.GetHammers());
        // Others pay by earning less than nothing.
        Purse.EarnHammers(-7);
        Assert.Equal(int.MaxValue - 7, Purse.GetHammers());
    }

    [Fact]
    public void The_lobby_shows_a_trophy_when_the_player_comes_by()
    {
        var trophies = Hub.Trophies;
        for (int i = 0; i < 3; i++)
            trophies.IncrementLevelTrophy(TrophyType.Boss_Safe);
        Assert.Equal((3, 0), (trophies.GetLevelTrophy(TrophyType.Boss_Safe), trophies.GetLevelTrophyInLobby(TrophyType.Boss_Safe)));
        Assert.False(trophies.IsMaxLevelInLobby(TrophyType.Boss_Safe));
        trophies.EqualizeLevelTrophy(TrophyType.Boss_Safe);
        Assert.True(trophies.IsMaxLevelInLobby(TrophyType.Boss_Safe));
        Assert.Equal("Prefabs/Awards/Awards_Boss_Safe_Silver", Paths.Trophies.GetObjectPath(TrophyType.Boss_Safe, 2));
    }
}
