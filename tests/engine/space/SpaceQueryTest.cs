namespace Tests.Space;

public sealed class SpaceQueryTest : EngineTest
{
    private readonly List<RayHit> hits = [];
    private readonly List<Collider> found = [];

    [Fact]
    public void A_ray_hits_nearest_first_within_its_length_and_layers()
    {
        Box("far", new Vector3(0, 0, 30));
        Box("middle", new Vector3(0, 0, 20), new Vector3(4));
        Box("near", new Vector3(0, 0, 10)).Layer = Layers.Find("PinMovement");
        Box("beside", new Vector3(3, 0, 10));
        Box("behind", new Vector3(0, 0, -10));

        Assert.Equal(["near 9.5", "middle 18", "far 29.5"], Cast());
        Assert.Equal(["near 9.5", "middle 18"], Cast(distance: 29));
        Assert.Equal(["near 9.5"], Cast(mask: Layers.Mask("PinMovement")));
        Assert.Equal(new Vector3(0, 0, 9.5f), hits[0].Point);
    }

    [Fact]
    public void A_ray_does_not_hit_what_contains_its_origin()
    {
        Box("stick", default, new Vector3(1, 8, 1));
        Box("bubble", default, new Vector3(4));
        Box("crossing", new Vector3(0, 5, 0), new Vector3(8, 1, 1));
        SpacePhysics.Cast(new Ray(default, Vector3.UnitY), hits);
        Assert.Equal("crossing", Assert.Single(hits).Collider.Owner.Name);
    }

    [Fact]
    public void Answers_hold_for_the_moment_of_the_question()
    {
        var parent = new SceneObject("parent").Transform;
        var box = Box("box", default);
        box.Transform.SetParent(parent);
        Assert.Equal(["box"], Near(default));

        parent.Position = new Vector3(50, 0, 0);
        Assert.Empty(Near(default));
        Assert.Equal(["box"], Near(new Vector3(50, 0, 0)));

        parent.Turn(Vector3.UnitZ, 45);
        Assert.Empty(Near(new Vector3(50.6f, 0.6f, 0)));
        box.Get<BoxCollider>()!.Size = new Vector3(4);
        Assert.Equal(["box"], Near(new Vector3(50.6f, 0.6f, 0)));

        box.Get<BoxCollider>()!.IsEnabled = false;
        Assert.Empty(Near(new Vector3(50, 0, 0)));
    }

    [Fact]
    public void An_overlap_gives_the_nearest_middle_first()
    {
        Box("third", new Vector3(-3, 0, 0));
        Box("first", new Vector3(1, 0, 0));
        Box("second", new Vector3(2, 0, 0), new Vector3(2));
        Box("out", new Vector3(0, 3.6f, 0));
        Box("water", default).Layer = Layers.Find("Water");
        SpacePhysics.Overlap(default, 3, found, Layers.Mask("Default"));
        Assert.Equal(["first", "second", "third"], found.Select(static one => one.Owner.Name));
    }

    private static SceneObject Box(string name, Vector3 place, Vector3? size = null)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = place;
        thing.Add<BoxCollider>().Size = size ?? Vector3.One;
        return thing;
    }

    private IEnumerable<string> Cast(float distance = float.PositiveInfinity, int mask = Layers.All)
    {
        SpacePhysics.Cast(new Ray(default, Vector3.UnitZ), hits, distance, mask);
        return hits.Select(static hit => $"{hit.Collider.Owner.Name} {hit.Distance}");
    }

    private IEnumerable<string> Near(Vector3 place)
    {
        SpacePhysics.Overlap(place, 0.1f, found);
        return found.Select(static one => one.Owner.Name);
    }
}
