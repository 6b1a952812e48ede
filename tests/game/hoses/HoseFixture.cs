using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>The hose of the scene 'one-hose': it hangs from (-5, 13), and there are sockets at (4.5, 4) and (-5, -2).</summary>
public abstract class HoseFixture : EngineTest
{
    protected HoseFixture()
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        Segment = Assets.Load<LevelSegment>("Scenes/OneHose")!.Copy(table.GameRoot);
        Segment.Initialize();
        Hose = Segment.GetBelow<CorrugatedHose>()!;
        Head = Hose.GetBelow<HoseMovementHandler>()!;
        Right = Segment.Get<PipesController>()!.ConnectedPipes.First(static pipe => pipe.Name == "Right").HoseConnectors[0];
        // The first water finds its way, and the head comes to rest.
        Frames(120);
    }

    protected LevelSegment Segment { get; }
    protected CorrugatedHose Hose { get; }
    protected HoseMovementHandler Head { get; }
    protected HoseConnector Right { get; }
    protected HoseConnector Plug => Hose.FreeConnector!;
    protected Vector2 Place => Head.Transform.Position.Flat;

    /// <summary>Over the right socket, in its reach.</summary>
    protected static Vector2 OverRight => new(4.5f, 7.5f);

    protected void Pull(Vector2 place)
    {
        Head.OnFingerTouch(Place);
        Head.OnFingerDrag(place);
    }

    protected void PlugIn()
    {
        Pull(OverRight);
        Frames(60);
        Head.OnFingerTouchEnd();
        Frames(40);
        Assert.True(Plug.IsConnected);
    }
}
