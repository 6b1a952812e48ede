using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>The scene 'funnels' with its pin pulled.</summary>
public sealed class PondRestartTest : EngineTest
{
    private readonly LevelSegment segment;
    private readonly List<LiquidParticle> drops = [];

    public PondRestartTest()
    {
        Assets.Load<GameManager>("Scenes/Table")!.Copy();
        segment = Assets.Load<LevelSegment>("Scenes/Funnels")!.Copy();
        segment.Initialize();
        Part("Pin").Owner.Destroy();
        segment.GetBelow(drops);
    }

    [Fact]
    public void A_pond_that_ran_out_is_full_again_and_its_funnels_are_empty()
    {
        RunOut();

        segment.ResetSegment();
        Assert.Null(segment.InitConnector);
        AssertDry();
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

    /// <summary>Two at once, and late drops fill them again.</summary>
    [Fact]
    public void Funnels_pour_out_all_that_they_catch_and_their_pipes_run_dry()
    {
        Part("Shower pipe").Position = new Vector3(100, 0, 0);
        foreach (var drop in drops[40..])
            drop.Owner.Destroy();
        Frames(400, 0.02);
        Assert.All(drops[..40], static drop => Assert.True(drop.Transform.Position.Y < 0));
        AssertDry();
        // Another pin is pulled.
        segment.Get<PipesController>()!.UpdateRoute();
        Frames(10, 0.02);
        AssertDry();
    }

    private void AssertDry() =>
        Assert.All(
            segment.Get<PipesController>()!.ConnectedPipes,
            static pipe => Assert.Equal((LiquidType.None, false), (pipe.LiquidInPipe, pipe.HasActiveWaterFlow))
        );

    private Transform Part(string name) => segment.Transform.Children.First(child => child.Name == name);
}
