using Kvor.Services;

namespace Scenes;

/// <summary>What there is to collect, side by side.</summary>
public sealed class CollectionScenes : SceneBook
{
    private const int Columns = 5;

    public IEnumerable<SceneStep> HoseEnds()
    {
        Stage.Camera();
        var kinds = Enum.GetValues<ConnectorType>().Where(static kind => kind is not (ConnectorType.None or ConnectorType.Default)).ToArray();
        for (int i = 0; i < kinds.Length; i++)
        {
            var toy = new SceneObject(kinds[i].ToString()).Add<MeshRenderer>();
            toy.Mesh = Assets.Load<Mesh>($"Meshes/Plugs/{kinds[i]}");
            toy.Transform.Position = new Vector3(-8.4f + i % Columns * 4.2f, 15.5f - i / Columns * 6.5f, 0);
        }
        yield return Watch("each says 'plug me in'", 1);
    }
}
