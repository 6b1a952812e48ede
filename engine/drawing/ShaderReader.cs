namespace Engine;

/// <summary>Shaders are GLSL files. Those that only others include are shaders, too, which nobody draws with.</summary>
internal sealed class ShaderReader : AssetReader
{
    public override IReadOnlyList<string> Extensions { get; } = [".glsl"];

    public override EngineObject Read(AssetFile file)
    {
        string folder = Path.GetDirectoryName(file.FullPath)!;
        var source = ShaderSource.Parse(Path.GetFileName(file.FullPath), name => ReadText(Path.Combine(folder, name)));
        return new Shader(file.Name, source);
    }

    private static string? ReadText(string path) => File.Exists(path) ? File.ReadAllText(path) : null;
}
