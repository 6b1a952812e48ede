using Quellan.Plans;

namespace Scenes;

/// <summary>Levels while they are made.</summary>
public sealed class LevelScenes : SceneBook
{
    /// <summary>A segment as it begins, without its people.</summary>
    public IEnumerable<SceneStep> Segment(string name = "Bathroom1/first-shower")
    {
        Stage.Camera();
        Assets.Load<SceneObject>("Levels/" + name)!.Copy();
        yield return Watch("it begins", 1);
    }
}
