using Scenes;

namespace Benchmarks;

/// <summary>The game's own loose liquid in a basin: at rest, and while a hose stirs it and a pipe pours more in.</summary>
internal static class LiquidBenchmark
{
    public static void Run()
    {
        foreach (int drops in (int[])[150, 300])
        {
            Runtime.Reset();
            var segment = new SceneObject("segment").Add<LevelSegment>();
            Build(segment);
            segment.GetBelow<LiquidPool>()!.AddParticles(drops - segment.LiquidContainer.ChildCount + 1);
            Frames(500);
            Measure.Print($"a frame with {drops} drops at rest", Measure.Nanoseconds(Frame, 200) / 1e6, 2, "ms");

            var hose = new SceneObject("hose").Add<EdgeCollider>();
            int time = 0;
            void Stir()
            {
                Bend(hose, ++time * 0.02f);
                Frame();
            }
            Measure.Print($"a frame with {drops} drops that are stirred", Measure.Nanoseconds(Stir, 200) / 1e6, 3, "ms");
            Measure.Print("memory for it", Measure.Bytes(Stir, 500), 0, "bytes");
        }
        Runtime.Reset();

        // 300 drops on their way through three funnels, with people who look on.
        var scene = SceneCatalog.Start("funnels");
        void Play() => scene.Frame(1 / 60.0);
        for (int i = 0; i < 60 * 4.5; i++)
            Play();
        // A funnel that fills or an effect that begins may cost something, running liquid may not.
        double bytes = Enumerable.Range(0, 8).Min(_ => Measure.Bytes(Play, 8));
        Measure.Print("a frame of the scene 'funnels'", Measure.Nanoseconds(Play, 20) / 1e6, 3, "ms");
        Measure.Print("memory for it", bytes, 0, "bytes");
        Runtime.Reset();
    }

    private static void Build(LevelSegment segment)
    {
        var basin = new SceneObject("basin", segment.Transform).Add<EdgeCollider>();
        basin.SetPoints([new(-7, 40), new(-7, 0), new(7, 0), new(7, 40)]);
        Assets.Load<LiquidPool>("Prefabs/Liquid/Pond")!.Copy(new Vector3(0, 6, 0), Quaternion.Identity, segment.Transform);
    }

    private static void Frame() => FrameLoop.Run(0.02);

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Frame();
    }

    private static void Bend(EdgeCollider hose, float time)
    {
        Span<Vector2> points = stackalloc Vector2[40];
        for (int i = 0; i < points.Length; i++)
            points[i] = new Vector2(-5 + i * 0.25f, 3 + 2 * MathF.Sin(time * 2) + MathF.Sin(time + i * 0.2f));
        hose.SetPoints(points);
    }
}
