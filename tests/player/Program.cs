using System.Globalization;
using Kvor.Services;
using Player;

const string Help = """
    Somebody plays the game on a clock that runs as fast as the machine allows, and writes down what happens. What goes wrong begins with "!!".
      (nothing)          from the first question to the last level
      --levels COUNT     so many levels
      --seed NUMBER      another chance: the same number plays the same game
      --window           to look on
    """;

if (args.Contains("--help"))
{
    Console.WriteLine(Help);
    return 0;
}
MainThread.Claim();
int levels = Number("--levels", 33);
var diary = new Diary(Console.Out);
using var machine = new Machine(diary, Number("--seed", 1), args.Contains("--window"));
machine.Start();
new Player.Player(machine).Play(() => ServicesHub.Instance.PlayerDataService.CurrentLevel > levels);
diary.Sum();
return diary.Faults.Count == 0 ? 0 : 1;

int Number(string option, int otherwise) =>
    Array.IndexOf(args, option) is >= 0 and var place && place + 1 < args.Length ? int.Parse(args[place + 1], CultureInfo.InvariantCulture) : otherwise;
