namespace Benchmarks;

/// <summary>What a frame costs for the objects alone.</summary>
internal static class ObjectBenchmark
{
    public static void Run()
    {
        for (int i = 0; i < 2000; i++)
            new SceneObject("thing").Add<Walker>();
        Measure.Print(
            "2,000 objects that move in every update",
            Measure.Nanoseconds(static () => FrameLoop.Run(1 / 60.0), 500) / 1e6,
            0.5,
            "ms per frame"
        );
        Measure.Print("their memory", Measure.Bytes(static () => FrameLoop.Run(1 / 60.0)), 0, "bytes per frame");
        Runtime.Reset();
    }

    private sealed class Walker : Component
    {
        protected internal override void Update() => Transform.Position += new Vector3(Time.Frame, 0, 0);
    }
}
