using Kvor.Tuning;
using Modules.General;
using Modules.UiKit;

namespace App;

/// <summary>Runs the game in the window.</summary>
internal static class Play
{
    private const int NothingToPlay = 5;

    public static int Game(Arguments options, bool withDeveloperMenu = false)
    {
        options.MustBeAmong("--offline", "--server", "--cross-promotion", "--quit-after");
        float quitAfter = options.Get("--quit-after", "") is { Length: > 0 } seconds ? Arguments.Number(seconds) : float.PositiveInfinity;
        if (options.Has("--offline"))
            Network.Pretended = false;
        if (options.Get("--server", "") is { Length: > 0 } server)
        {
            if (!Uri.TryCreate(server, UriKind.Absolute, out var address) || !address.Scheme.StartsWith("http", StringComparison.Ordinal))
                throw new WrongArgument($"'{server}' is no address of a server, such as http://127.0.0.1:5080.");
            ServerSettings.Instance.UseOne(server.TrimEnd('/'));
        }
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
        if (title.Result is not { } scene || scene.GetBelow<TitleScreen>() is null)
        {
            LastWords.Say($"There is nothing to play: the title does not load from '{ContentFolder.Root}'. Install the game again, or set SKARNEL_CONTENT to its content.");
            return NothingToPlay;
        }
        scene.Copy();
        if (withDeveloperMenu)
            DeveloperMenu.Install();
        Preferences.SavingFailed += UnsavedProgress.Tell;
        try
        {
            window.Run(elapsed =>
            {
                FrameLoop.Run(elapsed);
                if (Time.UnscaledNow > quitAfter)
                    Application.Quit();
            });
        }
        finally
        {
            // Also where the game has failed: nothing of what was played is lost.
            Application.End();
        }
        return 0;
    }
}
