using Modules.General;

namespace Tests.Kit;

public sealed class StatisticsTest : EngineTest
{
    [Fact]
    public void The_players_switches_are_on_at_first_and_only_one_means_on()
    {
        var statistics = new StatisticsManager();
        Assert.True(statistics is { IsSoundEnabled: true, IsMusicEnabled: true, IsVibrationEnabled: true, CurrentLevelNumber: 1, CountryCode: "" });
        CustomPrefs.SetInt("settings_music_state", 2);
        Assert.False(statistics.IsMusicEnabled);
        statistics.IsMusicEnabled = true;
        Assert.Equal(1, CustomPrefs.GetInt("settings_music_state"));
        statistics.CountryCode = "CH";
        Assert.False(statistics.IsLocatedInChina);
    }

    [Fact]
    public void A_new_level_is_told_once_and_after_it_was_stored()
    {
        var statistics = new StatisticsManager();
        var told = new List<(int, int)>();
        statistics.OnCurrentLevelChanged += level => told.Add((level, CustomPrefs.GetInt("current_level_number")));
        statistics.CurrentLevelNumber = 1;
        statistics.CurrentLevelNumber = 4;
        statistics.CurrentLevelNumber = 4;
        Assert.Equal([(4, 4)], told);
    }

    [Fact]
    public void Everybody_hears_that_the_player_leaves_and_comes_back()
    {
        var told = new List<string>();
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += away => told.Add($"first {away}");
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += static _ => throw new InvalidOperationException("broken");
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += away => told.Add($"last {away}");
        Application.ReportBackground(true);
        Application.ReportBackground(false);
        Frame();
        Assert.Equal(["first True", "last True", "first False", "last False"], told);
        Assert.Equal(2, TakeErrors().Count);
    }
}
