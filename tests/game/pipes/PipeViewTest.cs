using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Pipes;

/// <summary>What the shader of a pipe is told. This pipe begins with a joint, has a key on its side, and a tank at its end.</summary>
public sealed class PipeViewTest : EngineTest
{
    private readonly PropertySet seen = new();
    private readonly Pipe pipe;
    private readonly MeshRenderer core;

    public PipeViewTest()
    {
        var segment = Assets.Load<SceneObject>("Scenes/Network")!.Copy();
        pipe = segment.Transform.Children.First(static child => child.Name == "Way to the tank").Get<Pipe>()!;
        core = pipe.Get<MeshRenderer>()!;
    }

    /// <summary>How far its beginning, middle and end are from the place where liquid comes in.</summary>
    [Theory]
    [InlineData("Joint", 0, 0.5f, 1)]
    [InlineData("Key", 1, 0, 1)]
    [InlineData("Left tank", 1, 0.5f, 0)]
    public void Liquid_runs_from_where_it_comes_in(string end, float first, float middle, float last)
    {
        pipe.PipeView!.FillPipe(At(end), LiquidType.Water, 1);
        Frame();
        core.ReadBlock(seen);
        var mask = seen.GetTexture(Shader.Property("_MaskTexture"));
        Assert.Equal([first, middle, last], [Way(0), Way(0.5f), Way(1)], (one, other) => Math.Abs(one - other) < 0.03f);

        float Way(float place) => mask is null ? place : mask.Pixels![(int)(place * (mask.Height - 1)) * mask.Width].R / 255f;
    }

    [Fact]
    public void Its_front_goes_through_once()
    {
        var (view, joint) = (pipe.PipeView!, At("Joint"));
        view.FillPipe(joint, LiquidType.Acid, 4);
        Frames(50, 0.02);
        Shows(0.25f, isFilling: 1);
        Assert.Equal(Color.Parse("A8F21F"), seen.GetColor(Shader.Property("_CoreColor")));

        // The tap is shut before the pipe is full: what is in it goes on, and the last drop follows.
        view.ReleasePipe(joint, 1);
        Frames(25, 0.02);
        Shows(0.5f, isFilling: 0);
        Assert.Equal(0.75f, seen.GetFloat(Shader.Property("_Lead")), 0.02f);

        // Opened again, what is left still runs out before the new front.
        view.FillPipe(joint, LiquidType.Acid, 1);
        Frames(25, 0.02);
        Shows(0.5f, isFilling: 1);
        Assert.Equal(1, seen.GetFloat(Shader.Property("_Tail")), 0.02f);
        view.ReleasePipe(joint, 1);
        Frames(100, 0.02);
        Shows(1.01f, isFilling: 0);

        view.FillPipe(joint, LiquidType.Water, 0);
        Frame();
        Shows(1.01f, isFilling: 1);

        view.FillPipe(joint, LiquidType.Water, 1);
        Frame();
        view.CustomReset();
        Frames(10);
        Shows(0, isFilling: 1);
    }

    private void Shows(float front, float isFilling)
    {
        core.ReadBlock(seen);
        Assert.Equal(front, seen.GetFloat(Shader.Property("_CutOff")), 0.01f);
        Assert.Equal(isFilling, seen.GetFloat(Shader.Property("_IsFilling")));
    }

    private BaseConnector At(string end) => pipe.Connectors.First(connector => connector.Name == end || connector.Transform.Parent!.Name == end);
}
