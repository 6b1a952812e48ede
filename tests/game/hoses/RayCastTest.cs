using Utils;

namespace Tests.Game.Hoses;

public sealed class RayCastTest : EngineTest
{
    [Fact]
    public void Rays_find_everything_on_their_way_nearest_first()
    {
        var provider = new RayCastProvider(100);
        var (far, near, beyond, aside) = (Box(0, 50, 0), Box(0, 10, 3), Box(0, 120, 0), Box(5, 10, 0));
        var ray = new Ray(new Vector3(0, 0, -1), Vector3.UnitZ);
        Assert.Equal([near, far], provider.Cast(ray).Select(static hit => hit.Collider));
        Assert.Equal([new HitTestResult(far, 50.5f)], provider.Cast(ray, layer: 0));
        Assert.Empty(provider.Cast(Vector3.UnitX * 99, Vector3.UnitZ));
        Assert.True(beyond.IsRunning && aside.IsRunning);
    }

    /// <summary>A ray into the screen has no direction in the plane: it finds what lies under the finger.</summary>
    [Fact]
    public void Under_a_finger_is_what_contains_the_point()
    {
        var under = new SceneObject("under").Add<CircleCollider>();
        new SceneObject("beside").Add<CircleCollider>().Transform.Position = new Vector3(2, 0, 0);
        var hits = new RayCastProvider(100).Cast2D(new Vector3(0.2f, 0, -40), Vector3.UnitZ);
        Assert.Equal([new Hit2DTestResult(under, 0)], hits);
    }

    private static BoxCollider Box(float x, float z, int layer)
    {
        var box = new SceneObject("box") { Layer = layer }.Add<BoxCollider>();
        box.Transform.Position = new Vector3(x, 0, z);
        return box;
    }
}
