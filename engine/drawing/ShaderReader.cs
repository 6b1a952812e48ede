namespace Engine;

/// <summary>Shaders are GLSL files. Those that only others include are shaders, too, which nobody draws with.</summary>
internal sealed class ShaderReader : AssetReader
{
    public override IReadOnlyList<string> Extensions { get; } = [".glsl"];

    public override EngineObject Read(AssetFile file)
    {
        var source = ShaderSource.Parse(file.Name + file.Extension, name => file.Beside(name)?.ReadText());
        return new Shader(file.Name, source);
    }
}
