using System.Diagnostics;
using Kvor.Services;

namespace Benchmarks;

/// <summary>
/// The game as a player starts it, and its first thirty segments: how long he waits, which frames he feels, and what memory it takes.
/// </summary>
internal static class PlayBenchmark
{
    private const string Inside = "SKARNEL_BENCHMARK_PLAYS";
    private const int Segments = 30;
    private const float SecondsInEach = 1;

    /// <summary>A longer frame is felt.</summary>
    private const double Felt = 50;

    // Here pictures take their time, since a processor paints them: the window is tiny, and what they always take is no fault of a frame.
    private static readonly List<double> pictures = [];

    public static void Run()
    {
        if (Environment.GetEnvironmentVariable(Inside) is not null)
        {
            Play();
            return;
        }
        // Only a process of its own starts as the game does.
        var start = new ProcessStartInfo("dotnet", [Environment.GetCommandLineArgs()[0], "play"]) { Environment = { [Inside] = "yes" } };
        using var game = Process.Start(start)!;
        game.WaitForExit();
    }

    private static void Play()
    {
        Folders.PersistentData = Path.Combine(Path.GetTempPath(), "skarnel-benchmark", Path.GetRandomFileName());
        // He was asked about his data in an earlier life.
        Preferences.Set("was_privacy_popups_shown", 1);
        var title = Assets.LoadInBackground<SceneObject>("Scenes/Title");
        bool hasDisplay = !OperatingSystem.IsLinux() || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"));
        if (!hasDisplay)
            Console.WriteLine("  no display: it is played without pictures");
        using var window = hasDisplay ? GameWindow.Open("benchmark", 54, 96, fine: false) : null;
        using var sound = SoundOutput.Open();
        title.Result!.Copy();
        Frame(window, "title");
        Measure.Print("to the first frame", SinceStart(), 1000, "ms");
        double last = SinceStart();
        while (ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is null || World.Roots.Any(static root => root.Name == "Title"))
        {
            // As the player's clock runs.
            double now = SinceStart();
            Frame(window, "title", (now - last) / 1000);
            last = now;
        }
        Measure.Print("to the first playable segment", SinceStart(), 3000, "ms");

        for (int i = 0; i < Segments; i++)
        {
            PlaySegment(window);
            if (i % 10 == 9)
                Console.WriteLine($"  after {i + 1} segments: {Process.GetCurrentProcess().WorkingSet64 >> 20} MB, {GC.GetTotalMemory(true) >> 20} MB of them objects");
        }
        Measure.Print("memory of the running game", Process.GetCurrentProcess().WorkingSet64 >> 20, 400, "MB");
    }

    /// <summary>Watches it for a moment, and goes on as the game does when the player has seen the outcome.</summary>
    private static void PlaySegment(GameWindow? window)
    {
        var level = ServicesHub.Instance.LevelService.ActiveLevel!;
        var segment = level.ActiveSegment!;
        for (double end = Time.Now + SecondsInEach; Time.Now < end;)
            Frame(window, segment.Name);
        ServicesHub.Instance.LevelService.ReadAhead().Wait();
        level.FinishActiveSegment(true);
        if (ServicesHub.Instance.LevelService.ActiveLevel is not null)
            return;
        GameManager.Instance!.Sequencer!.CloseCurrentState();
        ServicesHub.Instance.LevelService.ReadAhead().Wait();
        while (ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is null)
            Frame(window, "result");
    }

    private static void Frame(GameWindow? window, string where, double seconds = 1 / 60.0)
    {
        long start = Stopwatch.GetTimestamp();
        FrameLoop.Run(seconds);
        double game = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        start = Stopwatch.GetTimestamp();
        if (window is null)
            Drawing.Frame();
        else
            window.Draw();
        double picture = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        pictures.Add(picture);
        double usual = pictures.TakeLast(20).Order().ElementAt(Math.Min(10, pictures.Count / 2));
        if (game + picture - usual > Felt)
            Console.WriteLine($"  a frame of {game:0} + {picture - usual:0} ms in '{where}'");
    }

    private static double SinceStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
}
