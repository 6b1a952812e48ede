namespace Tests.Drawings;

public sealed class SharedColourTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void What_one_file_says_holds_for_meshes_and_shaders_and_follows_the_file()
    {
        Write("FF0000");
        content.Write("Drop.yaml", "!Mesh { paint: Liquids/Juice.body, ball: 1 }");
        content.Write("Glass.glsl", "#pragma surface solid\nvec3 c = $(Liquids/Juice.body); vec4 l = $(Liquids/Juice.pattern)(p);");
        var (mesh, shader) = (Assets.Load<Mesh>("Drop")!, Assets.Load<Shader>("Glass")!);
        Assert.Contains("vec3 c = vec3(1.0, 0.0, 0.0); vec4 l = pulp(p);", shader.Source.Text, StringComparison.Ordinal);

        Write("00FF00");
        Assets.Reload([Path.Combine(ContentFolder.Root, "Liquids/Juice.yaml")]);
        Assert.Contains("vec3(0.0, 1.0, 0.0)", shader.Source.Text, StringComparison.Ordinal);
        Assert.Equal("#00FF00", ((Color)mesh.Vertices[0].Color).WithAlpha(1).ToString());
        Assert.Empty(content.Lines);
    }

    [Theory]
    [InlineData("Drop.yaml", "!Mesh { paint: Liquids/Juice.bdy, ball: 1 }", "'Liquids/Juice.bdy' is no colour")]
    [InlineData("Drop.glsl", "$(Liquids/Juice.bdy)", "asks for 'Liquids/Juice.bdy', which no content file says")]
    public void A_name_that_nobody_knows_is_told(string file, string text, string expected)
    {
        Write("FF0000");
        content.Write(file, text);
        Assert.Null(Assets.Load("Drop"));
        Assert.Contains(expected, Assert.Single(content.Lines), StringComparison.Ordinal);
    }

    private void Write(string body) => content.Write("Liquids/Juice.yaml", $"!Juice {{ body: {body}, pattern: pulp }}");

    private sealed class Juice : Asset
    {
        [field: Authored] public Color Body { get; }
        [field: Authored] public string Pattern { get; } = "";
    }
}
