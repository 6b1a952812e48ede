namespace Tests.Drawings;

public sealed class MeshFormTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Shapes_stand_where_they_are_told_and_keep_their_colours()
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
            Assert.Equal(MathF.Abs(vertex.Position.X) > 5 ? "#FFC42E" : "#FF0000", ((Color)vertex.Color).WithAlpha(1).ToString());
    }

    [Theory]
    [InlineData("{ bal: 1 }", "content/Toy.yaml:2: A shape knows no 'bal'. Did you mean 'ball'?")]
    [InlineData("{ ball: round }", "content/Toy.yaml:2: 'round' is no number.")]
    [InlineData("{ tube: [[0, 0]] }", "content/Toy.yaml:2: A line needs two points")]
    [InlineData("{ tube: [[0, 0], [0, 1]], thick: wide }", "content/Toy.yaml:2: 'wide' is no number.")]
    [InlineData("{ ball: 1000000000 }", "This is too large")]
    [InlineData("{ patch: [1, 1] }", "A patch lies on something.")]
    public void Mistakes_are_told_with_their_line(string shape, string expected)
    {
        content.Write("Toy.yaml", "!Mesh\n- " + shape);
        Assert.Null(Assets.Load<Mesh>("Toy"));
        Assert.Contains(expected, Assert.Single(content.Lines), StringComparison.Ordinal);
    }

    [Fact]
    public void Materials_set_what_their_shader_knows()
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

    /// <summary>Whoever tunes the light sees every surface change while a scene runs.</summary>
    [Fact]
    public void An_edited_include_renews_the_shaders_that_use_it()
    {
        content.Write("Light.glsl", "uniform float _Warm = 1.;\n");
        content.Write("Toy.glsl", "#include \"Light.glsl\"\n");
        var (shader, version) = (Assets.Load<Shader>("Toy")!, Assets.Load<Shader>("Toy")!.Version);

        content.Write("Light.glsl", "uniform float _Cold = 1.;\n");
        Assets.Reload([Path.Combine(ContentFolder.Root, "Light.glsl")]);
        Assert.True(shader.Version > version && shader.Has(Shader.Property("_Cold")) && !shader.Has(Shader.Property("_Warm")));
    }

    [Fact]
    public void A_toy_fills_its_photograph()
    {
        content.Write("Toy.yaml", "MeshRenderer: { mesh: [{ ball: [1, 3, 1], at: [5, 2] }], materials: { shader: Plain } }");
        content.Write("Plain.glsl", "");
        var photo = new Photo(Assets.Load<SceneObject>("Toy")!, pixels: 64);

        Assert.Equal((128, 128), (photo.Texture.Width, photo.Texture.Height));
        var list = Drawing.Frame()[0];
        Assert.Equal((photo.Texture, 1), (list.Camera.Target, list.Count));
        var (low, high) = (list.Camera.WorldToViewport(new Vector3(5, -1, 0)), list.Camera.WorldToViewport(new Vector3(5, 5, 0)));
        Assert.Equal((0.5f, 0.04f, 0.96f), (low.X, MathF.Round(low.Y, 2), MathF.Round(high.Y, 2)));
        Assert.Equal(0, Drawing.Frame().Length);

        content.Write("Bust.yaml", "!Photo { of: Toy, above: 3, silhouette: FF0000 }");
        Assert.NotNull(Assets.Load<Photo>("Bust")!.Texture);
        list = Drawing.Frame()[0];
        Assert.Equal(0, list.Camera.WorldToViewport(new Vector3(5, 3, 0)).Y, 0.001f);
        Assert.Equal(Color.Parse("FF0000"), list[0].Tint);
    }

    /// <summary>A shelf of sixty toys does not stop the game: its pictures come in two frames. A picture that is taken alone shows all of them.</summary>
    [Fact]
    public void Many_photographs_are_spread_over_frames()
    {
        content.Write("Toy.yaml", "MeshRenderer: { mesh: [{ ball: 1 }], materials: { shader: Plain } }");
        content.Write("Plain.glsl", "");
        var toy = Assets.Load<SceneObject>("Toy")!;
        Texture[] shelf = [.. Enumerable.Range(0, 60).Select(_ => new Photo(toy, pixels: 8).Texture)];

        Assert.Equal(40, Drawing.Frame().Length);
        Assert.Equal((false, true), (((RenderTexture)shelf[39]).IsAwaited, ((RenderTexture)shelf[40]).IsAwaited));
        Assert.Equal((20, 0), (Drawing.Frame().Length, Drawing.Frame().Length));

        for (int i = 0; i < 60; i++)
            Assert.NotNull(new Photo(toy, pixels: 8).Texture);
        Assert.Equal(60, Drawing.Frame(isAlone: true).Length);
    }
}
