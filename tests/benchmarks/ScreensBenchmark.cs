using Modules.General;
using Modules.UiKit;
using Scenes;

namespace Benchmarks;

/// <summary>Each screen and popup, shown again over a running level: its worst frame, with all of the game and without drawing.</summary>
internal static class ScreensBenchmark
{
    private const int Rounds = 8;

    public static void Run()
    {
        string[] keys = [.. Showings.Keys];
        Runtime.Reset();
        NewPlayer.Begin();
        Showings.Begin(WaitUntil);
        foreach (string key in keys)
        {
            double least = double.MaxValue;
            // The first showing makes it; of the others the calmest tells what the screen itself costs.
            for (int round = 0; round < Rounds; round++)
            {
                double worst = Visit(key);
                if (round > 1)
                    least = Math.Min(least, worst);
            }
            Measure.Print($"{key} comes again", least, 4, "ms in its worst frame");
        }
        Runtime.Reset();
    }

    private static double Visit(string key)
    {
        var manager = UiManager.Instance!;
        double worst = Time(() => Showings.Show(key));
        for (int i = 0; i < 60; i++)
            worst = Math.Max(worst, Time(Frame));
        // The announcement has closed itself by now.
        bool isGone = !manager.ScreenManager.IsAnyItemsShown && !manager.PopupManager.IsAnyItemsShown;
        manager.Hide(key, null, () => isGone = true);
        WaitUntil(() => isGone);
        return worst;
    }

    private static double Time(Action act)
    {
        double start = WorkTime.Milliseconds;
        act();
        return WorkTime.Milliseconds - start;
    }

    private static void Frame()
    {
        NativeHost.CatchUp();
        Beside.CatchUp();
        FrameLoop.Run(1 / 60.0);
    }

    private static void WaitUntil(Func<bool> condition)
    {
        for (int i = 0; !condition(); i++)
        {
            if (i > 2000)
                throw new InvalidOperationException("It does not come.");
            Frame();
        }
    }
}
