using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The text of a shader with everything it includes. Two kinds of lines are the engine's own:
/// <c>#include "Light.glsl"</c>, a file beside the shader, and <c>#pragma surface solid outline shadow</c>,
/// which says how the surface blends (solid, alpha, add) and whether it has an outline and casts a shadow.
/// </summary>
internal sealed partial class ShaderSource
{
    private readonly List<string> files = [];
    private readonly List<ShaderProperty> properties = [];

    private ShaderSource() { }

    /// <summary>GLSL with <c>#line</c> marks, whose second number is a place in <see cref="Files"/>.</summary>
    public string Text { get; private set; } = "";

    public IReadOnlyList<string> Files => files;

    public IReadOnlyList<ShaderProperty> Properties => properties;

    /// <summary>Something to draw with, and not only a part that others include.</summary>
    public bool IsSurface { get; private set; }

    public Blend Blend { get; private set; }

    public bool HasOutline { get; private set; }

    public bool CastsShadow { get; private set; }

    /// <summary>Its materials differ in nothing but _MainTex, and its colours are premultiplied: neighbours with the same texture are drawn as one.</summary>
    public bool IsJoined { get; private set; }

    /// <summary>It moves its vertices: outlines and shadows need a program of its own.</summary>
    public bool HasShape { get; private set; }

    /// <summary>Only its program knows where its vertices are: those that have a shape for other reasons leave them where the mesh has them.</summary>
    public bool MovesCorners { get; private set; }

    /// <param name="read">Gives the text of a file beside the shader, or null.</param>
    public static ShaderSource Parse(string file, Func<string, string?> read)
    {
        var source = new ShaderSource();
        var text = new StringBuilder();
        source.Append(text, file, read(file) ?? throw new FileNotFoundException($"There is no shader '{file}'."), read);
        source.Text = text.ToString();
        var shape = Shape().Match(source.Text);
        (source.HasShape, source.MovesCorners) = (shape.Success, Move().IsMatch(shape.Value));
        foreach (Match match in Uniform().Matches(source.Text))
            source.Declare(match);
        return source;
    }

    private void Append(StringBuilder into, string file, string text, Func<string, string?> read)
    {
        int number = files.Count;
        files.Add(file);
        into.Append("#line 1 ").Append(number).Append('\n');
        int line = 0;
        foreach (string row in text.Replace("\r", "", StringComparison.Ordinal).Split('\n'))
        {
            line++;
            if (Include().Match(row) is { Success: true } include)
            {
                string other = include.Groups[1].Value;
                if (!files.Contains(other))
                    Append(into, other, read(other) ?? throw new FormatException($"{file}:{line}: there is no file '{other}' beside the shader."), read);
                into.Append("#line ").Append(line + 1).Append(' ').Append(number).Append('\n');
            }
            else if (Surface().Match(row) is { Success: true } surface)
            {
                IsSurface = true;
                foreach (string word in surface.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    Take(word, file, line);
                into.Append('\n');
            }
            else
            {
                into.Append(row).Append('\n');
            }
        }
    }

    private void Take(string word, string file, int line)
    {
        switch (word)
        {
            case "outline":
                HasOutline = true;
                break;
            case "shadow":
                CastsShadow = true;
                break;
            case "joined":
                IsJoined = true;
                break;
            case "solid" or "alpha" or "add":
                Blend = Enum.Parse<Blend>(word, ignoreCase: true);
                break;
            default:
                throw new FormatException($"{file}:{line}: '{word}' says nothing about a surface. There are: solid, alpha, add, outline, shadow, joined.");
        }
    }

    private void Declare(Match uniform)
    {
        string type = uniform.Groups["type"].Value;
        string name = uniform.Groups["name"].Value;
        int length = uniform.Groups["length"].Success ? int.Parse(uniform.Groups["length"].Value, CultureInfo.InvariantCulture) : 0;
        var (kind, components) = type switch
        {
            "float" => (PropertyKind.Float, 1),
            "int" => (PropertyKind.Int, 1),
            "sampler2D" => (PropertyKind.Texture, 1),
            _ => (length > 0 ? PropertyKind.Vectors : PropertyKind.Vector, type[^1] - '0'),
        };
        Span<float> values = stackalloc float[4];
        int count = 0;
        foreach (Match number in Number().Matches(uniform.Groups["value"].Value))
            if (count < 4)
                values[count++] = float.Parse(number.Value, CultureInfo.InvariantCulture);
        if (count == 1)
            values[1..].Fill(components == 1 ? 0 : values[0]);
        properties.Add(new ShaderProperty(Shader.Property(name), name, kind, components, length, new Vector4(values)));
    }

    [GeneratedRegex("""^\s*#include\s+"(.+)"\s*$""")]
    private static partial Regex Include();

    [GeneratedRegex(@"^\s*#pragma\s+surface\s+(.*)$")]
    private static partial Regex Surface();

    [GeneratedRegex(@"^\s*uniform\s+(?<type>float|int|vec2|vec3|vec4|sampler2D)\s+(?<name>_\w+)\s*(\[\s*(?<length>\d+)\s*\])?\s*(=(?<value>[^;]*))?;", RegexOptions.Multiline)]
    private static partial Regex Uniform();

    [GeneratedRegex(@"(?<!\w)[-+]?(\d+\.?\d*|\.\d+)")]
    private static partial Regex Number();

    // With all of its body: it ends where a line begins with a brace.
    [GeneratedRegex(@"^\s*void\s+shape\s*\([^)]*\)\s*\{(.*\}[ \t]*$|[\s\S]*?^\})", RegexOptions.Multiline)]
    private static partial Regex Shape();

    [GeneratedRegex(@"\bposition(\.\w+)?\s*[-+*/]?=(?!=)")]
    private static partial Regex Move();
}
