namespace Engine;

/// <summary>A reference that loads its asset only when somebody uses it. A missing file is reported earlier, when the reference is read.</summary>
public sealed record AssetPath<T>(string Path) : IContentForm<AssetPath<T>>
    where T : EngineObject
{
    public static AssetPath<T> Read(ContentValue value)
    {
        string path = value.As<string>();
        return ContentFolder.Find(path).Count > 0 ? new AssetPath<T>(path) : throw value.Fault($"There is no '{path}' among the content.");
    }

    /// <summary>The same asset every time; null when it does not load.</summary>
    public T? Load() => Assets.Load<T>(Path);

    public Task<T?> LoadInBackground() => Assets.LoadInBackground<T>(Path);

    public override string ToString() => Path;
}
