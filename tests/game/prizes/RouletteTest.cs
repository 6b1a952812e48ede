using Kvor.Gui;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Newtonsoft.Json.Linq;
using Scenes;

namespace Tests;

/// <summary>The wheel with the game's own prizes, from one free spin to the next.</summary>
public sealed class RouletteTest : EngineTest
{
    private static readonly TimeSpan interval = CustomRouletteSettings.UpdateInterval;

    private readonly Clock clock = new("2030-05-05 12:00");

    public RouletteTest()
    {
        Time.Calendar = clock;
        PlayersLife.Begin();
    }

    private static IRewardsPool Pool => RewardsPool.Service!;

    private static int Coins => ServicesHub.Instance.CurrencyService.GetMoney();

    private static string Stored => CustomPrefs.GetString("roulette_rewards_json")!;

    private static IEnumerable<JToken> StoredThings => JArray.Parse(Stored);

    [Theory]
    [InlineData(13, 1, true)]
    [InlineData(37, 1, true)]
    [InlineData(11, 11, false)]
    [InlineData(8 * 24, 0, true)]
    [InlineData(-5, -5, false)]
    [InlineData(-400 * 24, 0, true)]
    public void Free_spins_keep_their_hours(int hoursSinceStart, int hoursAfterwards, bool isNew)
    {
        RouletteService.RouletteStartTime = Time.LocalNow.AddHours(-hoursSinceStart);
        RouletteService.IsFreeSpinAvailable = false;
        Assert.Equal(hoursSinceStart >= interval.TotalHours, RouletteService.IsRouletteAvailable(interval));
        RouletteService.UpdateTimerStartTime(interval);
        Assert.Equal((interval - TimeSpan.FromHours(hoursAfterwards), isNew), (RouletteService.TimeLeft(interval), RouletteService.IsFreeSpinAvailable));
    }

    [Fact]
    public void A_wheel_without_a_wait_is_always_free()
    {
        RouletteService.RouletteStartTime = Time.LocalNow;
        RouletteService.IsFreeSpinAvailable = false;
        RouletteService.UpdateTimerStartTime(TimeSpan.Zero);
        Assert.True(RouletteService.IsFreeSpinAvailable);
    }

    [Fact]
    public void A_damaged_hour_is_a_new_beginning()
    {
        Preferences.Set("roulette_time", "noon");
        Assert.True(RouletteService.IsRouletteAvailable(interval));
        Assert.Equal("noon", Preferences.GetText("roulette_time.damaged"));
    }

    [Fact]
    public void What_is_won_belongs_to_the_player_before_the_wheel_stops_and_only_once()
    {
        var wheel = Open();
        Assert.Equal(4, StoredThings.Count());
        var (coins, spins) = (Coins, 0);
        // Whatever comes: money comes again, and each thing is there once.
        while (StoredThings.Any(static thing => (bool)thing["isActive"]!))
        {
            int left = StoredThings.Count(static thing => (bool)thing["isActive"]!);
            Press(wheel, spins++ == 0 ? "Free spin" : "Video spin");
            bool isCoins = Coins > coins;
            Assert.Equal(isCoins ? left : left - 1, StoredThings.Count(static thing => (bool)thing["isActive"]!));
            coins = Coins;
            Assert.All(StoredThings, static thing => Assert.Equal(!(bool)thing["isActive"]!, Pool.IsReceived((string)thing["id"]!)));
            Frames(60, 0.1);
            Assert.Equal((coins, spins), (Coins, RouletteService.SpinsCount));
        }
    }

    [Fact]
    public void The_wheel_stays_as_it_was_until_the_next_free_spin()
    {
        var wheel = Open();
        string first = Stored;
        Press(wheel, "No thanks");
        clock.Pass(interval / 2);
        Open();
        Assert.Equal(first, Stored);
        // It is looked at when the time comes.
        Frame();
        clock.Pass(interval / 2);
        Frames(2);
        Assert.NotEqual(first, Stored);
        Assert.Equal((true, interval), (RouletteService.IsFreeSpinAvailable, RouletteService.TimeLeft(interval)));
    }

    [Fact]
    public void A_free_spin_that_comes_during_a_film_is_still_there_afterwards()
    {
        var wheel = Open();
        Press(wheel, "Free spin");
        Frames(60, 0.1);
        clock.Pass(interval);
        Frames(2);
        wheel.GetBelow<Modules.UiKit.SingleRewardedVideoButton>(evenInactive: true)!.OnRewardedVideoShown!(AdActionResultType.Success);
        Assert.Equal((2, true), (RouletteService.SpinsCount, RouletteService.IsFreeSpinAvailable));
    }

    [Fact]
    public void Who_owns_everything_spins_for_coins()
    {
        foreach (var list in Pool.Rewards.Values)
            foreach (var one in list.Where(static one => !Pool.IsReceived(one.Id)))
                Pool.MarkAsReceived(one.Id);
        var wheel = Open();
        Assert.Equal("[]", Stored);
        int before = Coins;
        Press(wheel, "Free spin");
        Assert.True(Coins > before);
    }

    [Fact]
    public void The_last_thing_lies_on_the_wheel_once()
    {
        foreach (var list in Pool.Rewards.Values)
            foreach (var one in list.Where(static one => one.Id != "connector_frog" && !Pool.IsReceived(one.Id)))
                Pool.MarkAsReceived(one.Id);
        for (int i = 0; i < 2; i++)
        {
            Press(Open(), "No thanks");
            Assert.Equal(["connector_frog"], StoredThings.Select(static thing => (string)thing["id"]!));
        }
    }

    [Fact]
    public void A_film_that_ends_while_the_wheel_leaves_is_paid_and_does_not_hold_the_player()
    {
        var wheel = Open();
        var manager = UiManager.Instance!;
        Modules.General.Services.CreateServiceSingleton<IUiManager, UiManager>(manager);
        Assets.Load<CustomFade>("Prefabs/Gui/Fade")!.Copy(manager.ScreenManager.ActiveItemsRoot);
        Press(wheel, "Free spin");
        Frames(60, 0.1);
        Press(wheel, "No thanks");
        Press(wheel, "Video spin");
        Frames(60, 0.1);
        Assert.Equal((2, null), (RouletteService.SpinsCount, manager.ScreenManager.ActiveItem));
    }

    private static SceneObject Open()
    {
        var hub = ServicesHub.Instance;
        var manager = UiManager.Instance ?? Assets.Load<UiManager>("Prefabs/Gui/UiManager")!.Copy();
        manager.Show(UiScreenType.Roulette, new CustomRouletteSettings(hub.ShopService, hub.CurrencyService, hub.PlayerDataService), null);
        Frame();
        return manager.ScreenManager.ActiveItem!.Owner;
    }

    private static void Press(SceneObject wheel, string name)
    {
        var buttons = new List<Button>();
        wheel.GetBelow(buttons);
        var button = buttons.Find(one => one.Owner.Name == name)!;
        if (button.Get<Modules.UiKit.SingleRewardedVideoButton>() is { } film)
            film.OnRewardedVideoShown!(AdActionResultType.Success);
        else
            button.Click();
    }
}
