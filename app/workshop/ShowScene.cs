using System.Text.RegularExpressions;
using Scenes;

namespace App;

/// <summary>Runs one scene in the window.</summary>
internal static class ShowScene
{
    private static bool isStale;

    /// <param name="word">Only scenes with a word in their line or heading that begins so.</param>
    public static int List(string word)
    {
        var wanted = new Regex($@"\b{Regex.Escape(word)}", RegexOptions.IgnoreCase);
        var found = SceneCatalog.Summaries.Where(scene => wanted.IsMatch($"{scene.Book} {scene.Name} {scene.Text}")).ToList();
        if (found.Count == 0)
            throw new WrongArgument($"No scene has '{word}' in its line or heading.");
        foreach (var book in found.GroupBy(static scene => scene.Book))
        {
            Console.WriteLine(book.Key);
            foreach (var scene in book)
                Console.WriteLine($"  {scene.Name,-21}  {scene.Text}");
        }
        return 0;
    }

    /// <summary>Steps that a hand does wait for their button or the space bar. The scene begins anew when one of its templates is edited; all else changes as it runs.</summary>
    /// <param name="isByItself">All steps follow in their time, and the window closes behind the last one.</param>
    public static int Run(string name, bool isByItself = false)
    {
        GameWindow.Expect();
        var scene = Begin(name);
        scene.WaitsForHand = !isByItself;
        using var window = GameWindow.Open($"Skarnel: {name}");
        window.HearsMouse = !isByItself;
        using var sound = SoundOutput.Open();
        var steps = isByItself ? null : new StepButton(scene);
        window.Run(elapsed =>
        {
            if (isStale)
                steps = new StepButton(scene = Begin(name));
            scene.Frame(elapsed);
            if (steps is null)
            {
                if (scene.Step is null)
                    Application.Quit();
                return;
            }
            if (Keys.WasPressed(Key.Space) && !IsWriting())
                scene.GoOn();
            steps.Show(scene);
        });
        Application.End();
        return 0;
    }

    /// <summary>Then the space bar makes a space.</summary>
    private static bool IsWriting()
    {
        var fields = new List<TextField>();
        World.All(fields);
        return fields.Exists(static field => field.IsEdited);
    }

    private static SceneRun Begin(string name)
    {
        var scene = SceneCatalog.Start(name, isByChance: true);
        scene.WaitsForHand = true;
        isStale = false;
        Assets.Watch();
        Assets.Reloaded += static path => isStale |= Assets.Load<SceneObject>(path) is not null;
        return scene;
    }
}
