using Kvor.Services;
using Quellan.Pipes;
using Tests.Game.Levels;

namespace Tests.Game;

public sealed class ValveTest : HearingTest
{
    private readonly PlanFixture content = new();
    private readonly LevelSegment segment;

    public ValveTest()
    {
        content.Write(
            "Test",
            """
            room: Bathroom
            people: -5 4
            pipes:
              tap: Water 4 20 > joint 4 9
              bit: joint 1 6 > joint 7 6
              shower: joint 4 3 > goal 4 -7
            valves: { wheel: 4 6 clockwise bit }
            wants: { goal: Water }
            """
        );
        segment = Assets.Load<SceneObject>("Levels/Test")!.Copy().Get<LevelSegment>()!;
        segment.Initialize();
        Frames(5, 0.1);
    }

    private ValveHandler Valve => segment.GetBelow<ValveHandler>()!;

    private float Angle => MathF.Round(Valve.Root.LocalAngles.Z) % 360;

    private bool IsWet => segment.Transform.Children.First(static part => part.Name == "shower").Get<Pipe>()!.LiquidInPipe != BaseConnector.LiquidType.None;

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void Each_touch_turns_by_a_quarter_and_a_restart_turns_back()
    {
        Valve.OnFingerTouch();
        // The finger drums on it while it turns.
        Frame(0.1);
        Valve.OnFingerTouch();
        Frames(8, 0.1);
        Assert.Equal((270, true), (Angle, IsWet));
        Assert.True(ServicesHub.Instance.PlayerDataService.WasValveTutorialCompleted);

        Valve.OnFingerTouch();
        Frames(8, 0.1);
        Assert.Equal((180, false), (Angle, IsWet));

        Valve.OnFingerTouch();
        Frames(8, 0.1);
        segment.ResetSegment();
        Frames(10, 0.1);
        Assert.Equal((0, false), (Angle, IsWet));
    }

    [Theory]
    [InlineData(-1, 270)]
    [InlineData(1, 0)]
    public void A_sweep_turns_it_only_the_right_way_round(float cross, float angle)
    {
        Valve.OnDragTouch(new Vector3(0, 0, cross));
        Frames(8, 0.1);
        Assert.Equal(angle, Angle);
    }

    /// <summary>The finger tells of it in each frame.</summary>
    [Fact]
    public void During_a_sweep_nobody_cheers_again_and_again()
    {
        Valve.OnDragTouch(new Vector3(0, 0, -1));
        Hears(null, () =>
        {
            for (int i = 0; i < 20; i++)
                Valve.OnDragTouch(new Vector3(0, 0, -1));
        });
    }
}
