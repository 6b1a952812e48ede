using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine;

/// <summary>The ways in which a surface is drawn.</summary>
internal enum Pass
{
    Surface,
    Outline,
    Shadow,
    Silhouette,
}

/// <summary>Compiles shaders when they are first drawn. One that does not compile is reported once and drawn plainly.</summary>
internal sealed unsafe partial class SurfacePrograms
{
    private const int VertexStage = 0x8B31;
    private const int FragmentStage = 0x8B30;

    /// <summary>Knows nothing but colour, and needs no content.</summary>
    private const string PlainText = """
        #ifdef VERTEX
        layout(location = 0) in vec3 cornerPosition;
        layout(location = 4) in vec4 cornerColour;
        uniform mat4 toSeen;
        uniform mat4 projection;
        out vec3 colour;
        void main() {
            colour = cornerColour.rgb;
            gl_Position = projection * toSeen * vec4(cornerPosition, 1.);
        }
        #else
        in vec3 colour;
        uniform vec4 tint;
        out vec4 result;
        void main() { result = vec4(colour * tint.rgb, 1.) * tint.a; }
        #endif
        """;

    /// <summary>Depth alone.</summary>
    private const string BareText = """
        #ifdef VERTEX
        layout(location = 0) in vec3 cornerPosition;
        uniform mat4 projection;
        void main() { gl_Position = projection * vec4(cornerPosition, 1.); }
        #else
        void main() { }
        #endif
        """;

    private readonly Dictionary<(Shader Shader, Pass Pass), (int Version, SurfaceProgram Program)> made = [];
    private readonly HashSet<(Shader, int)> reported = [];
    private SurfaceProgram? plain;
    private SurfaceProgram? bare;

    /// <summary>Flat colours without any light.</summary>
    public SurfaceProgram Plain => plain ??= new SurfaceProgram(Link(PlainText), ShaderSource.Parse("plain", static _ => PlainText));

    /// <summary>Corners that stand where the camera sees them, without any colour: for the lamp.</summary>
    public SurfaceProgram Bare => bare ??= new SurfaceProgram(Link(BareText), ShaderSource.Parse("bare", static _ => BareText));

    /// <summary>How many lookups a soft shadow costs for each pixel.</summary>
    public int ShadowSamples { get; init; } = 24;

    /// <summary>Compiles all surfaces of the content; answers how many of them fail.</summary>
    public static int Check()
    {
        var all = new SurfacePrograms();
        foreach (var file in ContentFolder.Files)
        {
            if (Assets.Load<Shader>(file.Path) is not { Source.IsSurface: true } shader)
                continue;
            all.Of(shader, Pass.Surface);
            if (shader.HasOutline)
                all.Of(shader, Pass.Outline);
            if (shader.CastsShadow)
                all.Of(shader, Pass.Shadow);
        }
        return all.reported.Count;
    }

    public SurfaceProgram Of(Shader shader, Pass pass)
    {
        if (made.TryGetValue((shader, pass), out var known) && known.Version == shader.Version)
            return known.Program;
        var program = Compile(shader, pass);
        made[(shader, pass)] = (shader.Version, program);
        return program;
    }

    private SurfaceProgram Compile(Shader shader, Pass pass)
    {
        var source = shader.Source;
        string words = pass == Pass.Surface ? "" : $"#define {pass.ToString().ToUpperInvariant()}\n";
        if (source.HasShape)
            words += "#define SHAPE\n";
        words += $"#define SHADOW_SAMPLES {ShadowSamples}\n";

        uint program = 0;
        var complaints = LibraryLog.During(() => program = Link(words + source.Text));
        if (program != 0)
            return new SurfaceProgram(program, source);
        if (reported.Add((shader, shader.Version)))
            Log.Error($"The shader '{shader.Name}' does not compile and is drawn plainly. {Explain(complaints, source)}");
        return Plain;
    }

    private static uint Link(string text)
    {
        uint vertex = Compile("#version 330\n#define VERTEX\n" + text, VertexStage);
        uint fragment = vertex == 0 ? 0 : Compile("#version 330\n" + text, FragmentStage);
        return vertex == 0 || fragment == 0 ? 0 : Rlgl.LoadShaderProgram(vertex, fragment);
    }

    private static uint Compile(string text, int stage)
    {
        fixed (byte* letters = Encoding.UTF8.GetBytes(text + '\0'))
            return Rlgl.CompileShader((sbyte*)letters, stage);
    }

    /// <summary>The first complaint that names a place, with the file instead of its number.</summary>
    private static string Explain(List<string> complaints, ShaderSource source)
    {
        foreach (string line in complaints.SelectMany(static text => text.Split('\n')))
        {
            if (Place().Match(line) is not { Success: true } place)
                continue;
            int file = int.Parse(place.Groups["file"].Value, CultureInfo.InvariantCulture);
            if (file < source.Files.Count)
                return $"{source.Files[file]}:{place.Groups["line"].Value}: {place.Groups["what"].Value.Trim()}";
        }
        return string.Join(' ', complaints);
    }

    // "0:12(5): error: ..." or "0(12) : error ..." or "ERROR: 0:12: ..."
    [GeneratedRegex(@"(^|\s)(?<file>\d+)(:(?<line>\d+)(\(\d+\))?|\((?<line>\d+)\))\s*:\s*(?<what>.+)")]
    private static partial Regex Place();
}
