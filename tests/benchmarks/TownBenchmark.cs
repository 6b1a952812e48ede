using Modules.Builder;
using Scenes;

namespace Benchmarks;

/// <summary>The finished town over each of its places, with the screen in front of it: what a frame costs, and how many calls show it.</summary>
internal static class TownBenchmark
{
    private const int FramesBefore = 600;
    private const int Frames = 600;

    public static void Run()
    {
        using var window = GameWindow.HasDisplay ? GameWindow.Open("benchmark", 540, 960) : null;
        foreach (string place in (string[])["home", "kitchen", "farm", "beach", "garage", "moon"])
            Show(place, window);
        if (window is not null)
            Measure.Print("draw calls of the busiest view", MostCalls(window), 250, "");
        Runtime.Reset();
    }

    /// <summary>Wherever the player drags the town.</summary>
    private static int MostCalls(GameWindow window)
    {
        var town = BuilderController.Instance!;
        var zone = town.GetBelow<BuilderScrollZone>()!;
        var (low, high) = (zone.CenterOffset - zone.Size / 2, zone.CenterOffset + zone.Size / 2);
        int most = 0;
        for (float x = low.X; x <= high.X; x += zone.Size.X / 3)
            for (float z = low.Y; z <= high.Y; z += 3)
            {
                town.CameraRig.Position = zone.Transform.PointToWorld(zone.Transform.PointToLocal(town.CameraRig.Position) with { X = x, Z = z });
                // What is too small to be seen there has sunk into the ground by then.
                for (int i = 0; i < 20; i++)
                {
                    FrameLoop.Run(1 / 60.0);
                    // Photographs for buttons and shelves come beside a few pictures, and are no part of any.
                    Drawing.Frame();
                }
                window.Draw();
                most = Math.Max(most, window.DrawCalls);
            }
        return most;
    }

    private static void Show(string place, GameWindow? window)
    {
        var scene = SceneCatalog.Start($"town 67 {place}");
        while (scene.Step is { Name: not "the town" })
            scene.Frame(1 / 60.0);
        for (int i = 0; i < FramesBefore; i++)
            Play();
        double[] game = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            double start = WorkTime.Milliseconds;
            Play();
            game[i] = WorkTime.Milliseconds - start;
        }
        Array.Sort(game);
        Measure.Print($"{place}: game and engine, every second frame", game[Frames / 2], 3, "ms");
        Measure.Print($"{place}: 99 of 100 frames", game[Frames * 99 / 100], 3, "ms");
        if (window is null)
            return;
        window.Draw();
        Measure.Print($"{place}: draw calls", window.DrawCalls, 250, "");

        void Play()
        {
            scene.Frame(1 / 60.0);
            Drawing.Frame();
        }
    }
}
