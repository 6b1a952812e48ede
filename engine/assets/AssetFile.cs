namespace Engine;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">The resource path, which has no extension: "Textures/Common/icon_coin".</param>
/// <param name="FullPath">Where it is on this machine.</param>
public sealed record AssetFile(string Path, string FullPath)
{
    /// <summary>For a member of a <see cref="FileFamily"/>: the word in the file's text that it fills in, and with what.</summary>
    internal (string Word, string Value)? Blank { get; init; }

    /// <summary>Tells what is loaded apart: the members of a family share their file.</summary>
    internal string Key => Blank is { Value: var value } ? $"{FullPath} {value}" : FullPath;

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    /// <summary>With the dot: ".png".</summary>
    public string Extension => System.IO.Path.GetExtension(FullPath);

    /// <summary>The asset that is being made is made again when this file changes.</summary>
    public byte[] ReadBytes()
    {
        LoadedFile.NoteUse(FullPath);
        return File.ReadAllBytes(FullPath);
    }

    /// <inheritdoc cref="ReadBytes"/>
    public string ReadText()
    {
        LoadedFile.NoteUse(FullPath);
        string text = File.ReadAllText(FullPath);
        return Blank is var (word, value) ? text.Replace(word, value, StringComparison.Ordinal) : text;
    }

    /// <summary>A file in the same folder, such as one that a shader includes. Null where there is none.</summary>
    public AssetFile? Beside(string fileName)
    {
        string folder = System.IO.Path.GetDirectoryName(FullPath)!;
        string path = System.IO.Path.Combine(folder, fileName);
        return File.Exists(path) ? new AssetFile(System.IO.Path.ChangeExtension(Path[..(Path.LastIndexOf('/') + 1)] + fileName, null), path) : null;
    }

    /// <summary>As people look for it: "content/Textures/Common/icon_coin.png".</summary>
    public override string ToString() => $"{System.IO.Path.GetFileName(ContentFolder.Root)}/{Path[..^Name.Length]}{System.IO.Path.GetFileName(FullPath)}";
}
