namespace Benchmarks;

/// <summary>A full screen of widgets: what it costs while it rests, when it is touched, and when a number changes.</summary>
internal static class InterfaceBenchmark
{
    public static void Run()
    {
        var eye = new SceneObject("eye").Add<Camera>();
        eye.Transform.Position = new Vector3(0, 0, -500);
        eye.OrthographicSize = Screen.Height / 2f;
        var sheet = CanvasRect.New("sheet");
        sheet.Owner.Add<Canvas>();
        var grid = CanvasRect.New("grid", sheet);
        grid.Fill();
        grid.Owner.Add<GridLayout>().Columns = 10;
        var button = Assets.Load<Button>("Interface/Button")!;
        for (int i = 0; i < 100; i++)
            button.Copy(grid).GetBelow<Label>()!.Text = $"{i}";
        var counter = sheet.GetBelow<Label>()!;

        Measure.Print("100 buttons, ready to be drawn", Measure.Nanoseconds(Frame, 200) / 1e6, 0.5, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(Frame, 200), 0, "bytes per frame");
        Measure.Print("who is touched", Measure.Nanoseconds(static () => Canvases.Find(Screen.Size / 2), 500) / 1e6, 0.1, "ms");
        int number = 0;
        double rest = Measure.Nanoseconds(Frame, 200);
        Measure.Print("a number that changes", (Measure.Nanoseconds(() => { counter.Text = $"{1000 + number++ % 1000}"; Frame(); }, 200) - rest) / 1e6, 0.3, "ms");
        Runtime.Reset();
    }

    private static void Frame()
    {
        FrameLoop.Run(1 / 60.0);
        Drawing.Frame();
    }
}
