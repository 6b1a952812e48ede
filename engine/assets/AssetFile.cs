namespace Engine;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">The resource path, which has no extension: "Textures/Common/icon_coin".</param>
/// <param name="FullPath">Where it is on this machine.</param>
public sealed record AssetFile(string Path, string FullPath)
{
    public string Name => System.IO.Path.GetFileNameWithoutExtension(FullPath);

    /// <summary>With the dot: ".png".</summary>
    public string Extension => System.IO.Path.GetExtension(FullPath);

    public byte[] ReadBytes() => File.ReadAllBytes(FullPath);

    public string ReadText() => File.ReadAllText(FullPath);

    /// <summary>As people look for it: "content/Textures/Common/icon_coin.png".</summary>
    public override string ToString() => $"{System.IO.Path.GetFileName(ContentFolder.Root)}/{Path}{Extension}";
}
