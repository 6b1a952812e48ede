using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What one camera draws in this frame, sorted by layer and order. Commands that are equal in both are one group: it is drawn as a whole
/// over what came before, so that a 3-D model can stand between two images, and inside it the nearer surface hides the farther one.
/// </summary>
public sealed class DrawList
{
    // Shadows reach into the picture from things that stand just outside.
    private const float Margin = 3;

    private readonly List<DrawCommand> commands = [];
    private readonly List<Place> places = [];
    private readonly JoinedMeshes joined = new();
    private readonly List<DrawCommand> sorted = [];
    private Matrix4x4 view;

    internal DrawList(Camera camera) => Camera = camera;

    public Camera Camera { get; private set; }

    /// <summary>Colours everything that is added from now on. An interface tints and fades what stands below a group.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>What is added from now on is seen only in this part of the picture, which runs from 0 to 1, y up.</summary>
    public Rect Clip { get; set; } = Everything;

    /// <summary>Only the shape of solid things is seen, filled with this colour.</summary>
    internal Color? Silhouette { get; init; }

    /// <summary>It is drawn once, and its picture kept.</summary>
    internal bool IsPhoto { get; init; }

    internal static Rect Everything => new(0, 0, 1, 1);

    internal int Count => sorted.Count;

    /// <summary>A command by its place in the picture: 0 is drawn first.</summary>
    internal ref readonly DrawCommand this[int place] => ref CollectionsMarshal.AsSpan(sorted)[place];

    /// <summary>Adds a mesh, or one part of it. What the camera cannot see is left out.</summary>
    /// <param name="reach">The box in which it is seen, where a shader moves its corners out of their own.</param>
    public void Add(Renderer renderer, Mesh mesh, Material material, in Matrix4x4 toWorld, int part = Mesh.AllParts, (Vector3 Low, Vector3 High)? reach = null)
    {
        var toCamera = toWorld * view;
        if (!IsSeen(reach ?? mesh.Bounds, toCamera))
            return;
        // A thousandth of a unit is no difference: rounding must not turn the order of the hierarchy round.
        int depth = (int)Math.Clamp(MathF.Round(toCamera.M43 * 1000), int.MinValue / 2, int.MaxValue / 2);
        bool isSolid = material.Blend == Blend.Solid;
        if (Silhouette is not null && !isSolid)
            return;
        places.Add(new Place(renderer.SortingLayer, renderer.SortingOrder, isSolid ? 0 : 1, isSolid ? depth : -depth, commands.Count));
        commands.Add(new DrawCommand(renderer, mesh, part, material, renderer.Block, toWorld, Tint, Clip));
    }

    internal void Fill(Camera camera, List<Renderer> renderers)
    {
        Camera = camera;
        view = camera.View;
        commands.Clear();
        places.Clear();
        foreach (var renderer in renderers)
        {
            if (!Layers.Has(camera.LayerMask, renderer.Owner.Layer))
                continue;
            (Tint, Clip) = (Silhouette ?? Color.White, Everything);
            try
            {
                renderer.Draw(this);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, renderer);
            }
        }
        places.Sort();
        Join();
    }

    /// <summary>Hundreds of drops or a row of stars need one call, not hundreds.</summary>
    private void Join()
    {
        sorted.Clear();
        joined.Begin();
        for (int from = 0; from < places.Count;)
        {
            ref readonly var first = ref Command(from++);
            if (from == places.Count || !JoinedMeshes.AreAlike(first, Command(from)))
            {
                sorted.Add(first);
                continue;
            }
            joined.Add(first);
            while (from < places.Count && joined.HasRoom && JoinedMeshes.AreAlike(first, Command(from)))
                joined.Add(Command(from++));
            sorted.Add(first with { Mesh = joined.Finish(), ToWorld = Matrix4x4.Identity, Tint = Color.White });
        }
    }

    private ref readonly DrawCommand Command(int place) => ref CollectionsMarshal.AsSpan(commands)[places[place].Index];

    private bool IsSeen((Vector3 Low, Vector3 High) bounds, in Matrix4x4 toCamera)
    {
        var half = (bounds.High - bounds.Low) / 2;
        var centre = Vector3.Transform(bounds.Low + half, toCamera);
        var reach = new Vector3(
            Math.Abs(toCamera.M11) * half.X + Math.Abs(toCamera.M21) * half.Y + Math.Abs(toCamera.M31) * half.Z,
            Math.Abs(toCamera.M12) * half.X + Math.Abs(toCamera.M22) * half.Y + Math.Abs(toCamera.M32) * half.Z,
            Math.Abs(toCamera.M13) * half.X + Math.Abs(toCamera.M23) * half.Y + Math.Abs(toCamera.M33) * half.Z
        );
        if (centre.Z + reach.Z < Camera.Near || centre.Z - reach.Z > Camera.Far)
            return false;
        float height = Camera.HeightAt(centre.Z + reach.Z) / 2;
        float margin = Margin * Camera.ToyScale;
        var edge = new Vector2(height * Camera.Aspect, height) * Camera.Extent + new Vector2(margin);
        return Math.Abs(centre.X) - reach.X < edge.X && Math.Abs(centre.Y) - reach.Y < edge.Y;
    }

    /// <summary>Solid things come first and from the front, so that little is painted twice; the others from the back.</summary>
    private readonly record struct Place(int Layer, int Order, int Pass, int Depth, int Index) : IComparable<Place>
    {
        public int CompareTo(Place other)
        {
            int result = Layer.CompareTo(other.Layer);
            if (result == 0)
                result = Order.CompareTo(other.Order);
            if (result == 0)
                result = Pass.CompareTo(other.Pass);
            if (result == 0)
                result = Depth.CompareTo(other.Depth);
            return result == 0 ? Index.CompareTo(other.Index) : result;
        }
    }
}

internal readonly record struct DrawCommand(
    Renderer Renderer,
    Mesh Mesh,
    int Part,
    Material Material,
    PropertySet? Block,
    Matrix4x4 ToWorld,
    Color Tint,
    Rect Clip
)
{
    /// <summary>Belongs to the same group as another: see <see cref="DrawList"/>.</summary>
    public bool IsBeside(in DrawCommand other) =>
        Renderer.SortingLayer == other.Renderer.SortingLayer && Renderer.SortingOrder == other.Renderer.SortingOrder;
}
