using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>The hoses of the scene 'three-hoses': one is dragged against another.</summary>
public sealed class PushedHoseTest : EngineTest
{
    private readonly LevelSegment segment = Assets.Load<LevelSegment>("Scenes/ThreeHoses")!.Copy(Assets.Load<GameManager>("Scenes/Table")!.Copy().GameRoot);

    [Fact]
    public void It_waits_aside_until_its_place_is_free_and_plugs_in_nowhere()
    {
        // A socket stands so near to the hanging hose that its plug touches it.
        var mouth = Part("Left").GetBelow<HoseConnector>()!;
        mouth.Transform.Position = new Vector3(-5.5f, 4, 0);
        segment.Initialize();
        Frames(10);
        var (water, acid) = (Part("Water hose"), Part("Acid hose"));
        var (pushed, held) = (water.GetBelow<HoseMovementHandler>()!, acid.GetBelow<HoseMovementHandler>()!);
        var home = pushed.Transform.Position;

        held.OnFingerTouch(held.Transform.Position.Flat);
        held.OnFingerDrag(home.Flat);
        Frames(60);
        for (int i = 0; i < 120; i++)
        {
            Frame();
            Assert.True(Vector3.Distance(pushed.Transform.Position.Flat.WithZ(0), held.Transform.Position.Flat.WithZ(0)) > 2);
        }

        held.OnFingerDrag(new Vector2(6, 8));
        Frames(120);
        Assert.True(Vector3.Distance(pushed.Transform.Position, home) < 0.6f);
        Assert.False(mouth.IsConnected || mouth.IsLockedForConnection);
    }

    private SceneObject Part(string name) => segment.Transform.Children.First(part => part.Name == name).Owner;
}
