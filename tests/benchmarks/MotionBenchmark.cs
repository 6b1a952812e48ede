namespace Benchmarks;

/// <summary>What a frame costs while ten things are animated and three hundred particles fly.</summary>
internal static class MotionBenchmark
{
    public static void Run()
    {
        _ = new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < 10; i++)
            Assets.Load<SceneObject>("Scenes/Chest")!.Copy();
        // A third each: pictures, and toys of two sizes.
        foreach (var (name, rate) in new[] { ("Bubbles", 45), ("Foam", 50), ("Hearts", 80) })
            Assets.Load<ParticleEffect>($"Effects/{name}")!.Copy().Rate = rate;
        Measure.Print("10 animators, 300 particles", Measure.Nanoseconds(static () => FrameLoop.Run(1 / 60.0), 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("and the meshes that show them", Measure.Nanoseconds(Draw, 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(Draw), 0, "bytes per frame");
        Runtime.Reset();

        _ = new SceneObject("camera").Add<Camera>();
        for (int i = 0; i < 10; i++)
            Assets.Load<Character>($"Prefabs/Characters/{(i % 2 == 0 ? "Plumber" : "Cook")}")!.Copy().SetCharacterAnim(AnimTrigger.Plumber_Victory_00);
        Measure.Print("10 people dance", Measure.Nanoseconds(static () => FrameLoop.Run(1 / 60.0), 500) / 1e6, 0.3, "ms per frame");
        Measure.Print("and are drawn", Measure.Nanoseconds(Draw, 500) / 1e6, 0.6, "ms per frame");
        Measure.Print("their memory", Measure.Bytes(Draw), 0, "bytes per frame");
        Runtime.Reset();
    }

    private static void Draw()
    {
        FrameLoop.Run(1 / 60.0);
        Drawing.Frame();
    }
}
