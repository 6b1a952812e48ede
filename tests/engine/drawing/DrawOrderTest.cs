using System.Runtime.CompilerServices;

namespace Tests.Drawings;

public sealed class DrawOrderTest : IDisposable
{
    private static readonly Mesh quad = NewQuad();
    private static readonly Texture red = new(1, 1);
    private static readonly Texture blue = new(1, 1);
    private readonly Shader shader = new("test", "");

    /// <summary>Name, sorting layer, order, depth; "~" marks what is not solid.</summary>
    [Fact]
    public void Layer_then_order_then_depth_then_hierarchy()
    {
        CameraTest.NewCamera("camera");
        Show("~popup", 1, -5, 0);
        Show("near", 0, 0, 2);
        Show("~far drop", 0, 0, 9);
        Show("~near drop", 0, 0, 1);
        Show("~same depth", 0, 0, 1.0001f);
        Show("far", 0, 0, 50);
        Show("~behind all", 0, -1, 0);
        Show("~badge", 0, 100, 30);

        Assert.Equal(["~behind all", "near", "far", "~far drop", "~near drop", "~same depth", "~badge", "~popup"], Seen(Drawing.Frame()[0]));
    }

    [Fact]
    public void Cameras_with_a_texture_draw_first_and_the_rest_by_depth()
    {
        var (late, early) = (CameraTest.NewCamera("late"), CameraTest.NewCamera("early"));
        (late.Depth, early.Depth) = (2, 1);
        var twin = CameraTest.NewCamera("twin of early");
        twin.Depth = 1;
        var photo = CameraTest.NewCamera("photo");
        (photo.Depth, photo.Target) = (9, new RenderTexture(8, 8));

        var order = new List<Camera>();
        foreach (var list in Drawing.Frame())
            order.Add(list.Camera);
        Assert.Equal([photo, early, twin, late], order);
    }

    [Fact]
    public void What_a_camera_has_seen_goes_with_it()
    {
        CameraTest.NewCamera("camera");
        var seen = Look();
        FrameLoop.Run(0.02);
        Drawing.Frame();
        GC.Collect();
        Assert.False(seen.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Look()
        {
            var (second, thing) = (CameraTest.NewCamera("second"), Show("thing", 0, 0, 0));
            Drawing.Frame();
            second.Owner.DestroyNow();
            thing.DestroyNow();
            return new WeakReference(thing);
        }
    }

    [Fact]
    public void A_camera_draws_its_layers_and_what_it_can_see()
    {
        var camera = CameraTest.NewCamera("camera");
        camera.LayerMask = Layers.Mask("Water");
        Show("seen", 0, 0, 0).Layer = Layers.Find("Water");
        Show("other layer", 0, 0, 0);
        var outside = Show("outside", 0, 0, 0);
        (outside.Layer, outside.Transform.Position) = (Layers.Find("Water"), new Vector3(40, 0, 0));
        var behind = Show("behind the camera", 0, 0, -20);
        behind.Layer = Layers.Find("Water");
        var off = Show("switched off", 0, 0, 0);
        off.Layer = Layers.Find("Water");
        off.Get<Renderer>()!.IsEnabled = false;

        Assert.Equal(["seen"], Seen(Drawing.Frame()[0]));
    }

    [Fact]
    public void A_frame_allocates_nothing()
    {
        CameraTest.NewCamera("camera");
        for (int i = 0; i < 50; i++)
            Show("thing", 0, i % 3, i % 7);
        Assert.Equal(0, EngineTest.BytesInHundred(static () => Drawing.Frame()));
    }

    /// <summary>Hundreds of drops cost one call, but nothing may change its place between other things.</summary>
    [Fact]
    public void Neighbours_that_look_alike_are_drawn_as_one()
    {
        CameraTest.NewCamera("camera");
        var spots = new Material(new Shader("spot", "#pragma surface add joined\n"));
        for (int i = 0; i < 6; i++)
        {
            var sprite = new SceneObject($"spot {i}").Add<SpriteRenderer>();
            (sprite.Sprite, sprite.SharedMaterial) = (new Sprite(i == 3 ? red : blue, 1), i == 5 ? new Material(spots) : spots);
            sprite.Transform.Position = new Vector3(i, 0, 0);
            (sprite.Color, sprite.SortingOrder) = (new Color(1, 0.5f, 0, 0.5f), i == 0 ? 1 : 0);
        }
        var list = Drawing.Frame()[0];
        Assert.Equal(["spot 1", "spot 3", "spot 4", "spot 0"], Seen(list));
        Assert.Equal((0.5f, 2.5f), (list[0].Mesh.Bounds.Low.X, list[0].Mesh.Bounds.High.X));
        Assert.Equal(new ColorBytes(128, 64, 0, 128), list[0].Mesh.Vertices[^1].Color);
    }

    [Fact]
    public void A_trail_lasts_as_long_as_it_says()
    {
        CameraTest.NewCamera("camera");
        var trail = new SceneObject("trail").Add<TrailRenderer>();
        trail.SharedMaterial = new Material(shader);
        for (int i = 0; i < 60; i++)
        {
            trail.Transform.Position = new Vector3(i * 0.2f, 0, 0);
            FrameLoop.Run(1 / 60.0);
        }
        var (low, high) = Drawing.Frame()[0][0].Mesh.Bounds;
        Assert.Equal(6, high.X - low.X, 0.5f);

        trail.IsEmitting = false;
        for (int i = 0; i < 40; i++)
            FrameLoop.Run(1 / 60.0);
        Assert.Empty(Seen(Drawing.Frame()[0]));
    }

    public void Dispose() => Runtime.Reset();

    private SceneObject Show(string name, int layer, int order, float z)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = new Vector3(0, 0, z);
        var renderer = thing.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SortingLayer, renderer.SortingOrder) = (quad, layer, order);
        renderer.SharedMaterial = new Material(shader) { Blend = name.StartsWith('~') ? Blend.Alpha : Blend.Solid };
        return thing;
    }

    private static List<string> Seen(DrawList list)
    {
        var names = new List<string>();
        for (int i = 0; i < list.Count; i++)
            names.Add(list[i].Renderer.Owner.Name);
        return names;
    }

    private static Mesh NewQuad()
    {
        var mesh = new Mesh();
        mesh.Set([new() { Position = new(-1, -1, 0) }, new() { Position = new(-1, 1, 0) }, new() { Position = new(1, 1, 0) }], [0, 1, 2]);
        return mesh;
    }
}
