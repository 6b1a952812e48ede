using Scenes;

namespace App;

/// <summary>The economy as a table: a player's life without a window, a line for every tenth level. The next one goes on from there.</summary>
internal static class LifeStory
{
    private const int Lines = 10;
    private const int LevelsPerLine = 10;

    public static int Tell()
    {
        // Beside the player's own things, not among them.
        Folders.PersistentData = Path.Combine(Folders.PersistentData, "life");
        var life = new PlayersLife();
        Console.WriteLine("level   earned   purse   bought   won   won twice   owned");
        for (int line = 0; line < Lines; line++)
        {
            for (int i = 0; i < LevelsPerLine; i++)
            {
                life.WinLevel();
                life.Buy("AllPlumbers");
                life.Buy("AllConnectors");
                life.Buy("AllPets");
            }
            var (earned, bought, won, wonTwice) = life.TakeGains();
            Console.WriteLine($"{PlayersLife.Level - 1,5} {earned,8} {PlayersLife.Coins,7} {bought,8} {won,5} {wonTwice,11} {life.Owned.Count(),7}");
        }
        Application.End();
        return 0;
    }
}
