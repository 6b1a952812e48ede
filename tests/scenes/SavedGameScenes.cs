using System.Text.RegularExpressions;
using Modules.General;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.GooglePlayGameServices;

namespace Scenes;

/// <summary>Saved games in the cloud.</summary>
public sealed partial class SavedGameScenes : SceneBook
{
    private const string Level = "level";

    private int tablet = 1;

    private static ISavedGamesGpgs Saves => GpgsManager.SavedGamesGpgs;

    private static int Here => Saves.GetInt(Level, 1);

    private static int InCloud =>
        LevelPattern().Match(GameAccount.Read().SavedGame) is { Success: true } found ? int.Parse(found.Groups[1].Value, System.Globalization.CultureInfo.InvariantCulture) : 0;

    /// <summary>A computer and a tablet with the same saved game: whoever comes later takes the newer one, also after a time without a network.</summary>
    public IEnumerable<SceneStep> SavedGames()
    {
        Sheet.Eye();
        Network.Pretended = true;
        Assets.Load<SceneObject>("Scenes/SavedGames")!.Copy();
        Button("Play here").Clicked += static () => Saves.SetInt(Level, Here + 1, shouldSaveImmediately: true);
        Button("Play there").Clicked += () => GameAccount.SaveElsewhere($$"""{ "{{Level}}": {{tablet = Math.Max(tablet, InCloud) + 1}} }""");
        Button("Network").Clicked += static () =>
        {
            Network.Pretended = !Network.IsReachable;
            Button("Network").GetBelow<Label>()!.Text = Network.IsReachable ? "PULL THE PLUG" : "PLUG IT IN";
        };
        Saves.OnProgressSaved += isSaved => Tell(isSaved ? "It is in the cloud." : Network.IsReachable ? "The tablet was further!" : "Nobody answers. It is tried again.");
        Saves.OnProgressLoad += _ => ShowLevels();
        Saves.Initialize();
        ShowLevels();
        yield return Until("he signs in", static () => Saves.IsAuthenticated);
        yield return Do("win a level", static () => Press("Play here"));
        yield return Until("the cloud has it", () => Shows(here: 2, cloud: 2));
        yield return Watch("a look", 1);
        yield return Do("win two on the tablet", static () => Press("Play there"));
        yield return Watch("and another", 0.3f);
        yield return Do("one more", static () => Press("Play there"));
        yield return Until("the computer knows nothing of it", () => Shows(here: 2, cloud: 4));
        yield return Watch("a look", 1);
        yield return Do("win one here", static () => Press("Play here"));
        yield return Until("the newer game comes instead", () => Shows(here: 4, cloud: 4));
        yield return Watch("a look", 1);
        yield return Do("pull the plug", static () => Press("Network"));
        yield return Watch("silence", 0.3f);
        yield return Do("win one all the same", static () => Press("Play here"));
        yield return Until("it counts here", () => Shows(here: 5, cloud: 4));
        yield return Watch("a look", 1);
        yield return Do("plug it in", static () => Press("Network"));
        yield return Until("the cloud has it, too", () => Shows(here: 5, cloud: 5), 12);
        yield return Watch("a look", 1);
    }

    private bool Shows(int here, int cloud)
    {
        ShowLevels();
        return Here == here && InCloud == cloud;
    }

    private void ShowLevels()
    {
        foreach (var (device, level) in (ReadOnlySpan<(string, int)>)[("Here", Here), ("Cloud", InCloud), ("There", tablet)])
            World.Find(device)!.Transform.Child(1).Owner.Get<Label>()!.Text = level > 0 ? $"{level}" : "-";
    }

    private static void Tell(string news) => World.Find("News")!.Get<Label>()!.Text = news;

    private static Button Button(string name) => World.Find(name)!.Get<Button>()!;

    private static void Press(string name) => Hand.Click(Button(name));

    [GeneratedRegex(@"""level"":\s*(\d+)")]
    private static partial Regex LevelPattern();
}
