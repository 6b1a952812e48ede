namespace Engine;

/// <summary>
/// A toy photographed by the game's own renderer when it is first shown, on a clear ground: buttons, lists and popups need no painted icons.
/// In content: <c>sprite: !Photo { of: Meshes/Toys/Coin, turn: [0, 20, 0] }</c>
/// </summary>
public sealed class Photo : Sprite
{
    // What a toy of usual size fills; outlines and shadows are drawn for it, however large the model is.
    private const float UsualHeight = 5;
    private const float Room = 1.08f;

    /// <summary>Smaller ones often grow for a moment, and would be unsharp then.</summary>
    private const int Large = 400;

    /// <summary>Each is drawn twice or three times. A shelf full of toys would stop the game for a moment; so its pictures come within a few frames.</summary>
    private const int PartsInFrame = 40;

    private static readonly List<Photo> waiting = [];

    /// <summary>A template or a mesh.</summary>
    [Authored] private EngineObject of;

    /// <summary>Degrees; the toy turns, the lamp stays.</summary>
    [Authored] private Vector3 turn;

    /// <summary>What is lower, in units of the toy, stays below the picture: so a figure becomes a bust. Without it all of the toy just fits.</summary>
    [Authored] private float? above;

    /// <summary>Pixels of each side: 256 do for buttons and lists, 640 for popups.</summary>
    [Authored(Most = 2048)] private int pixels = 256;

    /// <summary>Only its shape in this colour, as a riddle: the player does not own it yet.</summary>
    [Authored] private Color? silhouette;

    private readonly Func<EngineObject?>? find;
    private readonly List<Renderer> renderers = [];
    private RenderTexture? texture;

    /// <summary>The same for a window that shows less of it.</summary>
    private Photo? coarse;

    private Photo() { }

    /// <param name="of">A template, a mesh, or a thing in the scene; it is taken as it is when the next picture is drawn.</param>
    /// <param name="turn">Degrees.</param>
    public Photo(EngineObject of, int pixels = 256, Vector3 turn = default) => (this.of, this.pixels, this.turn) = (of, pixels, turn);

    private Photo(Photo fine, int pixels)
        : this(fine.of, pixels, fine.turn) => (find, above, silhouette) = (fine.find, fine.above, fine.silhouette);

    /// <param name="find">Gives a template when the picture is taken. Nobody holds it afterwards: most are seen in no other way.</param>
    public Photo(Func<EngineObject?> find, int pixels, Vector3 turn)
        : this((EngineObject)null!, pixels, turn) => this.find = find;

    public override bool IsAwaited => (coarse ?? this).texture is not { IsAwaited: false };

    public override Vector2 Size => new Vector2(pixels * 2) / PixelsPerUnit;

    public override Sprite At(Vector2 size)
    {
        int needed = pixels < Large ? pixels : (int)(pixels * Screen.Fineness);
        if (needed == pixels)
            return this;
        if (coarse?.pixels != needed)
            coarse = new Photo(this, needed);
        return coarse;
    }

    /// <summary>The pictures that are to be taken now, each with what it shows.</summary>
    /// <param name="all">There will be no next frame.</param>
    internal static void Develop(List<DrawList> into, bool all)
    {
        int parts = 0;
        int taken = 0;
        while (taken < waiting.Count && (all || parts < PartsInFrame))
            if (waiting[taken++].Take() is { } list)
            {
                into.Add(list);
                parts += list.Count;
            }
        waiting.RemoveRange(0, taken);
    }

    internal static void Reset() => waiting.Clear();

    private protected override Texture MakeTexture()
    {
        // Twice as large as it is shown: reduced, its edges are soft.
        texture = new RenderTexture(pixels * 2, pixels * 2) { Name = "photo", IsAwaited = true };
        waiting.Add(this);
        return texture;
    }

    /// <summary>Null where there is nothing to be seen, or nobody to show it any more.</summary>
    private DrawList? Take()
    {
        try
        {
            if (!texture.Exists() || (find?.Invoke() ?? of) is not { IsDestroyed: false } model)
                return null;
            var list = Take(model, texture);
            texture.IsAwaited = false;
            return list;
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            return null;
        }
    }

    private DrawList Take(EngineObject model, RenderTexture picture)
    {
        var toy = model as SceneObject ?? Show(model as Mesh ?? throw new InvalidOperationException($"{model} cannot be photographed: it is neither a template nor a mesh."));
        toy.Collect(renderers, evenInactive: false);
        var (low, high) = Measure(toy.Transform);
        var centre = (low + high) / 2;
        float seen = Math.Max(high.X - low.X, high.Y - low.Y) * Room;
        if (above is { } floor)
            centre.Y = floor + seen / 2;

        // A camera that no scene knows: it lives for this picture.
        var camera = new SceneObject("photographer", new Transform(), null, isTemplate: true).Add<Camera>();
        camera.Target = picture;
        seen *= Math.Abs(toy.Transform.Scale.Y);
        (camera.BackColor, camera.OrthographicSize, camera.ToyScale) = (Color.Clear, seen / 2, seen / UsualHeight);
        var eye = Quaternion.Inverse(Angles.ToRotation(turn));
        camera.Transform.Rotation = toy.Transform.Rotation * eye;
        camera.Transform.Position = toy.Transform.PointToWorld(Vector3.Transform(centre, eye)) - camera.Transform.Forward * 10 * seen;
        camera.Far = 20 * seen;
        var list = new DrawList(camera) { Silhouette = silhouette, IsPhoto = true };
        list.Fill(camera, renderers);
        renderers.Clear();
        return list;
    }

    private static SceneObject Show(Mesh mesh)
    {
        var alone = new SceneObject(mesh.Name, new Transform(), null, isTemplate: true);
        alone.Add<MeshRenderer>().Mesh = mesh;
        return alone;
    }

    /// <summary>The box around all solid meshes, as seen by whoever looks at the turned toy.</summary>
    private (Vector3 Low, Vector3 High) Measure(Transform toy)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var toPicture = toy.ToLocal * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(turn));
        foreach (var renderer in renderers)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh, SharedMaterial.Blend: Blend.Solid })
                continue;
            var place = renderer.Transform.ToWorld * toPicture;
            foreach (ref readonly var corner in mesh.Vertices)
            {
                var at = Vector3.Transform(corner.Position, place);
                if (at.Y < above)
                    continue;
                (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
            }
        }
        return low.X > high.X ? (new Vector3(-1), new Vector3(1)) : (low, high);
    }
}
