namespace Tests.Drawings;

public sealed class MeshFormTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void ShapesStandWhereTheyAreToldAndKeepTheirColours()
    {
        content.Write("Palette.yaml", "!Palette { colors: { sun: FFC42E } }");
        content.Write(
            "Toy.yaml",
            """
            !Mesh
            - { paint: FF0000, gloss: 0.3, ball: 1 }
            - paint: sun
              shapes: [{ ball: 1, at: [10, 0], mirror: yes }]
            - { ball: 0.5, at: [0, 20], repeat: { times: 3, at: [0, 2] } }
            - { on: [1, 1, 1] }
            - { ball: 0.1, at: [0, 0, 0], above: 0.5 }
            """
        );
        var mesh = Assets.Load<Mesh>("Toy")!;
        Assert.Empty(content.Lines);
        Assert.Equal((-11, 11, 24.5f), (mesh.Bounds.Low.X, mesh.Bounds.High.X, mesh.Bounds.High.Y));
        Assert.Equal(-1.6f, mesh.Bounds.Low.Z, 0.01f);
        foreach (var vertex in mesh.Vertices)
            Assert.Equal(MathF.Abs(vertex.Position.X) > 5 ? "#FFC42E" : "#FF0000", ((Color)vertex.Color).WithAlpha(1).ToHex());
    }

    [Theory]
    [InlineData("{ bal: 1 }", "content/Toy.yaml:2: A shape knows no 'bal'. Did you mean 'ball'?")]
    [InlineData("{ ball: round }", "content/Toy.yaml:2: 'round' is no number.")]
    [InlineData("{ tube: [[0, 0]] }", "A line needs two points")]
    [InlineData("{ patch: [1, 1] }", "A patch lies on something.")]
    public void MistakesAreToldWithTheirLine(string shape, string expected)
    {
        content.Write("Toy.yaml", "!Mesh\n- " + shape);
        Assert.Null(Assets.Load<Mesh>("Toy"));
        Assert.Contains(expected, Assert.Single(content.Lines), StringComparison.Ordinal);
    }

    [Fact]
    public void MaterialsSetWhatTheirShaderKnows()
    {
        content.Write("Sand.glsl", "#pragma surface alpha shadow\nuniform vec4 _Color1;\nuniform float _Speed = 300.;\n");
        content.Write("Good.yaml", "!Material { shader: Sand, _Color1: FF0000, _Speed: 7, shadow: no }");
        content.Write("Bad.yaml", "!Material { shader: Sand, _Spee: 7 }");

        var good = Assets.Load<Material>("Good")!;
        Assert.Equal((Blend.Alpha, false), (good.Blend, good.CastsShadow));
        Assert.Equal((new Color(1, 0, 0), 7), (good.Properties.GetColor(Shader.Property("_Color1")), good.Properties.GetFloat(Shader.Property("_Speed"))));
        Assert.Null(Assets.Load<Material>("Bad"));
        Assert.Contains("has no '_Spee'. Did you mean '_Speed'?", Assert.Single(content.Lines), StringComparison.Ordinal);
    }
}
