namespace Tests.Flat;

public sealed class FlatQueryTest : FlatTest
{
    private readonly List<FlatHit> hits = [];

    /// <summary>A frame of sand with a hole, a rock in front of it, a coin and a line: asked before any step has run.</summary>
    [Theory]
    [InlineData(-4, 0, "sand")]
    [InlineData(0, 0, "")]
    [InlineData(3.5f, 0, "rock sand")]
    [InlineData(5.3f, 0, "rock")]
    [InlineData(0, 1.4f, "coin")]
    [InlineData(0, -1.6f, "")]
    [InlineData(0, -3, "sand")]
    [InlineData(6, 6, "")]
    public void Under_the_pointer_lies_what_contains_it_front_to_back(float x, float y, string expected)
    {
        var sand = At("sand", 0, 0, 5).Add<PolygonCollider>();
        sand.PathCount = 2;
        sand.SetPath(0, [new(-5, -5), new(5, -5), new(5, 5), new(-5, 5)]);
        sand.SetPath(1, [new(-2, -2), new(-2, 2), new(2, 2), new(2, -2)]);
        At("rock", 4, 0, 1).Add<FlatBox>().Size = new Vector2(3, 1);
        At("coin", 0, 1).Add<CircleCollider>().IsTrigger = true;
        At("line", 0, -1.6f).Add<EdgeCollider>().SetPoints([new(-1, 0), new(1, 0)]);
        FlatPhysics.Cast(new Ray(new Vector3(x, y, -30), Vector3.UnitZ), hits, 100);
        Assert.Equal(expected, string.Join(' ', hits.Select(static hit => hit.Collider.Owner.Name)));
        Assert.All(hits, static hit => Assert.Equal(0, hit.Distance));
    }

    [Fact]
    public void A_ray_across_finds_the_nearest_first_and_what_it_starts_in()
    {
        Box("far", 8, 0, 1, 1).Owner.Layer = Layers.Find("Sand");
        At("coin", 5, 0.2f).Add<CircleCollider>();
        At("line", 3, 0).Add<EdgeCollider>().SetPoints([new(0, -1), new(0, 1)]);
        Box("here", 0, 0, 1, 1);
        Box("behind", -3, 0, 1, 1);
        Assert.Equal("here 0, line 3, coin 4.54, far 7.5", Cast(100, Layers.All));
        Assert.Equal("here 0, line 3", Cast(4, Layers.All));
        Assert.Equal("far 7.5", Cast(100, Layers.Mask("Sand")));

        string Cast(float distance, int mask)
        {
            FlatPhysics.Cast(new Ray(default, Vector3.UnitX), hits, distance, mask);
            return string.Join(", ", hits.Select(static hit => $"{hit.Collider.Owner.Name} {MathF.Round(hit.Distance, 2)}"));
        }
    }
}
