using Quellan.Sand;

namespace Tests.Game.Liquids;

/// <summary>What is made out of the grid of a block of sand.</summary>
public sealed class SandMeshTest : EngineTest
{
    private readonly MeshRenderer face = new SceneObject("face").Add<MeshRenderer>();
    private readonly MeshRenderer ledges = new SceneObject("ledges").Add<MeshRenderer>();
    private readonly PolygonCollider outline = new SceneObject("outline").Add<PolygonCollider>();
    private readonly MeshGenerator generator;

    public SandMeshTest() => generator = new MeshGenerator(face, ledges, outline, 0.4f);

    /// <summary>Four nodes within a ring that is no sand: top left, top right, bottom right, bottom left.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0, "")]
    [InlineData(1, 0, 0, 0, 4, "4")]
    [InlineData(0.7f, 0.69f, 0, 0, 4, "4")] // what is just sand, and what is just none
    [InlineData(1, 0, 1, 0, 10, "8")] // corners that face each other hang together
    [InlineData(0, 1, 0, 1, 10, "8")]
    [InlineData(1, 1, 0, 1, 12, "8")]
    [InlineData(1, 1, 1, 1, 14, "8")]
    public void Sand_ends_between_its_nodes_and_those_that_are_none(float topLeft, float topRight, float bottomRight, float bottomLeft, int triangles, string paths)
    {
        var map = new float[4, 4];
        (map[1, 2], map[2, 2], map[2, 1], map[1, 1]) = (topLeft, topRight, bottomRight, bottomLeft);
        generator.GenerateMesh(map, 1);
        Assert.Equal((triangles, paths), (face.Mesh!.Indices.Length / 3, Paths()));
    }

    [Fact]
    public void A_hole_has_a_line_of_its_own_and_ledges_look_up_at_the_player()
    {
        var map = Block(19, 13);
        generator.GenerateMesh(map, 0.8f);
        Assert.Equal((243, 428, "56"), (face.Mesh!.Vertices.Length, face.Mesh.Indices.Length / 3, Paths()));
        // Two fifths of a cell inside the ring, and 1 at the bottom, where pictures end.
        Assert.Equal((-6.88f, -4.48f), (face.Mesh.Bounds.Low.X, face.Mesh.Bounds.Low.Y));
        Assert.Equal(4.48f / 4.8f, face.Mesh.Vertices.ToArray().Max(static vertex => vertex.Uv.Y), 0.001f);

        Dig(map, new Vector2(9, 6), 3.75f);
        generator.GenerateMesh(map, 0.8f);
        Assert.Equal((242, 408, "56 20"), (face.Mesh.Vertices.Length, face.Mesh.Indices.Length / 3, Paths()));
        // On the floor of the hole, and on the top of the block.
        foreach (var floor in (ReadOnlySpan<Vector2>)[new(0, -2.1f), new(-6, 4.48f)])
        {
            Assert.Equal((true, false), (IsSand(floor - new Vector2(0, 0.1f)), IsSand(floor + new Vector2(0, 0.1f))));
            Assert.True(IsSeen(floor + new Vector2(0, 0.2f)));
        }
    }

    [Fact]
    public void Digging_makes_no_garbage()
    {
        var map = Block(44, 30);
        int turn = 0;
        Assert.Equal(0, BytesInHundred(() =>
        {
            Fill(map);
            Dig(map, new Vector2(5 + turn % 35, 5 + turn * 7 % 20), 2);
            generator.GenerateMesh(map, 0.4f);
            turn++;
        }));
    }

    private string Paths() => string.Join(' ', Enumerable.Range(0, outline.PathCount).Select(i => outline.Path(i).Length));

    /// <summary>A ledge is there, and looks up at the player.</summary>
    private bool IsSeen(Vector2 place)
    {
        var corners = ledges.Mesh!.Vertices;
        var sides = ledges.Mesh.Indices;
        for (int i = 0; i < sides.Length; i += 3)
        {
            var (a, b, c) = (corners[sides[i]], corners[sides[i + 1]], corners[sides[i + 2]]);
            if (IsRight(a, b) && IsRight(b, c) && IsRight(c, a))
                return a.Normal is { Y: > 0, Z: < 0 };
        }
        return false;

        bool IsRight(Vertex from, Vertex to) => Vector3.Cross(to.Position - from.Position, place.WithZ(0) - from.Position).Z <= 0;
    }

    private static bool IsSand(Vector2 place)
    {
        var hits = new List<FlatHit>();
        FlatPhysics.Cast(new Ray(place.WithZ(-1), Vector3.UnitZ), hits);
        return hits.Count > 0;
    }

    private static float[,] Block(int width, int height)
    {
        var map = new float[width, height];
        Fill(map);
        return map;
    }

    private static void Fill(float[,] map)
    {
        var (right, top) = (map.GetLength(0) - 1, map.GetLength(1) - 1);
        for (int x = 0; x <= right; x++)
            for (int y = 0; y <= top; y++)
                map[x, y] = x == 0 || y == 0 || x == right || y == top ? 0.5f : 1;
    }

    private static void Dig(float[,] map, Vector2 middle, float radius)
    {
        for (int x = 0; x < map.GetLength(0); x++)
            for (int y = 0; y < map.GetLength(1); y++)
                map[x, y] = Math.Min(map[x, y], Vector2.Distance(middle, new Vector2(x, y)) / radius);
    }
}
