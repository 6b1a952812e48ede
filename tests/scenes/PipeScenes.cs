using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Scenes;

/// <summary>Pipes as levels are built of them, with liquid running through.</summary>
public sealed class PipeScenes : SceneBook
{
    public IEnumerable<SceneStep> Network()
    {
        Stage.Camera();
        var segment = Assets.Load<SceneObject>("Scenes/Network")!.Copy();
        Run(segment, "Source", []);
        yield return Watch("water runs", 4);
    }

    /// <summary>What a segment does for its network.</summary>
    private static WaterEffectController Run(SceneObject segment, string source, Dictionary<BaseConnector, List<LiquidType>> outlets)
    {
        var (controller, solver) = (segment.Add<PipesController>(), segment.Add<WaterEffectController>());
        solver.Initialize(controller, segment.Transform.Children.First(child => child.Name == source).GetBelow<BaseConnector>(), outlets, isAllRequire: false, isRoomlessLevel: false);
        controller.Initialize();
        return solver;
    }
}
