namespace Scenes;

/// <summary>Drawing: models, pictures and liquids, each by itself.</summary>
public sealed class DrawingScenes : SceneBook
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    /// <summary>Seven liquids in their basins: each is nothing but soft spots that are added up.</summary>
    public IEnumerable<SceneStep> LooseLiquid()
    {
        var sums = new RenderTexture(Screen.Width, Screen.Height) { HoldsSums = true };
        var scene = NewCamera("camera");
        scene.LayerMask = ~Layers.Mask("Water");
        var drops = NewCamera("drops");
        (drops.LayerMask, drops.Target, drops.BackColor) = (Layers.Mask("Water"), sums, Color.Clear);

        var card = new MeshBuilder().Card(new Vector2(30, 44)).Build();
        Stage.Show(card, "Wall", new Vector3(0, 0, 5));
        Stage.Show(card, "Pool", new Vector3(0, 0, -3)).SharedMaterial!.Properties.Set(mainTexture, sums);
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

    /// <summary>A hose whose end follows the pointer: one straight mesh that a shader bends.</summary>
    public IEnumerable<SceneStep> BentTube()
    {
        Stage.Camera();
        var tube = new SceneObject("tube").Add<FollowingTube>();
        yield return Do("point to the left", () => Pointer.Report(new Vector2(200, 500), false));
        yield return Until("its end is there", () => Vector2.Distance(tube.End, new Vector2(-7.1f, -9.6f)) < 0.3f);
        yield return Do("point to the right", () => Pointer.Report(new Vector2(900, 1300), false));
        yield return Until("its end is there", () => Vector2.Distance(tube.End, new Vector2(7.5f, 7.1f)) < 0.3f);
    }

    /// <summary>Pictures, a model and texts stand in one pile: what has the higher order covers the lower one, whatever its depth.</summary>
    public IEnumerable<SceneStep> Sorting()
    {
        Stage.Camera();
        var pile = new List<Renderer>();
        Pile("PICTURE 0", new SceneObject("low").Add<SpriteRenderer>());
        Pile("MODEL 1", Stage.Show(new MeshBuilder().Paint("FF5D68", 0.8f).Ball(4).Build(), "Toy", default));
        Pile("PICTURE 2", new SceneObject("high").Add<SpriteRenderer>());
        yield return Watch("the model stands between the pictures", 1);
        yield return Do("lay the model on top", () => pile[1].SortingOrder = 9);
        yield return Watch("it covers both", 1);

        void Pile(string name, Renderer renderer)
        {
            int order = pile.Count;
            if (renderer is SpriteRenderer picture)
                (picture.Sprite, picture.Color) = (new Sprite(new Texture(1, 1, [new ColorBytes(255, 255, 255)]), 1 / 8f), Color.Parse(order == 0 ? "#4C9BFF" : "#FFC42E"));
            renderer.SortingOrder = order;
            // The later ones stand farther away: only the order may count.
            renderer.Transform.Position = new Vector3(order * 3 - 3, 4 - order * 4, order * 5);
            var label = new SceneObject(name).Add<Label>();
            (label.Text, label.Size, label.SortingOrder) = (name, 44, order);
            (label.Transform.Position, label.Transform.LocalScale) = (renderer.Transform.Position - new Vector3(0, 0, 4.5f), new Vector3(1 / 40f));
            pile.Add(renderer);
        }
    }

    /// <summary>Icons of coins, keys, stars and more, all photographed from their models.</summary>
    public IEnumerable<SceneStep> Toys()
    {
        Stage.Camera();
        string[] toys = ["Coin", "Key", "Star", "LostStar", "Hammer", "Gift", "Trophy", "Drop", "Flame", "Bulb", "House", "Chest", "ChestLid", "Tickets"];
        for (int i = 0; i < toys.Length; i++)
            Frame(new Photo(Assets.Load<Mesh>("Meshes/Toys/" + toys[i])!), i);
        Frame(new Photo(Assets.Load<SceneObject>("Prefabs/Characters/Plumber")!), toys.Length);
        Frame(new Photo(Assets.Load<SceneObject>("Prefabs/Characters/Bather")!), toys.Length + 1);
        yield return Watch("they are developed at the first look", 0.1f);

        static void Frame(Photo photo, int place)
        {
            var frame = new SceneObject("photo").Add<SpriteRenderer>();
            frame.Sprite = photo;
            frame.Transform.Position = new Vector3(-7.8f + place % 4 * 5.2f, 15 - place / 4 * 7, 0);
        }
    }

    /// <summary>Any model, as large as the picture, from all sides: "shape Toys/Star".</summary>
    public IEnumerable<SceneStep> Shape(string path = "Toys/Key")
    {
        Stage.Camera();
        var mesh = Assets.Load<Mesh>("Meshes/" + path) ?? throw new SceneFailure($"There is no mesh 'Meshes/{path}'.");
        var (low, high) = mesh.Bounds;
        var middle = new SceneObject("middle").Transform;
        middle.LocalScale = new Vector3(18 / Math.Max(high.X - low.X, high.Y - low.Y));
        var shown = new SceneObject(path).Add<MeshRenderer>();
        shown.Mesh = mesh;
        shown.Transform.SetParent(middle, false);
        shown.Transform.LocalPosition = -(low + high) / 2;
        yield return Watch("from the front", 2);
        for (int i = 1; i <= 8; i++)
        {
            middle.TurnTo(new Vector3(0, i * 45, 0), 0.6f);
            yield return Watch($"{i * 45} degrees", 0.6f);
        }
    }

    private static Camera NewCamera(string name)
    {
        var camera = new SceneObject(name).Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -40);
        return camera;
    }

    /// <summary>Hangs from a fixed point; its end is drawn to the pointer.</summary>
    private sealed class FollowingTube : Component
    {
        private static readonly int positions = Shader.Property("_Positions");
        private static readonly int visiblePart = Shader.Property("_VisiblePart");
        private static readonly Vector2 top = new(0, 16);

        private readonly Vector4[] path = new Vector4[40];
        private MeshRenderer? tube;

        public Vector2 End { get; private set; } = new(0, 4);

        protected override void Created() => tube = Stage.ShowTube();

        protected override void Update()
        {
            End += (Camera.Main!.ScreenToWorld(new Vector3(Pointer.Position, 0)).AsVector2() - End) * 0.2f;
            for (int i = 0; i < path.Length; i++)
            {
                float part = i / (path.Length - 1f);
                var hanging = Vector2.Lerp(top, End, part) + new Vector2(0, -5 * part * (1 - part));
                path[i] = new Vector4(hanging.X + MathF.Sin(part * MathF.PI) * (top.X - End.X) * 0.5f, hanging.Y, 0, 0);
            }
            var values = tube!.Material!.Properties;
            values.Set(positions, path);
            values.Set(visiblePart, Vector2.Distance(top, End) / 50);
        }
    }
}
