using Quellan.Plans;
using Quellan.Sand;
using Scenes;

namespace Benchmarks;

/// <summary>A level with three ponds, all of them dug out: 300 drops find their way down while the player goes on digging.</summary>
internal static class SandBenchmark
{
    private const string Level = "Swampy3/three-ponds";
    private const int Drops = 300;

    public static void Run()
    {
        Runtime.Reset();
        SceneCatalog.Start($"segment {Level}");
        static void Frame() => FrameLoop.Run(1 / 60.0);
        Frames(60);
        var segments = new List<LevelSegment>();
        World.All(segments);
        var segment = segments[0];
        segment.GetBelow<LiquidPool>()!.AddParticles(Drops - segment.LiquidContainer.ChildCount);
        Frames(60);

        var plan = Assets.Load<SegmentPlan>(PlanFolder.PathOf(Level))!.Sand!;
        var sand = segment.GetBelow<LevelSandHandler>()!;
        // Quick strokes, each in sand where nobody has been. The floor stays, or the level would be over.
        int stroke = 0;
        void Dig()
        {
            const float Width = 0.75f;
            const float Height = 2;
            var low = plan.Area.Lower + new Vector2(1, 2.5f);
            int rows = (int)((plan.Area.Upper.Y - low.Y) / Height);
            var from = low + new Vector2(Width * (stroke / rows), Height * (stroke % rows));
            sand.Dig(from, from + new Vector2(0, Height));
            stroke++;
        }
        Measure.Print("a quick stroke through sand", Measure.Nanoseconds(Dig, 5) / 1e6, 0.3, "ms");
        Measure.Print($"a frame with {segment.LiquidContainer.ChildCount} drops that find their way", Measure.Nanoseconds(Frame, 10) / 1e6, 3, "ms");
        Runtime.Reset();

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
                Frame();
        }
    }
}
