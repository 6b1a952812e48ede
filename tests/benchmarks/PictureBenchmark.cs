using System.Diagnostics;
using Scenes;

namespace Benchmarks;

/// <summary>
/// What a picture costs wherever the player looks for long, upright and in a wide window. Its budget is the time on a clock, with all cores at work and nobody else on the machine:
/// where others use it, compare the processors' time.
/// </summary>
internal static class PictureBenchmark
{
    private const int Pictures = 30;

    /// <summary>The first ones still compile shaders and send what is seen.</summary>
    private const int Before = 6;

    private const double Frame = 1 / 30.0;

    /// <summary>Seconds: by then the place is what it is for most of the time.</summary>
    private static readonly (string Place, string Scene, double After, double Budget)[] places =
    [
        ("title", "play-game", 0.1, 60),
        ("menu", "menu", 3, 60),
        ("first segment", "solve Bathroom1/first-shower", 5, 40),
        ("busiest segment", "busiest", 11, 60),
        ("town", "town 67 kitchen", 5, 60),
        ("chest", "first-chest", 12, 60),
        ("wheel", "lucky-spin", 4, 60),
        ("nine chests", "nine-chests", 5, 60),
        ("stall", "market-stall", 8, 60),
        ("gallery", "gallery", 2.5, 60),
        ("result", "stars-of-result", 3, 60),
    ];

    public static void Run()
    {
        if (!GameWindow.HasDisplay)
        {
            Console.WriteLine("  no display: no pictures");
            return;
        }
        GameWindow.Expect();
        using var window = GameWindow.Open("benchmark", isExact: true);
        window.HearsMouse = false;
        Console.WriteLine("  by the clock, on all cores:");
        foreach (var (width, height) in new[] { (540, 960), (1280, 800) })
        {
            GameWindow.Resize(width, height);
            foreach (var (place, scene, after, budget) in places)
                Show(window, $"{place}, {width} x {height}", scene, after, width > height ? 60 : budget);
        }
        Runtime.Reset();
    }

    private static void Show(GameWindow window, string what, string name, double after, double budget)
    {
        var scene = SceneCatalog.Start(name);
        for (double passed = 0; passed < after; passed += Frame)
            Play();
        var times = new double[Pictures];
        var processors = new double[Pictures];
        int calls = 0;
        for (int i = -Before; i < Pictures; i++)
        {
            Play();
            var before = Environment.CpuUsage.TotalTime;
            long start = Stopwatch.GetTimestamp();
            window.Draw();
            if (i < 0)
                continue;
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            processors[i] = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
            calls = Math.Max(calls, window.DrawCalls);
        }
        Array.Sort(times);
        Array.Sort(processors);
        Measure.Print(what, times[Pictures / 2], budget, "ms");
        Console.WriteLine($"      {processors[Pictures / 2]:0} ms of all processors, {processors[0]:0} least");
        Measure.Print("    draw calls, with those for shadows", calls, 250, "");

        void Play()
        {
            // Scenes begin with a screen of the usual size.
            GameWindow.NoteSize();
            scene.Frame(Frame);
        }
    }
}
