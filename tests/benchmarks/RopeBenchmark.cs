using Quellan.Pipes;

namespace Benchmarks;

/// <summary>Five hoses that are pulled about at once, water inside.</summary>
internal static class RopeBenchmark
{
    private static readonly List<Transform> heads = [];

    public static void Run()
    {
        _ = new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < 5; i++)
        {
            var rope = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy(new Vector3(4 * i - 8, 10, 0), Quaternion.Identity);
            var flow = rope.Get<HoseFlowViewHandler>()!;
            flow.SetupOnCreate(rope);
            flow.FillPipe(rope.GetBelow<BaseConnector>()!, BaseConnector.LiquidType.Water, 1e6f);
            heads.Add(rope.GetBelow<FollowingNode>()!.Transform.Parent!);
        }
        Measure.Print("5 ropes", Measure.Nanoseconds(Pull, 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("and what is drawn of them", Measure.Nanoseconds(Draw, 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(Pull), 0, "bytes per frame");
        heads.Clear();
        Runtime.Reset();
    }

    private static void Pull()
    {
        foreach (var head in heads)
            head.LocalPosition = new Vector3(3 * MathF.Sin(3 * Time.Now), -7 + 3 * MathF.Cos(2 * Time.Now), 0);
        FrameLoop.Run(1 / 60.0);
    }

    private static void Draw()
    {
        Pull();
        Drawing.Frame();
    }
}
