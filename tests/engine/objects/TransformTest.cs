namespace Tests.Objects;

public sealed class TransformTest : EngineTest
{
    private readonly Transform parent = new SceneObject("parent").Transform;
    private readonly Transform child;

    public TransformTest() => child = new SceneObject("child", parent).Transform;

    /// <summary>Scale of the parent; where the child's point (1, 0, 0) lies, and which way its right axis points, when it is turned by 30 degrees.</summary>
    [Theory]
    [InlineData(1, 1, 0.866f, 0.5f, 0.866f, 0.5f)]
    [InlineData(2, 2, 1.732f, 1, 0.866f, 0.5f)]
    [InlineData(-1, 1, -0.866f, 0.5f, 0.866f, -0.5f)]
    [InlineData(1, -1, 0.866f, -0.5f, 0.866f, -0.5f)]
    public void Places_and_turns_follow_the_parent_even_in_a_mirror(float scaleX, float scaleY, float x, float y, float rightX, float rightY)
    {
        parent.LocalScale = new Vector3(scaleX, scaleY, 1);
        child.LocalAngles = new Vector3(0, 0, 30);
        Near(new Vector3(x, y, 0), child.PointToWorld(Vector3.UnitX));
        Near(Vector3.UnitX, child.PointToLocal(new Vector3(x, y, 0)));
        Near(new Vector3(rightX, rightY, 0), child.Right);
        Near(new Vector3(scaleX, scaleY, 1), child.Scale);

        // What is read can be written back.
        var turn = child.Rotation;
        child.LocalRotation = Quaternion.Identity;
        child.Rotation = turn;
        Near(new Vector3(0, 0, 30), child.LocalAngles);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_new_parent_leaves_it_where_it_is_unless_told_otherwise(float side)
    {
        parent.Position = new Vector3(5, 0, 0);
        parent.LocalAngles = new Vector3(0, 0, 90);
        parent.LocalScale = new Vector3(2 * side, 2, 2);
        child.Position = new Vector3(1, 2, 3);
        child.WorldAngles = new Vector3(0, 0, 20);
        var other = new SceneObject("other").Transform;
        other.LocalScale = new Vector3(side, 4, 1);

        var before = child.ToWorld;
        child.SetParent(other);
        Near(new Vector3(1, 2, 3), child.Position);
        Near(new Vector3(0, 0, 20), child.WorldAngles);
        Near(Vector3.Transform(Vector3.UnitZ, before), child.PointToWorld(Vector3.UnitZ));

        var local = child.LocalPosition;
        child.SetParent(null, keepWorldPlace: false);
        Assert.Equal(local, child.Position);
    }

    [Fact]
    public void Below_a_flattened_parent_places_survive_along_the_other_axes()
    {
        parent.LocalScale = new Vector3(2, 0, 1);
        child.Position = new Vector3(4, 7, 3);
        Near(new Vector3(2, 0, 3), child.LocalPosition);
        parent.LocalScale = default;
        child.SetParent(null);
        Assert.Equal(Vector3.One, child.LocalScale);
        child.SetParent(parent);
        parent.LocalScale = Vector3.One;
        Assert.Equal(Vector3.One, child.Scale);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 40, 50)]
    [InlineData(90, 40, 0)]
    [InlineData(270, 10, 0)]
    [InlineData(0, 180, 270)]
    [InlineData(300, 359, 1)]
    public void Angles_can_be_read_back(float x, float y, float z)
    {
        child.WorldAngles = new Vector3(x, y, z);
        Near(new Vector3(x, y, z), child.WorldAngles);
    }

    [Fact]
    public void Siblings_keep_their_order()
    {
        var others = new[] { "a", "b", "c" }.Select(name => new SceneObject(name, parent).Transform).ToList();
        others[2].MoveToBack();
        child.MoveToFront();
        others[0].Index = 2;
        Assert.Equal(["c", "b", "a", "child"], parent.Children.Select(one => one.Owner.Name));
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
        parent.DetachChildren();
        Assert.Equal(["parent", "c", "b", "a", "child"], World.Roots.Select(one => one.Owner.Name));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");
}
