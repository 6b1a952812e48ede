using Quellan.Sand;

namespace Tests.Game.Liquids;

public sealed class StoneTest : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_roughly_written_outline_becomes_a_round_stone_with_a_ledge(bool hasShadow)
    {
        using var content = new ContentFixture();
        content.Write("Data/Levels/Data_Sand_Levels.yaml", $"!SandLevelsData {{ enableShadow: {(hasShadow ? "yes" : "no")} }}");
        content.Write(
            "Stone.yaml",
            """
            PolygonCollider: { enabled: no, paths: [[[-1.9, -2.2], [-2, 1.8], [2.1, 2], [2.24, -1.76]]] }
            LevelSandObstacle: { front: Front, walls: Walls, shadow: Shadow, roundCornerRadius: 1, roundCornerSegments: 4 }
            children:
              Front: { MeshRenderer: , PolygonCollider: }
              Walls: { at: [0, 0, 6], MeshRenderer: }
              Shadow: { MeshRenderer: }
            """
        );
        var stone = Assets.Load<LevelSandObstacle>("Stone")!.Copy();
        var (front, walls, shadow) = (Part("Front"), Part("Walls"), Part("Shadow"));
        Assert.Equal(20, front.Get<PolygonCollider>()!.Path(0).Length);
        // Its sharp corners hold nothing up.
        Assert.Equal((true, true, false), (IsSolid(new(1.9f, 0)), IsSolid(new(1.6f, 1.6f)), IsSolid(new(1.8f, 1.8f))));
        Assert.Equal((2, 2.283f), (front.Mesh!.Bounds.High.Y, walls.Mesh!.Bounds.High.Y), static (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.02f);
        Assert.Equal((hasShadow, hasShadow), (shadow.Owner.IsActive, shadow.Mesh is not null));
        Assert.Contains(walls.Mesh.Vertices.ToArray(), static corner => corner is { Position.Y: > 2, Normal.Z: < -0.5f });
        if (hasShadow)
            Assert.Equal(-2.2f, shadow.Mesh!.Bounds.Low.Y, 0.01f);

        MeshRenderer Part(string name) => stone.Transform.Children.Single(child => child.Name == name).Get<MeshRenderer>()!;
    }

    private static bool IsSolid(Vector2 place)
    {
        var hits = new List<FlatHit>();
        FlatPhysics.Cast(new Ray(place.WithZ(-1), Vector3.UnitZ), hits);
        return hits.Count > 0;
    }
}
