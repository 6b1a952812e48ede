using Kvor.Services;
using Quellan.Pipes;

namespace Scenes;

/// <summary>Hoses, to be dragged with the mouse.</summary>
public sealed class HoseScenes : SceneBook
{
    /// <summary>Drag the hose to a socket: water runs on to the shower.</summary>
    public IEnumerable<SceneStep> OneHose()
    {
        var segment = Set("Scenes/OneHose");
        var hose = segment.GetBelow<CorrugatedHose>()!;
        var (head, plug) = (hose.GetBelow<HoseMovementHandler>()!, hose.FreeConnector!);
        var pipe = segment.Get<PipesController>()!.ConnectedPipes.First(static pipe => pipe.Name == "Shower");
        var mouth = pipe.HoseConnectors[0];

        yield return Watch("it hangs there", 1);
        yield return Do("pull the hose over the socket of the shower", () => Pull(head, mouth.Transform.Position + 4 * Vector3.UnitY));
        yield return Watch("it comes and bends", 0.5f);
        yield return Do("let go", head.OnFingerTouchEnd);
        yield return Until("it sits", () => plug.IsConnected, 0.6f);
        yield return Until("water has come through", () => pipe.LiquidInPipe == BaseConnector.LiquidType.Water, 4);
        yield return Watch("and runs on", 2);
    }

    /// <summary>Three hoses cross. The one used last lies in front, and a head that is dragged against another pushes it aside.</summary>
    public IEnumerable<SceneStep> ThreeHoses()
    {
        var segment = Set("Scenes/ThreeHoses");
        var (water, acid, foam) = (Hose("Water hose"), Hose("Acid hose"), Hose("Foam hose"));
        var right = Socket("Right");

        yield return Watch("they hang there", 1);
        var home = Head(water).Transform.Position;
        yield return Do("pull acid to the left, against the other", () => Pull(Head(acid), home));
        yield return Until("that one gives way", () => Vector3.Distance(Head(water).Transform.Position, home) > 1, 1);
        yield return Do("let go over the socket", Head(acid).OnFingerTouchEnd);
        yield return Until("acid sits", () => acid.FreeConnector!.IsConnected, 0.6f);
        yield return Watch("water has swung home", 1);
        yield return Check("and dangles", () => Vector3.Distance(Head(water).Transform.Position, home) < 0.6f);
        yield return Do("pull water to the right", () => Pull(Head(water), Above(right)));
        yield return Watch("it comes", 0.5f);
        yield return Do("let go", Head(water).OnFingerTouchEnd);
        yield return Until("it sits, too", () => water.FreeConnector!.IsConnected, 0.6f);
        yield return Check("and lies in front", () => Depth(water) < Depth(acid) && Depth(acid) < Depth(foam));
        yield return Watch("both run on", 3);

        CorrugatedHose Hose(string name) => (CorrugatedHose)segment.Get<PipesController>()!.ConnectedPipes.First(pipe => pipe.Name == name);
        HoseConnector Socket(string name) => segment.Get<PipesController>()!.ConnectedPipes.First(pipe => pipe.Name == name).HoseConnectors[0];
        static HoseMovementHandler Head(CorrugatedHose hose) => hose.GetBelow<HoseMovementHandler>()!;
        static float Depth(CorrugatedHose hose) => hose.Get<ElasticRopeController>()!.CurrentZPos;
        static Vector3 Above(HoseConnector socket) => socket.Transform.Position + 4 * Vector3.UnitY;
    }

    /// <summary>As much at once as a puzzle ever shows: five hoses, ten pipes, 150 drops. It goes on when the story is over: its frames are measured.</summary>
    public IEnumerable<SceneStep> Busiest()
    {
        ServicesHub.Instance.LevelService.Initialize();
        var segment = Set("Scenes/Busiest");
        var pipes = segment.Get<PipesController>()!.ConnectedPipes;
        // Neighbours cross, and the one in the middle is free.
        foreach (var (hose, drain) in new[] { ("Water hose", 2), ("Acid hose", 1), ("Petrol hose", 5), ("Waste hose", 4) })
        {
            var head = Named(hose).GetBelow<HoseMovementHandler>()!;
            yield return Do($"plug in the {hose.ToLowerInvariant()}", () => Pull(head, Named($"Drain {drain}").HoseConnectors[0].Transform.Position + 4 * Vector3.UnitY));
            yield return Watch("it comes", 0.5f);
            yield return Do("let go", head.OnFingerTouchEnd);
            yield return Until("it sits", () => ((CorrugatedHose)Named(hose)).FreeConnector!.IsConnected, 0.6f);
        }
        yield return Do("drag the last one", () => Named("Foam hose").Owner.Add<RestlessHand>());
        yield return Watch("all pipes run", 5);

        Pipe Named(string name) => pipes.First(pipe => pipe.Name == name);
    }

    /// <summary>Drags a hose round and round.</summary>
    private sealed class RestlessHand : Component
    {
        private HoseMovementHandler head = null!;
        private Vector2 middle;

        protected override void Started()
        {
            head = this.GetBelow<HoseMovementHandler>()!;
            middle = head.Transform.Position.Flat;
            head.OnFingerTouch(middle);
        }

        protected override void Update() => head.OnFingerDrag(middle + 3 * new Vector2(MathF.Sin(3 * Time.Now), MathF.Cos(3 * Time.Now)));
    }

    private static void Pull(HoseMovementHandler head, Vector3 place)
    {
        head.OnFingerTouch(head.Transform.Position.Flat);
        head.OnFingerDrag(place.Flat);
    }

    private static LevelSegment Set(string template)
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var segment = Assets.Load<LevelSegment>(template)!.Copy(table.GameRoot);
        segment.Initialize();
        return segment;
    }
}
