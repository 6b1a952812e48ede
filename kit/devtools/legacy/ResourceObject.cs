namespace DevMenu;

/// <summary>An asset that is loaded when it is first asked for.</summary>
public class ResourceAsset<T>(string path)
    where T : EngineObject
{
    private T? asset;

    public T Value => asset = asset.OrNone() ?? Assets.Load<T>(path) ?? throw new InvalidOperationException($"'{path}' does not load from {ContentFolder.Root}.");
}

/// <summary>The one copy of a template in the scene, by a component of its root.</summary>
public sealed class ResourceObject<T>(string path) : ResourceAsset<SceneObject>(path)
    where T : Component
{
    private SceneObject? instance;

    /// <summary>Where the copy is gone, another is made.</summary>
    public T Instance
    {
        get
        {
            Instantiate();
            return instance!.Get<T>()!;
        }
    }

    public void Instantiate() => instance = instance.OrNone() ?? Value.Copy();
}
