using Scenes;

namespace App;

/// <summary>The economy as a table: two players' lives without a window, a line for every twentieth level.</summary>
internal static class LifeStory
{
    private const int LevelsPerLine = 20;

    public static int Tell(int levels)
    {
        foreach (bool seesFilms in new[] { true, false })
        {
            Console.WriteLine($"{(seesFilms ? "A player who sees a film on every screen" : "A player who sees no film")}, and buys what he can");
            Live(seesFilms, levels);
            Console.WriteLine();
        }
        return 0;
    }

    private static void Live(bool seesFilms, int levels)
    {
        NewPlayer.Begin();
        Chance.Seed(1);
        PlayersLife.Begin();
        var life = new PlayersLife(seesFilms);
        life.Earn(Quellan.Data.DataHub.Instance.Shop.InitCoinsCount);
        Console.WriteLine("level   earned   purse   bought   won   won twice   built   owned   longest wait");
        for (int level = 1; level <= levels; level++)
        {
            life.WinLevel();
            if (level % LevelsPerLine != 0 && level != levels)
                continue;
            var gains = life.TakeGains();
            Console.WriteLine(
                $"{level,5} {gains.Earned,8} {PlayersLife.Coins,7} {gains.Bought,8} {gains.Won,5} {gains.WonTwice,11} "
                    + $"{gains.Built,7} {PlayersLife.Owned.Count(),7} {gains.LongestWait,14}"
            );
        }
        Application.End();
        Runtime.Reset();
    }
}
