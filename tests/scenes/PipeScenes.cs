using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Scenes;

/// <summary>Pipes as levels are built of them, with liquid running through.</summary>
public sealed class PipeScenes : SceneBook
{
    public IEnumerable<SceneStep> SevenLiquids()
    {
        var segment = Begin("Scenes/SevenLiquids");
        var pipes = segment.Get<PipesController>()!.ConnectedPipes;
        yield return Until("all seven run out", () => pipes.Count(static pipe => pipe.Connectors.Any(static end => end.IsPouring)) == 7);
        yield return Watch("each has its own pattern", 4);
    }

    private static LevelSegment Begin(string scene)
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        var segment = Assets.Load<LevelSegment>(scene)!.Copy();
        segment.Initialize();
        return segment;
    }
}
