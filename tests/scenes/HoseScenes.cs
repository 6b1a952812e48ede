using Quellan.Pipes;

namespace Scenes;

/// <summary>Hoses, to be dragged with the mouse.</summary>
public sealed class HoseScenes : SceneBook
{
    /// <summary>Water runs on where the hose is plugged in.</summary>
    public IEnumerable<SceneStep> OneHose()
    {
        var segment = Set("Scenes/OneHose");
        var hose = segment.GetBelow<CorrugatedHose>()!;
        var (head, plug) = (hose.GetBelow<HoseMovementHandler>()!, hose.FreeConnector!);
        var mouth = segment.Transform.Child(2).GetBelow<HoseConnector>()!;
        var pipe = mouth.GetAbove<Pipe>()!;

        yield return Watch("it hangs there", 1);
        yield return Do("pull the hose over the right socket", () => Pull(head, mouth.Transform.Position + new Vector3(0, 4, 0)));
        yield return Watch("it comes and bends", 0.5f);
        yield return Do("let go", head.OnFingerTouchEnd);
        yield return Until("it sits", () => plug.IsConnected, 0.6f);
        yield return Until("water has come through", () => pipe.LiquidInPipe == BaseConnector.LiquidType.Water, 4);
        yield return Watch("and runs on", 2);
    }

    private static void Pull(HoseMovementHandler head, Vector3 place)
    {
        head.OnFingerTouch(head.Transform.Position.Flat);
        head.OnFingerDrag(place.Flat);
    }

    private static SceneObject Set(string template)
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var segment = Assets.Load<SceneObject>(template)!.Copy(table.GameRoot);
        var (controller, solver) = (segment.Add<PipesController>(), segment.Add<WaterEffectController>());
        var source = segment.Transform.Child(0).GetBelow<BaseConnector>()!;
        solver.Initialize(controller, source, [], isAllRequire: false, isRoomlessLevel: false);
        controller.Initialize();
        return segment;
    }
}
