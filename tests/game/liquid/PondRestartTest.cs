using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>The scene 'funnels' with its pin pulled.</summary>
public sealed class PondRestartTest : EngineTest
{
    [Fact]
    public void A_pond_that_ran_out_is_full_again_and_its_funnels_are_empty()
    {
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var segment = Assets.Load<LevelSegment>("Scenes/Funnels")!.Copy();
        segment.Initialize();
        segment.Transform.Children.First(static child => child.Name == "Pin").Owner.Destroy();
        var drops = new List<LiquidParticle>();
        segment.GetBelow(drops);
        var pipes = segment.Get<PipesController>()!.ConnectedPipes;
        RunOut();

        segment.ResetSegment();
        Assert.Null(segment.InitConnector);
        Assert.All(pipes, static pipe => Assert.Equal((LiquidType.None, false), (pipe.LiquidInPipe, pipe.HasActiveWaterFlow)));
        Assert.All(drops, static drop => Assert.True(drop.Transform.Position.Y > 11));
        RunOut();

        void RunOut()
        {
            bool isOver = false;
            segment.OnComplete += () => isOver = true;
            for (int i = 0; i < 1000 && !isOver; i++)
                Frame(0.02);
            Assert.True(isOver && segment.WasSegmentCompletedSuccessfully);
        }
    }
}
