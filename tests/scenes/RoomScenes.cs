namespace Scenes;

/// <summary>The rooms in which segments end.</summary>
public sealed class RoomScenes : SceneBook
{
    public IEnumerable<SceneStep> Bathroom()
    {
        Stage.Camera();
        Assets.Load<SceneObject>("Prefabs/Rooms/Bathroom")!.Copy();
        yield return Watch("it is ready", 1);
    }
}
