using Quellan.Game;
using Quellan.Pipes;

namespace Scenes;

/// <summary>Pipes as levels are built of them, with liquid running through.</summary>
public sealed class PipeScenes : SceneBook
{
    /// <summary>Two hoses to drag: one leads water through a flask that makes acid of it, one leads petrol to a jar that wants water.</summary>
    public IEnumerable<SceneStep> Network()
    {
        var segment = Show("Scenes/Network", isPlayed: true);
        var pipes = segment.Get<PipesController>()!.ConnectedPipes;
        var (left, right) = (Below<Pump>("Left tank"), Below<Pump>("Right tank"));
        yield return Watch("it waits", 1);
        yield return Do("lead water to the flask", () => Plug("Water hose", "Way to the flask"));
        yield return Until("the tank has its acid", () => left.HasActiveWaterFlow, 8);
        yield return Watch("it is glad", 3);
        yield return Do("lead petrol to a tank that wants water", () => Plug("Petrol hose", "Other way"));
        yield return Until("it comes", () => right.HasActiveWaterFlow, 6);
        yield return Watch("that was wrong", 3);
        yield return Do("begin anew", segment.ResetSegment);
        yield return Check("both tanks are empty", () => !left.HasActiveWaterFlow && !right.HasActiveWaterFlow);
        yield return Watch("the taps run again", 2);

        T Below<T>(string part)
            where T : Component => segment.Transform.Children.SelectMany(static child => child.Children.Prepend(child)).First(child => child.Name == part).GetBelow<T>()!;

        void Plug(string hose, string pipe)
        {
            var head = Below<HoseMovementHandler>(hose);
            head.OnFingerTouch(head.Transform.Position.Flat);
            head.OnFingerDrag((Below<Pipe>(pipe).HoseConnectors[0].Transform.Position + 4 * Vector3.UnitY).Flat);
            Tween.After(0.6f, head.OnFingerTouchEnd);
        }
    }

    /// <summary>All seven liquids run through pipes side by side.</summary>
    public IEnumerable<SceneStep> SevenLiquids()
    {
        var pipes = Show("Scenes/SevenLiquids").Get<PipesController>()!.ConnectedPipes;
        yield return Until("all seven run out", () => pipes.Count(static pipe => pipe.Connectors.Any(static end => end.IsPouring)) == 7);
        yield return Watch("each has its own pattern", 4);
    }

    /// <summary>Ten long pipes fill at once. They need ten seconds from end to end.</summary>
    public IEnumerable<SceneStep> TenPipes()
    {
        var solver = Show("Scenes/TenPipes").Get<WaterEffectController>()!;
        yield return Watch("the fronts go down", 10);
        yield return Do("work the route out once more", () => solver.OnWaterRouteUpdated_UpdateWaterEffect(null, null, null));
        yield return Watch("nothing jumps", 1);
    }

    /// <summary>What is not played has nothing but its pipes: nobody comes to wait for an outcome.</summary>
    private static LevelSegment Show(string scene, bool isPlayed = false)
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var segment = Assets.Load<LevelSegment>(scene)!.Copy(table.GameRoot);
        if (isPlayed)
        {
            segment.Initialize();
            return segment;
        }
        var controller = segment.Owner.Add<PipesController>();
        segment.Get<WaterEffectController>()!.Initialize(controller, segment.InitConnector, [], isAllRequire: false, isRoomlessLevel: true);
        controller.Initialize();
        return segment;
    }
}
