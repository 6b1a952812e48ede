namespace Tests.Drawings;

public sealed class CameraTest : IDisposable
{
    private static readonly Vector3 middle = new(540, 960, 0);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_space_leads_back_to_the_world(bool orthographic)
    {
        var camera = NewCamera("turned");
        camera.IsOrthographic = orthographic;
        (camera.Transform.Position, camera.Transform.LocalAngles) = (new Vector3(3, -2, -30), new Vector3(35, 45, 10));
        var point = camera.Transform.PointToWorld(new Vector3(4, -7, 25));

        var screen = camera.WorldToScreen(point);
        Near(point, camera.ScreenToWorld(screen));
        Near(point, camera.ViewportToWorld(camera.WorldToViewport(point)));
        Near(screen, camera.ViewportToScreen(camera.WorldToViewport(point)));
        Assert.Equal(25, screen.Z, 0.001f);

        var ray = camera.ScreenToRay(new Vector2(screen.X, screen.Y));
        Near(point, ray.At(Vector3.Dot(point - ray.Origin, ray.Direction)));

        // The matrices that shaders get say the same as the conversions.
        var clip = Vector4.Transform(point, camera.View * camera.Projection) / Vector4.Transform(point, camera.View * camera.Projection).W;
        Near(camera.WorldToViewport(point) with { Z = 0 }, new Vector3(clip.X / 2 + 0.5f, clip.Y / 2 + 0.5f, 0));
        Assert.InRange(clip.Z, 0, 1);
    }

    [Fact]
    public void The_screen_is_portrait_with_Y_up()
    {
        var camera = NewCamera("plain");
        Near(middle with { Z = 10 }, camera.WorldToScreen(Vector3.Zero));
        Near(new Vector3(1080, 1920, 10), camera.WorldToScreen(new Vector3(11.25f, 20, 0)));
        camera.Target = new RenderTexture(200, 100);
        Near(new Vector3(200, 100, 10), camera.WorldToScreen(new Vector3(40, 20, 0)));
    }

    [Fact]
    public void The_main_camera_is_the_marked_one_while_it_runs()
    {
        var second = NewCamera("second");
        second.Depth = 1;
        var marked = NewCamera("marked");
        (marked.Depth, marked.IsMain) = (5, true);
        var first = NewCamera("first");

        Assert.Equal(marked, Camera.Main);
        marked.Owner.IsActive = false;
        Assert.Equal(first, Camera.Main);
        first.Owner.DestroyNow();
        Assert.Equal(second, Camera.Main);
    }

    public void Dispose() => Runtime.Reset();

    internal static Camera NewCamera(string name)
    {
        var camera = new SceneObject(name).Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        return camera;
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.002f * (1 + expected.Length()), $"{actual} instead of {expected}");
}
