using Kvor.Services;
using Quellan.Pipes;
using Tests.Game.Levels;

namespace Tests.Game;

public sealed class MudTest : EngineTest
{
    private readonly PlanFixture content = new();
    private readonly GameManager table = Assets.Load<GameManager>("Scenes/Table")!.Copy();

    protected override void CleanUp() => content.Dispose();

    /// <summary>Two lumps cover the left mouth, one the right, and one lies beside.</summary>
    [Fact]
    public void The_last_lump_frees_a_mouth()
    {
        var (segment, mouths, mud) = Begin(isMudOn: true, "-6 6, -3 6, -4.5 8.6, 4 6.4");
        Assert.Equal([true, true], Blocked());
        // Nobody breaks what he has not seen yet.
        Tap(mud[0]);
        Assert.False(mud[0].IsBroken);
        Frames(11, 0.1);
        Tap(mud[0]);
        Assert.Equal([true, true], Blocked());
        Tap(mud[2]);
        Assert.Equal([true, true], Blocked());
        Tap(mud[1]);
        Assert.Equal([false, true], Blocked());

        for (int tries = 0; tries < 2; tries++)
        {
            segment.ResetSegment();
            Frames(11, 0.1);
            Assert.Equal([true, true], Blocked());
            foreach (var lump in mud)
                Tap(lump);
            Assert.Equal([false, false], Blocked());
        }

        bool[] Blocked() => [.. mouths.Select(static mouth => mouth.IsBlockedByObject)];
    }

    [Fact]
    public void Without_its_test_there_is_no_mud()
    {
        var (_, mouths, mud) = Begin(isMudOn: false, "-4.5 6.4, 4 6.4");
        Frame();
        Assert.All(mud, static lump => Assert.False(lump.Exists()));
        Assert.All(mouths, static mouth => Assert.False(mouth.IsBlockedByObject));
    }

    /// <summary>First mud, then hoses: nobody is led to a mouth that he cannot use.</summary>
    [Fact]
    public void A_hand_wipes_over_the_lump_and_hoses_are_explained_when_it_is_gone()
    {
        var (segment, _, mud) = Begin(isMudOn: true, "4 6.4", hose: "a: 0 14 down");
        var camera = table.GameCamera;
        float whole = camera.OrthographicSize;
        // It still shows the room from near.
        (camera.OrthographicSize, camera.Transform.Position) = (whole / 2, new Vector3(0, -10, -40));
        Frames(20, 0.1);
        var hand = (CanvasRect)World.Find("TutorFinger")!.Transform;
        (camera.OrthographicSize, camera.Transform.Position) = (whole, new Vector3(0, 0, -40));
        for (int i = 0; i < 30; i++)
        {
            Frame(0.1);
            var place = camera.ViewportToWorld((hand.AnchoredPosition / Screen.Size + new Vector2(0.5f)).WithZ(0)).Flat;
            Assert.InRange(Vector2.Distance(place, mud[0].Transform.Position.Flat), 0, 1.5f);
        }

        segment.UpdateTutorials();
        Frames(5, 0.1);
        for (int tries = 0; tries < 2; tries++)
        {
            Assert.Null(World.First<TutorialAnnouncer>());
            Tap(mud[0]);
            Assert.NotNull(World.First<TutorialAnnouncer>());
            segment.ResetSegment();
            Frames(11, 0.1);
        }
    }

    [Theory]
    [InlineData(9.99f, false)]
    [InlineData(10, true)]
    [InlineData(4, false, 3)]
    [InlineData(4, true, 3, 3)]
    public void A_hard_blow_breaks_it_and_so_do_many_drops(float speed, bool isBroken, params int[] drops)
    {
        var mud = Assets.Load<LevelObjectDestructionHandler>("Prefabs/Mechanics/Mud")!.Copy();
        var hits = drops.Prepend(0).Select(drop => new ParticleHit(default, new Vector3(0, -(drop > 0 ? drop : speed), 0))).ToList();
        int told = 0;
        mud.OnDestroyed += _ => told++;
        for (int i = 0; i < 2; i++)
        {
            if (drops.Length > 0)
                mud.ParticlesHit(null!, null!, hits);
            else
                mud.CollisionBegan(new Collision(new SceneObject("stone").Add<CircleCollider>(), new Vector2(speed, 0), default));
        }
        Assert.Equal((isBroken, isBroken ? 1 : 0), (mud.IsBroken, told));

        // Its pieces lie around for a moment, and are back in their place when it is whole.
        var piece = mud.Transform.Children.First(static part => part.Name == "Pieces").Children[0];
        var place = piece.LocalPosition;
        Frames(100, 0.02);
        Assert.Equal(isBroken ? 0 : 1, piece.LocalScale.X, 0.01f);
        mud.Reset();
        Assert.Equal((Vector3.One, place), (piece.LocalScale, piece.LocalPosition));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_space_bar_breaks_things_only_for_developers(bool hasTools)
    {
        Application.HasDeveloperTools = hasTools;
        var mud = Assets.Load<LevelObjectDestructionHandler>("Prefabs/Mechanics/Mud")!.Copy();
        Frame();
        Keys.Report(Key.Space);
        Frame();
        Assert.Equal(hasTools, mud.IsBroken);
    }

    private (LevelSegment Segment, List<HoseConnector> Mouths, List<LevelObjectDestructionHandler> Mud) Begin(bool isMudOn, string places, string hose = "")
    {
        Modules.General.Services.AbTestService.GetAbTestData().isMudTurnedOn = isMudOn;
        content.Write(
            "Test",
            $$"""
            room: Bathroom
            people: -5 4
            pipes: { tap: Water 0 20 > {{(hose == "" ? "" : "hose ")}}0 14, left: mouth -4.5 6 > wall -11 6, goal: mouth 4 6 > goal 4 -7 }
            hoses: { {{hose}} }
            mud: [{{places.Replace(", ", "\", \"").Insert(0, "\"")}}"]
            wants: { goal: Water }
            """
        );
        var segment = Assets.Load<SceneObject>("Levels/Test")!.Copy(table.GameRoot).Get<LevelSegment>()!;
        segment.Initialize();
        var (mouths, mud) = (new List<HoseConnector>(), new List<LevelObjectDestructionHandler>());
        segment.GetBelow(mouths);
        segment.GetBelow(mud);
        return (segment, mouths, mud);
    }

    private void Tap(Component thing)
    {
        var place = table.GameCamera.WorldToScreen(thing.Transform.Position).Flat;
        Pointer.Report(place, true);
        Frame(0.02);
        Pointer.Report(place, false);
        Frame(0.02);
    }
}
