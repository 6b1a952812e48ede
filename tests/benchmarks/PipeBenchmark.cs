using Quellan.Pipes;
using Scenes;

namespace Benchmarks;

/// <summary>Ten pipes that fill at once, and what it costs to find the way of their liquids.</summary>
internal static class PipeBenchmark
{
    public static void Run()
    {
        var scene = SceneCatalog.Start("ten-pipes");
        scene.Frame(0.2);
        // Short frames: they must not fill up meanwhile.
        void Frame()
        {
            scene.Frame(0.0005);
            Drawing.Frame();
        }

        Measure.Print("a frame of ten pipes that run", Measure.Nanoseconds(Frame, 200) / 1e6, 0.3, "ms");
        Measure.Print("memory for it", Measure.Bytes(Frame), 0, "bytes");

        var controllers = new List<PipesController>();
        World.All(controllers);
        Measure.Print("a route through them", Measure.Nanoseconds(controllers[0].UpdateRoute, 20) / 1e6, 1, "ms");
        Runtime.Reset();
    }
}
