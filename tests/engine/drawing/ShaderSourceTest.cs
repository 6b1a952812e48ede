namespace Tests.Drawings;

public sealed class ShaderSourceTest
{
    private static readonly Dictionary<string, string> files = new()
    {
        ["Sand.glsl"] = "#pragma surface alpha shadow\n#include \"Light.glsl\"\nuniform float _Speed = 300.;\nvoid shape(vec3 p) {\n}\n",
        ["Light.glsl"] = "uniform vec4 _Tint = vec4(.5);\nuniform vec4 _Path[40];\nuniform mat4 view;\n",
        ["Lost.glsl"] = "\n#include \"Nowhere.glsl\"\n",
        ["Odd.glsl"] = "#pragma surface shiny\n",
    };

    [Fact]
    public void The_source_says_what_materials_may_set()
    {
        var source = ShaderSource.Parse("Sand.glsl", files.GetValueOrDefault);

        Assert.Equal((Blend.Alpha, false, true, true), (source.Blend, source.HasOutline, source.CastsShadow, source.HasShape));
        Assert.Equal(["_Tint", "_Path", "_Speed"], source.Properties.Select(static property => property.Name));
        Assert.Equal((new Vector4(0.5f), 40, 300), (source.Properties[0].Default, source.Properties[1].Length, source.Properties[2].Default.X));
        // Complaints of the compiler find back to the right file and line.
        Assert.Contains("#line 3 0\nuniform float _Speed", source.Text, StringComparison.Ordinal);
    }

    /// <summary>Shadows of corners that only the program knows cannot be put together with others.</summary>
    [Theory]
    [InlineData("spot = position.xy * .25;\n    if (position.x == 1.) spot *= 2.;", false)]
    [InlineData("if (shut) {\n        position.y = 0.;\n    }", true)]
    [InlineData("position += upright;", true)]
    public void A_shape_may_leave_its_corners_where_they_are(string body, bool moves)
    {
        var source = ShaderSource.Parse("it", _ => $"void shape(inout vec3 position) {{\n    {body}\n}}\nvoid main() {{\n    position = vec3(0);\n}}\n");

        Assert.Equal((true, moves), (source.HasShape, source.MovesCorners));
    }

    [Theory]
    [InlineData("Lost.glsl", "Lost.glsl:2: there is no file 'Nowhere.glsl'")]
    [InlineData("Odd.glsl", "Odd.glsl:1: 'shiny'")]
    public void Faults_name_file_and_line(string file, string expected) =>
        Assert.Contains(expected, Assert.Throws<FormatException>(() => ShaderSource.Parse(file, files.GetValueOrDefault)).Message, StringComparison.Ordinal);
}
