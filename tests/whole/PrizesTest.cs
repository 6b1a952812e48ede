using Kvor.Services;
using Modules.Builder;
using Modules.General;
using Scenes;

namespace Tests;

/// <summary>The game ends at every moment of a prize, and the next start has what was won and what it has cost: all of it, once.</summary>
public sealed class PrizesTest : IDisposable
{
    private const double Frame = 1 / 30.0;

    /// <summary>Nothing that the player does comes in between.</summary>
    private const int FramesBetweenEnds = 8;

    /// <summary>By what was stored and what the player had: most moments leave the same, but for the hours of the reminders.</summary>
    private readonly Dictionary<(string Told, Riches Had), (string Stored, string Moment)> ends = [];

    [Theory]
    [InlineData("bonus-for-film")]
    [InlineData("first-purchase")]
    [InlineData("first-chest")]
    [InlineData("chest-for-film")]
    [InlineData("nine-chests")]
    [InlineData("market-stall")]
    [InlineData("lucky-spin")]
    [InlineData("power-meter")]
    [InlineData("town-visit")]
    public void Whoever_ends_the_game_loses_nothing_and_gets_nothing_twice(string scene)
    {
        Play(scene);
        Assert.NotEmpty(ends);
        foreach (var ((_, had), (stored, moment)) in ends)
        {
            var found = StartWith(stored);
            Assert.True(found == had, $"After {moment}: the player had {had}, and the next start knows {found}.");
        }
    }

    [Fact]
    public void A_chest_that_costs_nothing_is_not_lost_when_the_game_is_closed_before_it()
    {
        var run = SceneCatalog.Start("first-chest");
        while (run.Step is { Name: not "it knocks" })
            run.Frame(Frame);
        string skins = Riches.Count().Skins;
        Application.End();
        Assert.NotEqual(skins, StartWith(File.ReadAllText(Path.Combine(Folders.PersistentData, "preferences.json"))).Skins);
    }

    public void Dispose() => Runtime.Reset();

    private void Play(string scene)
    {
        var run = SceneCatalog.Start(scene);
        var before = new Riches();
        for (int i = 0; run.Step is { } step; i++)
        {
            Beside.CatchUp();
            run.Frame(Frame);
            if (!IsGameRunning)
                continue;
            if (Riches.Count() == before && i % FramesBetweenEnds != 0)
                continue;
            // The scene's own hand comes after a frame, and a busy disk would take the next one's news later.
            Preferences.Saving.Wait();
            FrameLoop.Run(0);
            before = Riches.Count();
            NoteEnd($"\"{step.Name}\", killed");
            // The window is closed: whoever has something to settle does it now.
            Application.ReportBackground(true);
            FrameLoop.Run(0);
            NoteEnd($"\"{step.Name}\", closed");
            Application.ReportBackground(false);
        }
    }

    private void NoteEnd(string moment)
    {
        Preferences.Saving.Wait();
        string file = Path.Combine(Folders.PersistentData, "preferences.json");
        if (!File.Exists(file))
            return;
        string told = string.Concat(File.ReadLines(file).Where(static line => !line.Contains("\"scheduled_notifications\"")));
        ends.TryAdd((told, Riches.Count()), (File.ReadAllText(file), moment));
    }

    private static bool IsGameRunning => GameManager.InstanceIfExist?.Sequencer is not null;

    private Riches StartWith(string stored)
    {
        Runtime.Reset();
        NewPlayer.Begin();
        Directory.CreateDirectory(Folders.PersistentData);
        File.WriteAllText(Path.Combine(Folders.PersistentData, "preferences.json"), stored);
        PlayersLife.Begin();
        ServicesHub.Instance.OwedRewards.PayAll();
        return Riches.Count();
    }

    private sealed record Riches(int Coins = 0, int Keys = 0, int Stars = 0, string Skins = "", int Built = 0)
    {
        public static Riches Count()
        {
            var purse = ServicesHub.Instance.CurrencyService;
            // What is owed comes with the next start.
            int owed = CustomPrefs.GetString("owed_rewards", "")!.Split(';', StringSplitOptions.RemoveEmptyEntries).Sum(static debt => int.Parse(debt.Split(':')[1]));
            var skins = ServicesHub.Instance.ShopService.AllItems.Where(static item => item.IsUnlocked).Select(static item => item.InventoryItem.AsEnum().ToString()).Order();
            return new Riches(purse.GetMoney() + owed, purse.GetKeys(), purse.GetStars(), string.Join(' ', skins), PlayersLife.Built);
        }
    }
}
