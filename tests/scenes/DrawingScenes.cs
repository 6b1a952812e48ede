namespace Scenes;

/// <summary>What the drawing room can do.</summary>
public sealed class DrawingScenes : SceneBook
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    /// <summary>Seven liquids poured into basins: each is nothing but soft spots that are added up.</summary>
    public IEnumerable<SceneStep> LooseLiquid()
    {
        var sums = new RenderTexture(Screen.Width, Screen.Height) { HoldsSums = true };
        var scene = NewCamera("camera");
        scene.LayerMask = ~Layers.Mask("Water");
        var drops = NewCamera("drops");
        (drops.LayerMask, drops.Target, drops.BackColor) = (Layers.Mask("Water"), sums, Color.Clear);

        Show(new MeshBuilder().Card(new Vector2(30, 44)), "Wall", 0, 0, 5);
        Show(new MeshBuilder().Card(new Vector2(30, 44)), "Pool", 0, 0, -3).SharedMaterial!.Properties.Set(mainTexture, sums);
        string[] liquids = ["33BDFF", "A8F21F", "FF7A14", "FFE3F4", "3B2E61", "996B2E", "FFC42E"];
        var spot = new Sprite(new Texture(1, 1, [new ColorBytes(255, 255, 255)]), 1);
        var material = Assets.Load<Material>("Materials/Drop")!;
        var random = new Random(7);
        for (int row = 0; row < liquids.Length; row++)
        for (int i = 0; i < 70; i++)
        {
            float t = i / 69f * 2 - 1;
            var place = i < 10 ? new Vector2(-6 + i * 0.45f, 2.2f - i * i * 0.03f) : new Vector2(t * 5, -0.7f + random.NextSingle() * (1.3f - t * t));
            var drop = new SceneObject("drop") { Layer = Layers.Find("Water") }.Add<SpriteRenderer>();
            (drop.Sprite, drop.SharedMaterial, drop.Color) = (spot, material, Color.Parse(liquids[row]));
            drop.Transform.Position = new Vector3(place.X, place.Y + 15.5f - row * 5.3f, 0);
            drop.Transform.LocalScale = new Vector3(1.3f);
        }
        yield return Watch("they lie in their basins", 1);
    }

    private static Camera NewCamera(string name)
    {
        var camera = new SceneObject(name).Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -40);
        return camera;
    }

    private static MeshRenderer Show(MeshBuilder mesh, string material, float x, float y, float z)
    {
        var thing = new SceneObject(material).Add<MeshRenderer>();
        (thing.Mesh, thing.SharedMaterial) = (mesh.Build(), Assets.Load<Material>("Materials/" + material));
        thing.Transform.Position = new Vector3(x, y, z);
        return thing;
    }
}
