using System.Diagnostics;
using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Scenes;

namespace Benchmarks;

/// <summary>
/// The game as a player starts it, and his way through thirty segments with all that comes between the levels:
/// how long he waits, which frames he feels, and what memory it takes.
/// </summary>
internal static class PlayBenchmark
{
    private const string Inside = "SKARNEL_BENCHMARK_PLAYS";
    private const int Segments = 30;

    /// <summary>Where it is measured a picture takes about as long.</summary>
    private const double FrameSeconds = 1 / 30.0;

    /// <summary>As in the window.</summary>
    private const double LongestFrame = 0.5;

    private const int FramesTold = 8;
    private const int PicturesCompared = 20;

    /// <summary>Where a processor paints, thirty segments would take minutes if each frame became a picture.</summary>
    private const int FramesForPicture = 6;

    // What pictures always take is no fault of a frame. Only what is told is kept: the game's memory is measured here.
    private static readonly Queue<double> pictures = [];
    private static readonly PriorityQueue<(double Game, double Picture, string Where), double> longest = new();
    private static readonly List<double> waits = [];
    private static readonly Stopwatch pressed = new();
    private static double waited;
    private static int won;

    public static void Run()
    {
        if (Environment.GetEnvironmentVariable(Inside) is not null)
        {
            Play();
            return;
        }
        // Only a process of its own starts as the game does.
        var start = new ProcessStartInfo(Environment.ProcessPath!) { Environment = { [Inside] = "yes" } };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        start.ArgumentList.Add("play");
        using var game = Process.Start(start)!;
        game.WaitForExit();
    }

    private static void Play()
    {
        NewPlayer.Begin();
        // He was asked about his data in an earlier life.
        Preferences.Set("was_privacy_popups_shown", 1);
        GameWindow.Expect();
        var title = Assets.LoadInBackground<SceneObject>("Scenes/Title");
        if (!GameWindow.HasDisplay)
            Console.WriteLine("  no display: it is played without pictures");
        using var window = GameWindow.HasDisplay ? GameWindow.Open("benchmark", isExact: true) : null;
        using var sound = SoundOutput.Open();
        title.Result!.Copy();
        Frame(window, "title", static () => FrameLoop.Run(1 / 60.0));
        Measure.Print("to the first picture", SinceStart(), 1000, "ms");
        double last = SinceStart();
        while (TitleScreen.Instance is not null)
        {
            // As the player's clock runs.
            double now = SinceStart();
            Frame(window, "title", () => FrameLoop.Run((now - last) / 1000));
            last = now;
        }
        Measure.Print("to the first playable moment", SinceStart(), 2500, "ms");

        ReachabilityHandler.Instance.SetNetworkStatus(NetworkStatus.ReachableViaWiFi);
        var player = new SceneRun("play", PlayersRound.Go(Win).Select(NotePress));
        while (won < Segments)
        {
            // Whoever has pressed PLAY waits by the clock on his wall.
            double elapsed = pressed.IsRunning ? Math.Min(pressed.Elapsed.TotalSeconds - waited, LongestFrame) : FrameSeconds;
            waited = pressed.Elapsed.TotalSeconds;
            int before = won;
            Frame(window, Place, () => player.Frame(elapsed));
            // Nothing is collected for it: a player's game does not stop for that either.
            if (won > before && won % 10 == 0)
                Console.WriteLine($"  after {won} segments: {MemoryInUse()} MB, {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} MB of them for objects");
            if (!pressed.IsRunning || ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is null)
                continue;
            waits.Add(pressed.Elapsed.TotalMilliseconds);
            pressed.Reset();
        }
        Measure.Print("from PLAY to the level, usually", waits.Order().ElementAt(waits.Count / 2), 800, "ms");
        Measure.Print("from PLAY to the level, at most", waits.Max(), 800, "ms");
        Measure.Print($"memory after {Segments} segments", MemoryInUse(), GameWindow.HasDisplay ? 660 : 330, "MB");
        foreach (var (game, picture, where) in longest.UnorderedItems.OrderByDescending(static frame => frame.Priority).Select(static frame => frame.Element))
            Console.WriteLine($"  a frame of {game:0} + {picture:0} ms in {where}");
    }

    /// <summary>Watches a segment for a moment, and goes on as the game does when the player has seen the outcome.</summary>
    private static IEnumerable<SceneStep> Win()
    {
        yield return new SceneStep("look on", Seconds: 1);
        yield return new SceneStep("win", Act: () =>
        {
            // Nobody wins so early that the next one is not read yet.
            ServicesHub.Instance.LevelService.ReadAhead().Wait();
            ServicesHub.Instance.LevelService.ActiveLevel!.FinishActiveSegment(true);
            won++;
        });
    }

    private static SceneStep NotePress(SceneStep step)
    {
        if (step.Name == "PLAY")
        {
            pressed.Restart();
            waited = 0;
        }
        return step;
    }

    private static string Place =>
        ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment?.Name ?? $"'{UiManager.Instance?.ScreenManager.ActiveItem?.ItemType}'";

    private static long MemoryInUse() => Process.GetCurrentProcess().WorkingSet64 >> 20;

    private static void Frame(GameWindow? window, string where, Action play)
    {
        long start = Stopwatch.GetTimestamp();
        play();
        double game = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        double picture = 0;
        if (pictures.Count == 0 || Time.FrameCount % FramesForPicture == 0)
        {
            start = Stopwatch.GetTimestamp();
            if (window is null)
                Drawing.Frame();
            else
                window.Draw();
            picture = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            pictures.Enqueue(picture);
            if (pictures.Count > PicturesCompared)
                pictures.Dequeue();
            picture = Math.Max(0, picture - pictures.Order().ElementAt(pictures.Count / 2));
        }
        longest.Enqueue((game, picture, where), game + picture);
        if (longest.Count > FramesTold)
            longest.Dequeue();
    }

    private static double SinceStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
}
