namespace Scenes;

/// <summary>Liquid that has left its pipes.</summary>
public sealed class LiquidScenes : SceneBook
{
    private readonly List<LiquidSource> sources = [];

    /// <summary>All seven side by side, lying and poured.</summary>
    public IEnumerable<SceneStep> Ponds()
    {
        Show("Scenes/Ponds").GetBelow(sources);
        yield return Watch("they come to rest", 2);
        yield return Do("pour some more", () => sources.ForEach(static source => source.Play()));
        yield return Watch("it runs in", 3);
    }

    private static SceneObject Show(string scene)
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        return Assets.Load<SceneObject>(scene)!.Copy();
    }
}
