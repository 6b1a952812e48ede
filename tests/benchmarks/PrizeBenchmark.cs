using Scenes;

namespace Benchmarks;

/// <summary>What comes between the levels, in an upright window and in a wide one: the busiest picture of each screen, and what its frames cost.</summary>
internal static class PrizeBenchmark
{
    private const int FramesPerPicture = 15;

    private static readonly string[] scenes =
    [
        "bonus-for-film", "first-chest", "nine-chests", "market-stall", "lucky-spin", "power-meter", "power-meter-room", "first-purchase", "town-visit 5",
    ];

    public static void Run()
    {
        if (!GameWindow.HasDisplay)
        {
            Console.WriteLine("  no display: nothing is drawn");
            return;
        }
        // The compiler has its time before anything is measured.
        for (var first = SceneCatalog.Start(scenes[0]); first.Step is not null; first.Frame(1 / 60.0))
            Beside.CatchUp();
        foreach (var (width, height) in ((int, int)[])[(540, 960), (1280, 800)])
        {
            using var window = GameWindow.Open("benchmark", width, height, isExact: true);
            foreach (string name in scenes)
                Play(name, window, $"{name}, {width} x {height}");
        }
        Runtime.Reset();
    }

    private static void Play(string name, GameWindow window, string title)
    {
        var scene = SceneCatalog.Start(name);
        var frames = new List<double>();
        var (most, where) = (0, "");
        for (int i = 0; scene.Step is { } step; i++)
        {
            Beside.CatchUp();
            double start = WorkTime.Milliseconds;
            scene.Frame(1 / 60.0);
            frames.Add(WorkTime.Milliseconds - start);
            // Photographs for buttons and shelves come beside a few pictures, and are no part of any.
            Drawing.Frame();
            if (i % FramesPerPicture != 0)
                continue;
            window.Draw();
            if (window.DrawCalls > most)
                (most, where) = (window.DrawCalls, step.Name);
        }
        frames.Sort();
        Measure.Print(title, most, 250, $"draw calls, \"{where}\"");
        Measure.Print("  99 of 100 frames", frames[frames.Count * 99 / 100], 3, "ms");
    }
}
