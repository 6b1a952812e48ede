using Kvor.Tuning;
using Modules.General;
using Modules.UiKit;
using Scenes;

namespace App;

/// <summary>Runs the game or one scene in the window.</summary>
internal static class Play
{
    private const int NothingToPlay = 5;

    private static bool isStale;

    public static int Game(Arguments options, bool withDeveloperMenu = false)
    {
        if (!options.AreAmong("--offline", "--server", "--cross-promotion", "--quit-after"))
            return Arguments.Explain();
        float quitAfter = options.Get("--quit-after", "") is { Length: > 0 } seconds ? Arguments.Number(seconds) : float.PositiveInfinity;
        if (options.Has("--offline"))
            Network.Pretended = false;
        if (options.Get("--server", "") is { Length: > 0 } server)
            ServerSettings.Instance.UseOne(server.TrimEnd('/'));
        StartOptions.HasCrossPromotion = options.Has("--cross-promotion");
        using var run = OnlyRun.TryBegin(GameWindow.ComeForward);
        if (run is null)
        {
            Log.Info($"The game is running already, and its window comes forward. For a second one beside it, set SKARNEL_DATA to another folder than '{Folders.PersistentData}'.");
            return 0;
        }
        GameWindow.Expect();
        // It is read while the window opens.
        var title = Assets.LoadInBackground<SceneObject>("Scenes/Title");
        using var window = GameWindow.Open("Skarnel");
        if (Assets.Load<Sprite>("Textures/Icon") is { } icon)
            GameWindow.Icon = icon;
        using var sound = SoundOutput.Open();
        if (title.Result is not { } scene || scene.GetBelow<LoaderScreen>() is null)
        {
            Log.Error($"There is nothing to play: the title does not load from '{ContentFolder.Root}'. Install the game again, or set SKARNEL_CONTENT to its content.");
            return NothingToPlay;
        }
        scene.Copy();
        if (withDeveloperMenu)
            DeveloperMenu.Install();
        Preferences.SavingFailed += UnsavedProgress.Tell;
        window.Run(elapsed =>
        {
            FrameLoop.Run(elapsed);
            if (Time.UnscaledNow > quitAfter)
                Application.Quit();
        });
        Application.End();
        return 0;
    }

    public static int ListScenes()
    {
        foreach (string name in SceneCatalog.Names)
            Console.WriteLine(name);
        return 0;
    }

    /// <summary>Steps that a hand does wait for their button or the space bar. The scene begins anew when one of its templates is edited; all else changes as it runs.</summary>
    /// <param name="isByItself">All steps follow in their time, and the window closes behind the last one.</param>
    public static int Scene(string name, bool isByItself = false)
    {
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
        var scene = SceneCatalog.Start(name);
        scene.WaitsForHand = true;
        isStale = false;
        Assets.Watch();
        Assets.Reloaded += static path => isStale |= Assets.Load<SceneObject>(path) is not null;
        return scene;
    }
}
