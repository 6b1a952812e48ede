using Quellan.Pipes;

namespace Benchmarks;

/// <summary>Five hoses that are pulled about at once, water inside.</summary>
internal static class RopeBenchmark
{
    private static readonly List<(HoseMovementHandler Head, Vector2 Root)> hoses = [];

    public static void Run()
    {
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        for (int i = 0; i < 5; i++)
        {
            var hose = Assets.Load<CorrugatedHose>("Prefabs/Hoses/Hose")!.Copy(new Vector3(4 * i - 8, 14, 0), Quaternion.Identity);
            hose.FixedConnector!.Initialize();
            hose.FreeConnector!.Initialize();
            hose.Get<HoseFlowViewHandler>()!.FillPipe(hose.FixedConnector, BaseConnector.LiquidType.Water, 1e6f);
            var head = hose.GetBelow<HoseMovementHandler>()!;
            head.OnFingerTouch(head.Transform.Position.Flat);
            hoses.Add((head, hose.Transform.Position.Flat));
        }
        Measure.Print("5 hoses in hand", Measure.Nanoseconds(Pull, 500) / 1e6, 0.5, "ms per frame");
        Measure.Print("and what is drawn of them", Measure.Nanoseconds(Draw, 500) / 1e6, 0.5, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(Draw), 0, "bytes per frame");
        hoses.Clear();
        Runtime.Reset();
    }

    private static void Pull()
    {
        foreach (var (head, root) in hoses)
            head.OnFingerDrag(root + new Vector2(3 * MathF.Sin(3 * Time.Now), -7 + 2 * MathF.Cos(2 * Time.Now)));
        FrameLoop.Run(1 / 60.0);
    }

    private static void Draw()
    {
        Pull();
        Drawing.Frame();
    }
}
