using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>A file that several may be using. The last one to let go deletes it.</summary>
public interface IContentFileDescriptor
{
    /// <summary>Empty once it is deleted.</summary>
    string Path { get; }

    string? ETag { get; }

    int ReferenceCount { get; }

    void RetainReference();

    void ReleaseReference();
}

/// <inheritdoc/>
public sealed class ContentFileDescriptor(string path, string? eTag) : IContentFileDescriptor
{
    [JsonProperty]
    public string Path { get; private set; } = path;

    [JsonProperty]
    public string? ETag { get; } = eTag;

    /// <summary>The cache itself holds the first one.</summary>
    [JsonIgnore]
    public int ReferenceCount { get; private set; } = 1;

    public void RetainReference() => ReferenceCount++;

    public void ReleaseReference()
    {
        if (--ReferenceCount > 0)
            return;
        if (File.Exists(Path))
            File.Delete(Path);
        Path = "";
    }
}
