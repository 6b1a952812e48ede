namespace Tests.Flat;

public sealed class FlatContentTest : EngineTest
{
    private readonly ContentFixture content = new();

    [Fact]
    public void Shapes_and_bodies_are_written_as_text()
    {
        content.Write(
            "Prefabs/Bottle.yaml",
            """
            FlatBody: { isKinematic: yes, mass: 3 }
            PolygonCollider: { friction: 0, paths: [[[0, 0], [4, 0], [4, 4]], [[1, 0.5], [2, 0.5], [2, 1]]] }
            EdgeCollider: { points: [[0, 9], [4, 9]] }
            """
        );
        var bottle = Assets.Load<SceneObject>("Prefabs/Bottle")!.Copy();
        Assert.Equal(2, bottle.Get<PolygonCollider>()!.PathCount);
        Assert.Equal([new(0, 9), new(4, 9)], bottle.Get<EdgeCollider>()!.Points.ToArray());
        var hits = new List<FlatHit>();
        FlatPhysics.Cast(new Ray(new Vector3(3, 1, -9), Vector3.UnitZ), hits);
        Assert.Equal(3, Assert.Single(hits).Collider.Body!.Mass);
    }

    protected override void CleanUp() => content.Dispose();
}
