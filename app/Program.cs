using App;
using Scenes;

MainThread.Claim();
try
{
    return Run(args);
}
catch (SceneFailure failure)
{
    Log.Error(failure.Message);
    return 4;
}

static int Run(string[] args) => args switch
{
    [] or [['-', '-', ..], ..] => Play.Game(new Arguments(args)),
#if DEBUG
    ["dev", .. var options] => Play.Game(new Arguments(options), withDeveloperMenu: true),
#endif
    ["scenes"] => Play.ListScenes(),
    ["scene", .. { Length: > 0 } name, "--by-itself"] => Play.Scene(string.Join(' ', name), isByItself: true),
    ["scene", .. { Length: > 0 } name] => Play.Scene(string.Join(' ', name)),
    ["shot", var name, var file, .. var options] => Shot.Take(name, file, new Arguments(options)),
    ["sound", .. var options] => RenderSounds.Run(options),
    ["flow", var file, .. var options] => FlowStory.Tell(file, new Arguments(options)),
    ["life"] => LifeStory.Tell(levels: 200),
    ["rooms", var file] => RoomSheet.Save(file),
    ["promotions"] => Promotions.Make(),
    ["check"] => Check.Run(),
    ["levels", .. var options] => Levels.Check(options),
    _ => Arguments.Explain(),
};
