using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>The hose of the scene 'one-hose': it hangs from (-5, 14.5), and there are sockets at (3.6, 5.4) and (-6, 1).</summary>
public abstract class HoseFixture : EngineTest
{
    protected HoseFixture()
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        Segment = Assets.Load<LevelSegment>("Scenes/OneHose")!.Copy(table.GameRoot);
        Segment.Initialize();
        Hose = Segment.GetBelow<CorrugatedHose>()!;
        Head = Hose.GetBelow<HoseMovementHandler>()!;
        Mouth = Segment.Get<PipesController>()!.ConnectedPipes.First(static pipe => pipe.Name == "Shower").HoseConnectors[0];
        // The first water finds its way, and the head comes to rest.
        Frames(120);
    }

    protected LevelSegment Segment { get; }
    protected CorrugatedHose Hose { get; }
    protected HoseMovementHandler Head { get; }
    protected HoseConnector Mouth { get; }
    protected HoseConnector Plug => Hose.FreeConnector!;
    protected Vector2 Place => Head.Transform.Position.Flat;

    /// <summary>Over the shower's socket, in its reach.</summary>
    protected static Vector2 OverMouth => new(3.6f, 8.9f);

    protected void Pull(Vector2 place)
    {
        Head.OnFingerTouch(Place);
        Head.OnFingerDrag(place);
    }

    protected void PlugIn()
    {
        Pull(OverMouth);
        Frames(60);
        Head.OnFingerTouchEnd();
        Frames(40);
        Assert.True(Plug.IsConnected);
    }
}
