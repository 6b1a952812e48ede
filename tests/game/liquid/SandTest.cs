using Quellan.Sand;

namespace Tests.Game.Liquids;

public sealed class SandTest : LiquidTest
{
    /// <summary>A drop lies in a hollow. One quick stroke leads down from there, and out of the sand.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Liquid_falls_where_somebody_has_dug_and_stones_stay_in_its_way(bool isStoneThere)
    {
        var sand = Put("Prefabs/Mechanics/Sand").GetBelow<LevelSandHandler>()!;
        if (isStoneThere)
            Put("Prefabs/Mechanics/Stone").Transform.Position = new Vector3(0, -2, 1);
        Assert.True(sand.Dig(new Vector2(0, 3), new Vector2(0, 3)));
        Assert.False(sand.Dig(new Vector2(0, 3), new Vector2(0, 3)));
        var drop = Drop(Source(new Vector3(0, 3, 0)));
        Frames(60, 1 / 60.0);
        Assert.InRange(drop.Transform.Position.Y, 2, 3);

        sand.Dig(new Vector2(0, 3), new Vector2(0, -7));
        Frames(120, 1 / 60.0);
        Assert.InRange(drop.Transform.Position.Y, isStoneThere ? -1 : -500, isStoneThere ? 0 : -6);
    }

    /// <summary>A wafer of sand is left between two hollows, or above the floor. Smoothly painted, it vanishes.</summary>
    [Theory]
    [InlineData(-0.1f, -1.9f, -1.5f)]
    [InlineData(-4.5f, -4.5f, -6)]
    public void What_nobody_sees_holds_no_liquid_up(float hollow, float next, float falls)
    {
        var sand = Put("Prefabs/Mechanics/Sand").GetBelow<LevelSandHandler>()!;
        sand.Dig(new Vector2(0.2f, hollow), new Vector2(0.2f, hollow));
        sand.Dig(new Vector2(0.2f, next), new Vector2(0.2f, next));
        var drop = Drop(Source(new Vector3(0.2f, hollow, 0)));
        Frames(60);
        Assert.InRange(drop.Transform.Position.Y, -500, falls);
    }

    [Fact]
    public void A_pillar_that_was_left_over_can_be_taken_away()
    {
        var sand = Put("Prefabs/Mechanics/Sand").GetBelow<LevelSandHandler>()!;
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            sand.Dig(new Vector2(cos, sin) * 1.3f, new Vector2(cos, sin) * 1.3f);
        }
        var shape = sand.Get<PolygonCollider>()!;
        int withPillar = shape.PathCount;
        Assert.True(sand.Dig(Vector2.Zero, Vector2.Zero));
        Assert.Equal(withPillar - 1, shape.PathCount);
    }

    private SceneObject Put(string template) => Assets.Load<SceneObject>(template)!.Copy(Segment.Transform);
}
