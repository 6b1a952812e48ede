using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Ropes;

/// <summary>Liquid inside a hose, as its shader is told of it.</summary>
public sealed class HoseFlowTest : EngineTest
{
    private readonly ElasticRopeController rope = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy();
    private readonly HoseFlowViewHandler flow;
    private readonly BaseConnector mouth = new SceneObject("mouth").Add<BaseConnector>();

    public HoseFlowTest()
    {
        flow = rope.Get<HoseFlowViewHandler>()!;
        flow.SetupOnCreate(rope);
    }

    [Fact]
    public void It_comes_in_runs_through_and_leaves()
    {
        Shows(-0.06f, -0.06f, "");
        flow.FillPipe(mouth, LiquidType.Acid, 2);
        Frames(50, 0.02);
        Shows(-0.06f, 0.5f, "_IsFilling");
        Frames(51, 0.02);
        Shows(-0.06f, 1.06f, "");
        Assert.Equal(Color.Parse("A8F21F"), rope.Material.Properties.GetColor(Shader.Property("_WaterColor")));
        flow.ReleasePipe(mouth, 2);
        Frames(50, 0.02);
        Shows(0.5f, 1.06f, "_IsEmptying");

        // It comes again before the last drop has left.
        flow.FillPipe(mouth, LiquidType.Water, 1);
        Frames(101, 0.02);
        Shows(-0.06f, 1.06f, "");
        flow.ReleasePipe(mouth, 1);
        Frames(51, 0.02);
        Shows(1.06f, 1.06f, "");
    }

    [Fact]
    public void A_reset_stops_everything_that_is_on_its_way()
    {
        flow.FillPipe(mouth, LiquidType.Water, 2);
        Frames(50, 0.02);
        flow.ReleasePipe(mouth, 2);
        Frames(5, 0.02);
        flow.CustomReset();
        Frames(5, 0.02);
        Shows(-0.06f, -0.06f, "");
    }

    [Fact]
    public void Bubbles_run_with_the_liquid_and_never_ahead_of_it()
    {
        var found = new List<SpriteRenderer>();
        flow.FillPipe(mouth, LiquidType.Water, 2);
        int most = 0;
        for (int i = 0; i < 120; i++)
        {
            Frame();
            float front = rope.Transform.Position.Y + rope.SplinePoints[(int)(39 * Math.Clamp(i / 120f, 0, 1))].Y;
            rope.GetBelow(found);
            found.RemoveAll(static bubble => !bubble.IsRunning);
            most = Math.Max(most, found.Count);
            Assert.All(found, bubble => Assert.True(bubble.Transform.Position.Y > front - 0.5f));
        }
        Assert.InRange(most, 2, 20);

        flow.ReleasePipe(mouth, 2);
        Frames(120);
        rope.GetBelow(found);
        Assert.Empty(found);

        flow.FillPipe(mouth, LiquidType.Water, 2);
        Frames(60);
        flow.CustomReset();
        rope.GetBelow(found);
        Assert.Empty(found);
    }

    private void Shows(float start, float end, string during)
    {
        var values = rope.Material.Properties;
        Assert.Equal(start, values.GetFloat(Shader.Property("_WaterStart")), 0.002f);
        Assert.Equal(end, values.GetFloat(Shader.Property("_WaterEnd")), 0.002f);
        foreach (string name in (string[])["_IsFilling", "_IsEmptying"])
            Assert.Equal(name == during ? 1 : 0, values.GetFloat(Shader.Property(name)));
    }
}
