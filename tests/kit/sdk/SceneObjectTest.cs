using Modules.General;

namespace Tests.Kit;

public sealed class SceneObjectTest : EngineTest
{
    [Fact]
    public void Components_are_found_above_below_and_only_above()
    {
        var root = new SceneObject("Root");
        var middle = new SceneObject("Middle", root.Transform) { IsActive = false };
        var leaf = new SceneObject("Leaf", middle.Transform);
        var above = root.Add<MeshRenderer>();
        var below = leaf.Add<MeshRenderer>();
        Assert.Equal("/Root/Middle/Leaf", leaf.Transform.FullTransformName());
        Assert.Same(below, middle.FindComponentInChildren<MeshRenderer>());
        Assert.Same(below, leaf.FindComponentInParent<MeshRenderer>());
        Assert.Same(above, leaf.GetComponentOnlyInParent<MeshRenderer>());
        Assert.Null(root.GetComponentOnlyInParent<MeshRenderer>());
        Assert.False(middle.TryGetComponentInChildren<MeshRenderer>(out _));
        Assert.Null(((SceneObject?)null).FindComponentInChildren<MeshRenderer>());

        root.SurviveSceneChanges();
        Assert.Null(EngineClassesExtension.GetRootComponent<MeshRenderer>());
        var hidden = new SceneObject("hidden") { IsActive = false }.Add<MeshRenderer>();
        Assert.Same(hidden, EngineClassesExtension.GetRootComponent<MeshRenderer>());
    }

    [Fact]
    public void A_required_component_is_added_once()
    {
        var thing = new SceneObject("thing");
        MeshRenderer? cache = null;
        var made = thing.GetRequiredComponent(ref cache);
        Assert.Same(made, thing.GetRequiredComponent(ref cache));
        made.DestroyNow();
        Assert.NotSame(made, thing.GetRequiredComponent(ref cache));
        Assert.Equal(2, thing.Components.Count);
    }

    [Fact]
    public void A_size_in_the_world_stays_finite_under_a_flat_parent()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalScale = new Vector3(2, 0, 4);
        var child = new SceneObject("child", parent).Transform;
        child.SetGlobalScale(new Vector3(1, 3, 1));
        Assert.Equal(new Vector3(0.5f, 3, 0.25f), child.LocalScale);
    }

    [Fact]
    public void Sorting_reaches_everything_below_and_keeps_orders_that_are_not_given()
    {
        var root = new SceneObject("root");
        var inner = new SceneObject("inner", root.Transform).Add<MeshRenderer>();
        inner.SortingOrder = 4;
        root.SetSortingLayerRecursively(3);
        Assert.Equal((3, 4), (inner.SortingLayer, inner.SortingOrder));
        root.SetSortingLayerRecursively(3, 7);
        Assert.Equal(7, inner.SortingOrder);
    }

    [Fact]
    public void Meshes_are_shown_once_without_a_copy()
    {
        new SceneObject("camera").Add<Camera>().Transform.Position = new Vector3(0, 0, -40);
        var template = new SceneObject("template") { IsActive = false };
        template.Transform.Position = new Vector3(500, 0, 0);
        var part = new SceneObject("part", template.Transform).Add<MeshRenderer>();
        part.Transform.LocalPosition = new Vector3(1, 0, 0);
        (part.Mesh, part.SharedMaterial) = (new Mesh(), new Material(new Shader("plain", "")));
        part.Mesh.Set([new Vertex(), new Vertex { Position = Vector3.One }], []);

        Frame();
        template.Render(new Vector3(0, 2, 0), Quaternion.Identity, new Vector3(3));
        var drawn = Drawing.Frame()[0];
        Assert.Equal((1, new Vector3(1, 2, 0), 3f), (drawn.Count, drawn[0].ToWorld.Translation, drawn[0].ToWorld.M11));
        Frame();
        Assert.Equal(0, Drawing.Frame()[0].Count);
    }

    [Fact]
    public void A_box_follows_the_rectangle_of_its_object()
    {
        var rect = CanvasRect.New("button");
        var box = rect.Owner.Add<FlatBox>();
        rect.Owner.Add<Box2dColliderScaler>();
        (rect.Pivot, rect.Size) = (Vector2.Zero, new Vector2(30, 20));
        Frame();
        Assert.Equal((new Vector2(30, 20), new Vector2(15, 10)), (box.Size, box.Centre));
    }

    [Fact]
    public void Effects_of_a_tree_play_and_stop_together()
    {
        var root = new SceneObject("root");
        var effect = new SceneObject("effect", root.Transform).Add<ParticleEffect>();
        effect.Loops = true;
        root.PlayFX();
        Assert.True(effect.IsPlaying);
        effect.Emit(5);
        root.SpeedFX(2);
        root.StopFX();
        Assert.Equal((false, 5, 2f), (effect.IsPlaying, effect.Count, effect.Pace));
        root.StopFX(cleanup: true);
        Assert.Equal(0, effect.Count);
    }

    [Theory]
    [InlineData("00FF00", 120, 1)]
    [InlineData("0000FF", 240, 1)]
    [InlineData("FF0080", 329.88, 1)]
    [InlineData("808080", 0, 0)]
    public void Hue_and_saturation(string color, float hue, float saturation)
    {
        Assert.Equal(hue, Color.Parse(color).GetHue(), 0.01f);
        Assert.Equal(saturation, Color.Parse(color).GetSaturation(), 0.01f);
    }

    [Fact]
    public void Colours_as_numbers()
    {
        var orange = new ColorBytes(255, 128, 0);
        Assert.Equal(("#FF8000FF", "#FF8000FF"), (orange.ToHex(), ((Color)orange).ToHex()));
        Assert.Equal((0xFFFF8000, orange), (orange.ToUInt(), orange.ToUInt().ToColor32()));
        Assert.Equal(new ColorBytes(0, 0, 0, 7), orange.SetA(7).Shift(-300));
        Assert.Equal(new Rect(-1, 0, 4, 2), new Rect(0, 0, 2, 1).ScaleSizeBy(2, new Vector2(1, 0)));
    }

    [Fact]
    public void Registered_components_are_found_by_their_class_and_its_base()
    {
        var first = new SceneObject("first").Add<Special>();
        var second = new SceneObject("second").Add<Plain>();
        Assert.Equal([first, second], RegisteredComponentController.GetAllOfType(typeof(Plain)));
        Assert.Equal([first], RegisteredComponentController.GetAllOfType(typeof(Special)));
        first.Owner.DestroyNow();
        Assert.Empty(RegisteredComponentController.GetAllOfType(typeof(Special)));
    }

    private class Plain : RegisteredComponent;

    private sealed class Special : Plain;
}
