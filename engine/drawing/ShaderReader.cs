using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// Shaders, and parts that they include: <c>content/Shaders/*.glsl</c>. They may use what another content file says:
/// <c>$(Liquids/Water.body)</c> becomes a vec3 where it is a colour, and stands as it is where it is not.
/// </summary>
internal sealed partial class ShaderReader : AssetReader
{
    public override IReadOnlyList<string> Extensions { get; } = [".glsl"];

    public override EngineObject Read(AssetFile file)
    {
        var source = ShaderSource.Parse(file.Name + file.Extension, name => file.Beside(name) is { } part ? Fill(part) : null);
        return new Shader(file.Name, source);
    }

    private static string Fill(AssetFile file) =>
        Value()
            .Replace(
                file.ReadText(),
                value =>
                {
                    string name = value.Groups[1].Value;
                    return Palette.Find(name, out var color)
                        ? string.Create(CultureInfo.InvariantCulture, $"vec3({color.R:0.0###}, {color.G:0.0###}, {color.B:0.0###})")
                        : Assets.FindValue(name) ?? throw new FormatException($"{file} asks for '{name}', which no content file says.");
                }
            );

    [GeneratedRegex(@"\$\(([^)]+)\)")]
    private static partial Regex Value();
}
