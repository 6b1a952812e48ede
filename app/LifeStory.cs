using Scenes;

namespace App;

/// <summary>Plays a player's life without a window, and tells what it leaves behind. The next one goes on from there.</summary>
internal static class LifeStory
{
    public static int Tell()
    {
        // Beside the player's own things, not among them.
        Folders.PersistentData = Path.Combine(Folders.PersistentData, "life");
        var life = new PlayersLife();
        Step($"A life begins in level {PlayersLife.Level} with {PlayersLife.Coins} coins", static () => { });
        Step("Earns and buys", () =>
        {
            life.Earn(1200);
            life.Buy("AllConnectors");
            life.Buy("AllPets");
            life.Buy("AllPlumbers");
        });
        Step("Wins thirty levels", () =>
        {
            for (int i = 0; i < 30; i++)
                life.WinLevel();
        });
        Step("Opens two chests, and leaves the prize of a third", () =>
        {
            life.OpenSingleChest(takesIt: true);
            life.OpenSingleChest(takesIt: true);
            life.OpenSingleChest(takesIt: false);
        });
        Application.End();
        return 0;

        void Step(string name, Action act)
        {
            act();
            Console.WriteLine(name);
            Console.WriteLine(life.Tell());
        }
    }
}
