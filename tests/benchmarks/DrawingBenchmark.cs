using System.Diagnostics;
using Scenes;

namespace Benchmarks;

/// <summary>What it costs to show a finished segment: the sorted lists without a window, and the picture where there is a display.</summary>
internal static class DrawingBenchmark
{
    public static void Run()
    {
        var scene = SceneCatalog.Start("segment-flow");
        for (int i = 0; i < 10; i++)
            scene.Frame(1 / 60.0);
        Measure.Print("sorted lists of a segment", Measure.Nanoseconds(static () => Drawing.Frame(), 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(static () => Drawing.Frame()), 0, "bytes per frame");

        var list = Drawing.Frame()[0];
        int triangles = 0;
        for (int i = 0; i < list.Count; i++)
            triangles += list[i].Mesh.Part(list[i].Part).Count / 3;
        Measure.Print("triangles of a segment", triangles, 150_000, "");

        if (!GameWindow.HasDisplay)
        {
            Console.WriteLine("  no display: pictures are not measured");
            return;
        }
        MeasureSegment(scene);
        Runtime.Reset();
        MeasureWindows();
    }

    private static void MeasureSegment(SceneRun scene)
    {
        using var window = GameWindow.Open("benchmark", 540, 960);
        window.Draw();
        Measure.Print("draw calls, nothing moves", window.DrawCalls, 250, "");
        var times = new double[30];
        long allocated = 0;
        for (int i = 0; i < times.Length; i++)
        {
            scene.Frame(1 / 60.0);
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            window.Draw();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The first ones still compile and upload.
            allocated += i < 10 ? 0 : GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(times);
        Measure.Print("memory of a picture", allocated / 20.0, 0, "bytes");
        Console.WriteLine($"  a picture of 540 x 960 takes {times[times.Length / 2]:0} ms here; a graphics card needs a fraction of what software does");
    }

    /// <summary>A wide window shows more of the wall. Without a graphics card that should cost little more than the picture itself.</summary>
    private static void MeasureWindows()
    {
        foreach (var (width, height) in new[] { (450, 800), (1280, 800) })
        {
            var scene = SceneCatalog.Start("level Bathroom1");
            for (int i = 0; i < 200; i++)
                scene.Frame(1 / 60.0);
            var times = new double[30];
            using (var window = GameWindow.Open("benchmark", width, height))
                for (int i = 0; i < times.Length; i++)
                {
                    scene.Frame(1 / 60.0);
                    long start = Stopwatch.GetTimestamp();
                    window.Draw();
                    times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                }
            Array.Sort(times);
            Console.WriteLine($"  a level in a window of {width} x {height} takes {times[times.Length / 2]:0} ms here");
            Runtime.Reset();
        }
    }
}
