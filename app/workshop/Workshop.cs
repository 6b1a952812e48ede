using Scenes;

namespace App;

/// <summary>What the program does for those who build the game. Players do not get it, nor the scenes.</summary>
internal static class Workshop
{
    private const string Help = """
        Skarnel
          (nothing)                                plays the game
            --offline                              as if there were no network
            --server ADDRESS                       asks this server for tests, the time and the player's data; see docs/kit.md
            --cross-promotion                      advertises the makers' other games
            --quit-after SECONDS                   ends it
          dev                                      the same with the developer menu on F1; only in a debug build
          scenes [WORD]                            lists small scenes, one for each thing worth seeing, or those with this word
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

    public static int Run(string[] words)
    {
        try
        {
            return Do(words);
        }
        catch (SceneFailure failure)
        {
            Log.Error(failure.Message);
            return 4;
        }
    }

    private static int Do(string[] words) => words switch
    {
#if DEBUG
        ["dev", .. var options] => Play.Game(new Arguments(options), withDeveloperMenu: true),
#endif
        ["scenes", .. var word] => ShowScene.List(string.Join(' ', word)),
        ["scene", .. { Length: > 0 } name, "--by-itself"] => ShowScene.Run(string.Join(' ', name), isByItself: true),
        ["scene", .. { Length: > 0 } name] => ShowScene.Run(string.Join(' ', name)),
        ["shot", var name, var file, .. var options] => Shot.Take(name, file, new Arguments(options)),
        ["sound", .. var options] => RenderSounds.Run(options),
        ["flow", var file, .. var options] => FlowStory.Tell(file, new Arguments(options)),
        ["life"] => LifeStory.Tell(levels: 200),
        ["rooms", var file] => RoomSheet.Save(file),
        ["promotions"] => Promotions.Make(),
        ["check"] => Check.Run(),
        ["levels", .. var options] => Levels.Check(options),
        _ => Explain(isAsked: words is ["--help" or "-h"]),
    };

    private static int Explain(bool isAsked)
    {
        Console.WriteLine(Help);
        return isAsked ? 0 : 2;
    }
}
