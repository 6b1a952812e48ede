using System.Globalization;
using Kvor.Services;
using Playing;

const string Help = """
    Somebody plays the game on a clock that runs as fast as the machine allows, and writes down what happens. What goes wrong begins with "!!".
      (nothing)          from the first question to the last level
      --levels COUNT     so many levels
      --mistakes         he tries every wrong way first, to see what happens
      --restarts COUNT   so often the game ends at some moment and is started again: every second time without a warning
      --random COUNT     so many times he does anything at all, while clock, line and disk misbehave
      --from FOLDER      goes on with the progress that lies there: a copy of it, the folder stays as it is
      --keep FOLDER      leaves his progress there; SKARNEL_DATA=FOLDER then plays on from it by hand
      --damage COUNT     with "--from": so often something happens to that progress, and he goes on for a while
      --seed NUMBER      another chance: the same number plays the same game
      --window           to look on
      --album FOLDER     pictures of each screen, popup and level in the order in which he meets them, and a strip of each way from one to the next
      --size 540x960     how large they are
      --rate 60          so many frames a second: with 5 he plays on a very slow machine
      --slow             a minute takes a minute: only then long frames mean what they say
    """;

if (args.Contains("--help"))
{
    Console.WriteLine(Help);
    return 0;
}
if (args.FirstOrDefault(static word => word.StartsWith("--", StringComparison.Ordinal) && !Help.Contains($" {word} ", StringComparison.Ordinal)) is { } unknown)
    return Refuse($"Nobody knows the option {unknown}: \"--help\" lists them.");
MainThread.Claim();
int seed = Number("--seed", 1);
var diary = new Diary(Console.Out);
using var album = Word("--album", "") is { Length: > 0 } folder ? new Album(folder, Word("--size", "540x960")) : null;
using var machine = new Machine(diary, seed, args.Contains("--window"), args.Contains("--slow")) { Album = album, FrameSeconds = 1.0 / Number("--rate", 60) };
string progress = Word("--from", "");
if (progress.Length > 0)
    machine.Take(progress);
var evening = new Evening(machine, new Random(seed))
{
    Levels = Number("--levels", 66),
    Restarts = Number("--restarts", 0),
    RandomActions = Number("--random", 0),
    IsCurious = args.Contains("--mistakes"),
};
if (Number("--damage", 0) is > 0 and var times)
    evening.PlayDamaged(progress, times);
else
    evening.Play();
if (Word("--keep", "") is { Length: > 0 } target)
    machine.Keep(target);
diary.Sum();
album?.Save();
return diary.Faults.Count == 0 ? 0 : 1;

int Number(string option, int otherwise)
{
    string word = Word(option, $"{otherwise}");
    return int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : Refuse($"'{word}' behind {option} is no number.");
}

string Word(string option, string otherwise) => Array.IndexOf(args, option) is >= 0 and var place ? args.ElementAtOrDefault(place + 1) ?? "" : otherwise;

static int Refuse(string why)
{
    Console.Error.WriteLine(why);
    Environment.Exit(2);
    return 2;
}
