namespace Tests.Drawings;

public sealed class MeshBuilderTest
{
    public static TheoryData<string> Shapes => [.. shapes.Keys];

    private static readonly Dictionary<string, Action<MeshBuilder>> shapes = new()
    {
        ["ball"] = static one => one.Ball(new Vector3(1, 2, 0.5f)),
        ["pebble"] = static one => one.Pebble(new Vector3(2, 1, 1)),
        ["box"] = static one => one.Box(new Vector3(1, 2, 0.5f)),
        ["star"] = static one => one.Star(1),
        ["lathe"] = static one => one.Lathe([new(0, -1), new(1, -0.5f), new(0.5f, 1), new(0, 1)]),
        ["lathe from above"] = static one => one.Lathe([new(0, 1), new(1, 0), new(0, -1)]),
        ["bands"] = static one => one.Lathe([new(0, -1), new(1, 0), new(0, 1)], [new(0, Color.White, 0.1f), new(1, Color.White)]),
        ["tube"] = static one => one.Tube([new(-1, 0, 0), new(0, 1, 0), new(1, 0, 0.5f)], [0.2f, 0.4f, 0.1f]),
        ["tube into the screen"] = static one => one.Tube([new(0, 0, 0), new(0, 0, 1)], 0.2f),
        ["ring"] = static one => one.Ring(1, 0.2f),
        ["hoop"] = static one => one.Hoop(1, 0.2f),
        ["frame"] = static one => one.Frame(new(2, 1), 0.5f, 0.2f),
        ["extrusion"] = static one => one.Extrude("M0,0 L2,0 L2,2 L1,1 L0,2 Z", 0.3f, 0.1f),
    };

    /// <summary>An arrowhead, a splinter: where the round edges cross, the face must not fall out.</summary>
    [Fact]
    public void Sharp_extrusions_have_a_face()
    {
        var mesh = new MeshBuilder().Extrude("M-0.5,-0.4 L0.6,0 L-0.5,0.4 Z", 0.2f, 0.1f).Build();
        float face = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 1]].Position, mesh.Vertices[mesh.Indices[i + 2]].Position);
            if (a.Z < -0.199f && b.Z < -0.199f && c.Z < -0.199f)
                face += Vector3.Cross(b - a, c - a).Length() / 2;
        }
        Assert.InRange(face, 0.15f, 0.2f);
    }

    /// <summary>Outlines are drawn with the back faces of a bigger copy: one triangle turned inside out, or a normal that is none, and it tears.</summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void Solids_are_closed_and_face_outwards(string shape)
    {
        foreach (float side in new[] { 1f, -1 })
        {
            var builder = new MeshBuilder();
            using (builder.At(new Vector3(5, 1, 2), new Vector3(20, 40, 60), new Vector3(side, 1, 2)))
                shapes[shape](builder);
            var mesh = builder.Build();
            double volume = 0;
            for (int i = 0; i < mesh.Indices.Length; i += 3)
            {
                var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
                volume += Vector3.Dot(a.Position, Vector3.Cross(b.Position, c.Position)) / 6;
                Assert.InRange((a.Normal + b.Normal + c.Normal).Length(), 0.5f, 3.001f);
                Assert.Equal(1, a.Normal.Length(), 0.001f);
            }
            Assert.True(volume > 0.05, $"volume {volume}");
            Assert.True(Gap(mesh) < 0.01f, $"a gap of {Gap(mesh)}");
        }
    }

    /// <summary>Points on a straight piece cost no triangles; a bulge as thin as a pencil line stays, and so do the stripes of a tube and rings that a shader bends.</summary>
    [Fact]
    public void Only_bends_cost_triangles()
    {
        int plain = Triangles(static one => one.Lathe([new(1, 0), new(1, 6)]));
        Assert.Equal(plain, Triangles(static one => one.Lathe([new(1, 0), new(1, 2), new(1, 3), new(1, 6)])));
        Assert.True(Triangles(static one => one.Lathe([new(1, 0), new(1, 2), new(1.05f, 3), new(1, 4), new(1, 6)])) > 2 * plain);

        int tube = Triangles(static one => one.Tube([new(0, 0, 0), new(0, 3, 0), new(0, 6, 0)], 0.5f));
        Assert.True(Triangles(static one => one.Tube([new(0, 0, 0), new(0, 3, 0), new(0, 6, 0)], [0.5f], colors: [Color.White, Color.Black], stripes: 4)) > tube);
        Assert.True(Triangles(static one => one.Pipe([new(0, 0, 0), new(0, 6, 0)], 0.5f)) > 2 * Triangles(static one => one.Lathe([new(0.5f, 0), new(0.5f, 6)])));

        static int Triangles(Action<MeshBuilder> build)
        {
            var builder = new MeshBuilder();
            build(builder);
            return builder.Build().Indices.Length / 3;
        }
    }

    [Fact]
    public void Each_material_is_a_part()
    {
        var (toy, tiles) = (new Material(new Shader("toy", "")), new Material(new Shader("tiles", "")));
        var mesh = new MeshBuilder().Use(toy).Ball(1).Use(tiles).Card(new(1, 1)).Use(toy).Ball(2).Build();

        Assert.Equal([toy, tiles], mesh.Materials);
        Assert.Equal((mesh.Indices.Length - 6, 6), mesh.Part(1));
        Assert.Equal((0, mesh.Indices.Length), mesh.Part(Mesh.AllParts));
    }

    /// <summary>The areas of all triangles, each pointing outwards, add up to nothing when the skin is closed.</summary>
    private static float Gap(Mesh mesh)
    {
        var (sum, all) = (Vector3.Zero, 0f);
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]].Position, mesh.Vertices[mesh.Indices[i + 1]].Position, mesh.Vertices[mesh.Indices[i + 2]].Position);
            var face = Vector3.Cross(b - a, c - a);
            (sum, all) = (sum + face, all + face.Length());
        }
        return sum.Length() / all;
    }
}
