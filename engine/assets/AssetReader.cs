namespace Engine;

/// <summary>
/// Makes assets of one kind out of files. Derive it with a parameterless constructor, and it is found by itself.
/// It may be called on a loading thread. Whatever it throws is reported with the file's name.
/// </summary>
public abstract class AssetReader
{
    /// <summary>The files it reads, in lower case: ".png", ".jpg".</summary>
    public abstract IReadOnlyList<string> Extensions { get; }

    public abstract EngineObject Read(AssetFile file);

    /// <summary>The same asset as another kind, such as a picture as a sprite; null where it cannot be one.</summary>
    public virtual EngineObject? View(EngineObject asset, Type kind) => null;
}
