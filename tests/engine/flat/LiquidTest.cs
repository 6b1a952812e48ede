namespace Tests.Flat;

public sealed class LiquidTest : FlatTest
{
    [Fact]
    public void A_basin_full_of_drops_comes_to_rest_inside_and_allocates_nothing()
    {
        var drops = Basin(200);
        Steps(200);
        long bytes = BytesInHundredFrames();
        Assert.All(drops, static drop => Assert.InRange(PlaceOf(drop).X, -5.8f, 5.8f));
        Assert.All(drops, static drop => Assert.InRange(PlaceOf(drop).Y, 0.2f, 5));
        Assert.True(drops.Max(static drop => drop.Velocity.Length()) < 0.01f, "It still trembles.");
        Assert.Equal(0, bytes);
    }

    [Fact]
    public void It_spreads_until_it_is_level()
    {
        Box("floor", 0, -0.5f, 14, 1);
        Box("left", -6.5f, 5, 1, 12);
        Box("right", 6.5f, 5, 1, 12);
        var drops = Drops(120, -5.7f, 0.3f, 6);
        Steps(600);
        float left = drops.Where(static drop => PlaceOf(drop).X < 0).Max(static drop => PlaceOf(drop).Y);
        float right = drops.Where(static drop => PlaceOf(drop).X > 0).Max(static drop => PlaceOf(drop).Y);
        Assert.Equal(left, right, 0.6f);
    }

    /// <summary>A hose's edge from wall to wall goes through the basin, at up to as many units a second.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    [InlineData(40)]
    public void Nothing_slips_through_an_edge_that_is_dragged(float speed)
    {
        var drops = Basin(150, bottom: 2);
        var edge = At("hose", 0, 0).Add<EdgeCollider>();
        var points = new Vector2[40];
        for (int step = 0; step < 600; step++)
        {
            float height = 1 + 3 * (1 - MathF.Cos(step * 0.02f * speed / 3));
            for (int i = 0; i < points.Length; i++)
                points[i] = new Vector2(-6 + i * 12 / 39f, height + 0.3f * MathF.Sin(i * 0.5f + step * 0.02f));
            edge.SetPoints(points);
            Steps(1);
        }
        Assert.All(drops, drop => Assert.True(PlaceOf(drop).Y > HeightAt(points, PlaceOf(drop).X), $"{PlaceOf(drop)} is below."));
    }

    [Fact]
    public void A_side_that_shrinks_to_a_point_takes_no_liquid_along()
    {
        Box("floor", 0, -0.5f, 40, 1);
        var drops = Drops(12, -3, 0.3f, 12);
        var edge = At("hose", 0, 3).Add<EdgeCollider>();
        for (int step = 0; step < 40; step++)
        {
            edge.SetPoints([new(-3, 0), new(0, 0.1f), new(step % 2, 0.1f), new(3, 0)]);
            Steps(1);
        }
        Assert.All(drops, static drop => Assert.InRange(PlaceOf(drop).Y, 0.2f, 0.3f));
    }

    [Fact]
    public void What_code_moves_pushes_the_liquid_before_it()
    {
        Box("floor", 0, -0.5f, 40, 1);
        var drops = Drops(12, 1, 0.3f, 12);
        var head = At("head", -2, 0.6f);
        head.Add<CircleCollider>().Friction = 0;
        head.Add<FlatBody>().IsKinematic = true;
        for (int i = 0; i < 100; i++)
        {
            head.Transform.Position += new Vector3(0.1f, 0, 0);
            Steps(1);
            Assert.All(drops, drop => Assert.True(Vector2.Distance(PlaceOf(drop), PlaceOf(head.Transform)) > 0.6f, "The head runs over a drop."));
        }
        Assert.All(drops, drop => Assert.True(PlaceOf(drop).X > 8, "A drop was left behind."));
    }

    /// <summary>Things of 0.1 and less in the way of a drop that makes 1.2 in a step.</summary>
    [Theory]
    [InlineData("edge")]
    [InlineData("box")]
    [InlineData("polygon")]
    public void A_fast_drop_stops_at_thin_things(string kind)
    {
        var thing = At(kind, 0, 0);
        if (kind == "edge")
            thing.Add<EdgeCollider>().SetPoints([new(-2, 0), new(0.1f, 0), new(2, 0)]);
        else if (kind == "box")
            thing.Add<FlatBox>().Size = new Vector2(4, 0.1f);
        else
            Fill(thing.Add<PolygonCollider>(), [new(-2, 0), new(2, 0), new(2, -0.1f), new(-2, -0.1f)]);
        var drop = Drop(0, 7);
        drop.Velocity = new Vector2(0, -60);
        Steps(20);
        Assert.InRange(PlaceOf(drop).Y, 0.15f, 0.35f);
    }

    [Fact]
    public void Drops_that_appear_in_one_place_or_inside_a_solid_find_their_way_out()
    {
        var sand = At("sand", 0, 0).Add<PolygonCollider>();
        Fill(sand, [new(-20, -3), new(20, -3), new(20, 0), new(-20, 0)]);
        var buried = Drop(1, -0.4f);
        var crowd = Enumerable.Range(0, 20).Select(static _ => Drop(-2, 1)).ToList();
        Steps(100);
        Assert.InRange(PlaceOf(buried).Y, 0.2f, 0.8f);
        Assert.All(crowd, static drop => Assert.InRange(PlaceOf(drop).Y, 0.2f, 3));
        Assert.All(crowd, drop => Assert.Single(crowd, other => Vector2.Distance(PlaceOf(drop), PlaceOf(other)) < 0.4f));
    }

    [Fact]
    public void Where_sand_is_dug_away_the_liquid_falls()
    {
        var sand = At("sand", 0, 0).Add<PolygonCollider>();
        Fill(sand, [new(-5, -3), new(5, -3), new(5, 0), new(-5, 0)]);
        var (stays, falls) = (Drop(-3, 0.3f), Drop(2, 0.3f));
        Steps(50);
        sand.PathCount = 2;
        sand.SetPath(0, [new(-5, -3), new(1, -3), new(1, 0), new(-5, 0)]);
        sand.SetPath(1, [new(3, -3), new(5, -3), new(5, 0), new(3, 0)]);
        Steps(100);
        Assert.Equal(0.25f, PlaceOf(stays).Y, 0.05f);
        Assert.True(PlaceOf(falls).Y < -4);
    }

    [Fact]
    public void Equal_input_gives_equal_motion()
    {
        Assert.Equal(Play(), Play());

        static List<Vector2> Play()
        {
            Runtime.Reset();
            var drops = Basin(80);
            Steps(150);
            return drops.ConvertAll(static drop => PlaceOf(drop));
        }
    }

    private static List<FlatBody> Basin(int drops, float bottom = 0.3f)
    {
        Box("floor", 0, -0.5f, 14, 1);
        Box("left", -6.5f, 20, 1, 42);
        Box("right", 6.5f, 20, 1, 42);
        return Drops(drops, -5.7f, bottom, 22);
    }

    private static void Fill(PolygonCollider polygon, ReadOnlySpan<Vector2> path)
    {
        polygon.PathCount = 1;
        polygon.SetPath(0, path);
    }

    private static float HeightAt(Vector2[] line, float x)
    {
        int i = Math.Max(1, Array.FindIndex(line, point => point.X >= x));
        return float.Lerp(line[i - 1].Y, line[i].Y, (x - line[i - 1].X) / (line[i].X - line[i - 1].X));
    }
}
