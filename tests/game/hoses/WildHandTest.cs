using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Hoses;

/// <summary>A hand that plugs and unplugs without a pause, lets go anywhere and begins anew in between. In the end all that is seen must be true.</summary>
public sealed class WildHandTest : EngineTest
{
    private readonly GameManager table = Assets.Load<GameManager>("Scenes/Table")!.Copy();

    [Theory]
    [InlineData("Scenes/Network", 2, 144)]
    [InlineData("Levels/Lab2/flask-bridge", 12, 30)]
    public void What_is_seen_agrees_with_what_is_joined(string scene, int seed, int rate)
    {
        Chance.Seed(seed);
        var hand = new Random(seed);
        var segment = Assets.Load<LevelSegment>(scene)!.Copy(table.GameRoot);
        segment.Initialize();
        var pipes = segment.Get<PipesController>()!.ConnectedPipes;
        var hoses = pipes.OfType<CorrugatedHose>().ToArray();
        var mouths = pipes.Except(hoses).SelectMany(static pipe => pipe.HoseConnectors).ToArray();
        int plugs = 0;
        segment.Get<PipesController>()!.OnHoseConnected += () => plugs++;

        for (int turn = 0; turn < 20; turn++)
        {
            if (turn % 12 == 11)
                segment.ResetSegment();
            var hose = hoses[hand.Next(hoses.Length)];
            var mouth = mouths.OrderBy(mouth => Distance(mouth, hose.FixedConnector!) is > 3 and < 13 ? hand.Next(100) : 100).First();
            Hold(hose.FreeConnector!.Transform.Position);
            Wait(0.1f);
            Hold(mouth.Transform.Position + mouth.Transform.Up);
            Wait(hand.Next(20, 130) * 0.01f);
            Pointer.Report(Pointer.Position, false);
            Wait(hand.Next(1, 100) * (hand.Next(4) == 0 ? 0.06f : 0.01f));
        }
        Wait(12);

        Assert.True(plugs > 3);
        foreach (var pipe in pipes)
        {
            bool isWet = pipe.LiquidInPipe != LiquidType.None;
            Assert.Equal((pipe.Name, isWet), (pipe.Name, pipe.HasActiveWaterFlow));
            if (Shown(pipe) is { } shown)
                Assert.Equal((pipe.Name, isWet), (pipe.Name, shown));
            Assert.All(pipe.Connectors, end => Assert.Equal(isWet && !end.IsConnected && end.IsEffectEnabled, end.IsPouring));
        }
        Assert.All(hoses, static hose => Assert.False(hose.IsDragging || hose.FreeConnector!.IsLockedForDisconnection));

        void Wait(float seconds) => Frames((int)(seconds * rate) + 1, 1.0 / rate);
    }

    private void Hold(Vector3 place) => Pointer.Report(table.GameCamera.WorldToScreen(place).Flat, true);

    private static float Distance(Component one, Component other) =>
        Vector2.Distance(one.Transform.Position.Flat, other.Transform.Position.Flat);

    /// <summary>Whether its glass shows a full pipe.</summary>
    private static bool? Shown(Pipe pipe)
    {
        if (pipe is CorrugatedHose)
        {
            var (start, end) = HoseFlowViewHandler.GetLimits(pipe.Get<ElasticRopeController>()!.Material.Properties);
            return end - start > 1;
        }
        if (pipe.PipeView is not PipeFlowViewHandler view)
            return null;
        var seen = new PropertySet();
        view.Get<MeshRenderer>()!.ReadBlock(seen);
        return seen.GetFloat(Shader.Property("_CutOff")) >= 1 && seen.GetFloat(Shader.Property("_IsFilling")) == 1;
    }
}
