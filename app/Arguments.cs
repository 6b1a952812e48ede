using System.Globalization;

namespace App;

/// <summary>Options behind a command: <c>--at 1.5 --size 540x960</c>.</summary>
internal sealed class Arguments(string[] words)
{
    private const string Help = """
        Skarnel
          (nothing)                                plays the game
            --offline                              as if there were no network
            --server ADDRESS                       asks this server for tests, the time and the player's data; see docs/kit.md
            --cross-promotion                      advertises the makers' other games
            --quit-after SECONDS                   ends it
          dev                                      the same with the developer menu on F1; only in a debug build
          scenes                                   lists small scenes, one for each thing worth seeing
          scene NAME                               opens one; its button or Space does the next step, or all with --by-itself
          shot NAME FILE.png --at SECONDS          saves a picture of it at that moment, or of several: 1,1.5,2 or 1..4/0.1; --columns 15, --size 540x960, --quick
          sound [NAME [FILE.wav]]                  measures all sounds or one, and writes it into a file
          flow FILE                                reads a pipe network and tells when which liquid gets where; --seconds 20
          life                                     plays two lives of 200 levels and tells what is earned, bought, built and won
          levels [NAME]                            plays all segments, or some, in all ways; --sheet FILE.png shows them, --endings FILE.png how each ends, and how soon
          rooms FILE.png                           shows how every room takes every liquid, in one picture
          promotions                               films anew what is shown of the makers' other games
          check                                    checks all content
        """;

    public static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : throw new ArgumentException($"'{text}' is no number.");

    public static int Explain()
    {
        Console.WriteLine(Help);
        return 2;
    }

    /// <summary>An option that was misspelt would quietly do nothing.</summary>
    public bool AreAmong(params string[] known) => words.All(word => !word.StartsWith("--", StringComparison.Ordinal) || known.Contains(word));

    public bool Has(string option) => words.Contains(option);

    public string Get(string option, string otherwise)
    {
        int place = Array.IndexOf(words, option);
        return place < 0 || place + 1 == words.Length ? otherwise : words[place + 1];
    }
}
