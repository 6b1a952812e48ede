using Kvor.Services;
using Quellan.Pipes;
using Tests.Game.Levels;
using Utils;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

public sealed class PinTest : EngineTest
{
    private readonly PlanFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Theory]
    [InlineData(0.01)]
    [InlineData(0.1)]
    [InlineData(1)]
    public void A_rod_holds_its_joint_from_the_beginning_until_it_is_pulled(double firstFrame)
    {
        var segment = Begin();
        Frame(firstFrame);
        for (int i = 0; i < 30; i++)
        {
            Frame(0.1);
            Assert.Equal(LiquidType.None, Shower().LiquidInPipe);
        }
        segment.GetBelow<PinStickHandler>()!.OnFingerTouch();
        Frames(10, 0.1);
        Assert.Equal(LiquidType.Water, Shower().LiquidInPipe);

        Pipe Shower() => segment.Transform.Children.First(static part => part.Name == "shower").Get<Pipe>()!;
    }

    [Fact]
    public void A_pulled_rod_flies_past_others_and_takes_none_of_their_taps()
    {
        var rod = Begin().GetBelow<PinStickHandler>()!;
        Frame(0.1);
        Assert.NotEmpty(Touched());
        rod.OnFingerTouch();
        Frames(6, 0.1);
        Assert.True(rod.Owner.IsActive);
        Assert.Empty(Touched());

        List<HitTestResult> Touched() => new RayCastProvider(100).Cast(rod.Transform.Position with { Z = -50 }, Vector3.UnitZ, LayerManager.PinMovementLayer);
    }

    private LevelSegment Begin()
    {
        content.Write(
            "Test",
            """
            room: Bathroom
            people: -5 4
            pipes: { tap: Water 4 20 > joint 4 9, shower: joint 4 9 > goal 4 -7 }
            pins: { ring: 4 9 right }
            wants: { goal: Water }
            """
        );
        var segment = Assets.Load<SceneObject>("Levels/Test")!.Copy().Get<LevelSegment>()!;
        segment.Initialize();
        return segment;
    }
}
