using Scenes;

namespace Benchmarks;

/// <summary>The busiest segment that is ever seen: what a frame of it costs, and how many calls show it.</summary>
internal static class SegmentBenchmark
{
    // The compiler has done its work after some hundred frames.
    private const int FramesBefore = 1500;
    private const int Frames = 1000;

    public static void Run()
    {
        var scene = SceneCatalog.Start("busiest");
        while (scene.Step is not null)
            Play();
        for (int i = 0; i < FramesBefore; i++)
            Play();
        double[] game = new double[Frames];
        double[] lists = new double[Frames];
        double[] bytes = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            double start = WorkTime.Milliseconds;
            scene.Frame(1 / 60.0);
            double played = WorkTime.Milliseconds;
            Drawing.Frame();
            (game[i], lists[i]) = (played - start, WorkTime.Milliseconds - played);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Measure.Print("game and engine, every second frame", Share(game, 0.5), 3, "ms");
        Measure.Print("game and engine, 99 of 100 frames", Share(game, 0.99), 3, "ms");
        Measure.Print("what the cameras see", Share(lists, 0.5), 0.5, "ms");
        Measure.Print("memory, 9 of 10 frames", Share(bytes, 0.9), 0, "bytes");
        Measure.Print("memory with all that begins now and then", bytes.Average(), 100, "bytes per frame");

        if (!GameWindow.HasDisplay)
        {
            Console.WriteLine("  no display: draw calls are not counted");
            return;
        }
        using var window = GameWindow.Open("benchmark", 540, 960);
        window.Draw();
        Measure.Print("draw calls", window.DrawCalls, 250, "");
        Runtime.Reset();

        void Play()
        {
            scene.Frame(1 / 60.0);
            Drawing.Frame();
        }
    }

    /// <summary>What this share of all figures keeps to.</summary>
    private static double Share(double[] figures, double share)
    {
        Array.Sort(figures);
        return figures[(int)(figures.Length * share)];
    }
}
