namespace Engine;

/// <summary>
/// Draws what it sees, looking along its z axis, to the virtual screen or into a texture.
/// Several cameras draw one after the other, by <see cref="Depth"/>.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> running = [];

    /// <summary>Names of the layers that it draws. None named means all.</summary>
    [Authored] private string[] layers = [];
    private int? layerMask;

    /// <summary>Later ones draw above earlier ones.</summary>
    [field: Authored] public float Depth { get; set; }

    /// <summary>The one that <see cref="Main"/> answers.</summary>
    [field: Authored] public bool IsMain { get; set; }

    [field: Authored] public Backdrop Backdrop { get; set; } = Backdrop.Color;

    /// <summary>The whole backdrop, or the top of its gradient.</summary>
    [field: Authored] public Color BackColor { get; set; } = Color.Black;

    [field: Authored] public Color BottomColor { get; set; } = Color.Black;

    /// <summary>Without perspective: <see cref="OrthographicSize"/> counts, and not <see cref="FieldOfView"/>.</summary>
    [field: Authored] public bool IsOrthographic { get; set; } = true;

    /// <summary>Half of the height that is seen, in world units.</summary>
    [field: Authored] public float OrthographicSize { get; set; } = 20;

    /// <summary>Degrees from the lower to the upper edge.</summary>
    [field: Authored] public float FieldOfView { get; set; } = 60;

    [field: Authored] public float Near { get; set; } = 0.3f;
    [field: Authored] public float Far { get; set; } = 1000;

    /// <summary>How large toys are in this camera's world; outlines and soft shadows are as thick as toys of this size want them.</summary>
    [field: Authored] public float ToyScale { get; set; } = 1;

    /// <summary>Draws into this texture, before all cameras that draw to the screen.</summary>
    [field: Authored] public RenderTexture? Target { get; set; }

    /// <summary>
    /// Draws beyond the virtual screen to the edges of the window. What stands on the screen stays where it is, and so do all measures of this camera.
    /// </summary>
    [field: Authored] public bool FillsWindow { get; set; }

    /// <summary>Asks for a texture of depths. Nothing of ours reads one yet.</summary>
    public bool WantsDepthTexture { get; set; }

    /// <summary>One bit for each layer that it draws.</summary>
    public int LayerMask
    {
        get => layerMask ??= layers.Length == 0 ? Layers.All : Layers.Mask(layers);
        set => layerMask = value;
    }

    /// <summary>The running camera that is marked as the main one; without a mark, the first that draws.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var camera in running)
            {
                if (camera.IsMain)
                    return camera;
                if (first is null || camera.Depth < first.Depth)
                    first = camera;
            }
            return first;
        }
    }

    /// <summary>Those that draw now, in order of creation.</summary>
    internal static List<Camera> Running => running;

    // ---- what is seen

    /// <summary>Of the virtual screen, or of the texture that it draws into.</summary>
    public Vector2 PixelSize => Target.Exists() ? new Vector2(Target.Width, Target.Height) : Screen.Size;

    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>How many times as wide and as high as the virtual screen its picture is.</summary>
    internal Vector2 Extent => FillsWindow && !Target.Exists() ? Screen.Seen.Size / Screen.Size : Vector2.One;

    /// <summary>From the world to this camera: x right, y up, z into the picture. A camera has no size: scales above it do not count.</summary>
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));

    /// <summary>From this camera to the picture: x and y run from -1 to 1, z from 0 (near) to 1 (far), all after division by w.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float depth = Far - Near;
            if (IsOrthographic)
            {
                float size = Math.Max(OrthographicSize, 1e-4f);
                return new Matrix4x4(1 / (size * Aspect), 0, 0, 0, 0, 1 / size, 0, 0, 0, 0, 1 / depth, 0, 0, 0, -Near / depth, 1);
            }
            float zoom = 1 / MathF.Tan(Math.Clamp(FieldOfView, 1, 179) * Angles.ToRadians / 2);
            return new Matrix4x4(zoom / Aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, Far / depth, 1, 0, 0, -Near * Far / depth, 0);
        }
    }

    /// <summary>Height of the picture in world units at a distance from the camera.</summary>
    public float HeightAt(float distance) =>
        2 * (IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * Angles.ToRadians / 2) * distance);

    // ---- from one space to another. Screen = pixels with y up; viewport = 0..1; z = distance along the view.

    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        float height = HeightAt(seen.Z);
        return new Vector3(0.5f + seen.X / (height * Aspect), 0.5f + seen.Y / height, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 viewport)
    {
        float height = HeightAt(viewport.Z);
        var seen = new Vector3((viewport.X - 0.5f) * height * Aspect, (viewport.Y - 0.5f) * height, viewport.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    public Vector3 ViewportToScreen(Vector3 viewport) => viewport * new Vector3(PixelSize, 1);

    public Vector3 ScreenToViewport(Vector3 screen) => screen / new Vector3(PixelSize, 1);

    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    /// <summary>The point seen at a pixel, at a distance (z) from the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(ScreenToViewport(screen));

    /// <summary>From the near edge of what is seen through a pixel into the world.</summary>
    public Ray ScreenToRay(Vector2 screen)
    {
        var from = ScreenToWorld(new Vector3(screen, Near));
        return new Ray(from, Vector3.Normalize(ScreenToWorld(new Vector3(screen, Near + 1)) - from));
    }

    /// <summary>Takes over every setting of another camera, but not its place.</summary>
    public void CopyFrom(Camera other)
    {
        (Depth, LayerMask, Target, ToyScale) = (other.Depth, other.LayerMask, other.Target, other.ToyScale);
        (Backdrop, BackColor, BottomColor) = (other.Backdrop, other.BackColor, other.BottomColor);
        (IsOrthographic, OrthographicSize, FieldOfView) = (other.IsOrthographic, other.OrthographicSize, other.FieldOfView);
        (Near, Far, WantsDepthTexture, FillsWindow) = (other.Near, other.Far, other.WantsDepthTexture, other.FillsWindow);
    }

    protected internal override void Enabled()
    {
        int place = running.Count;
        while (place > 0 && running[place - 1].CreationNumber > CreationNumber)
            place--;
        running.Insert(place, this);
    }

    protected internal override void Disabled() => running.Remove(this);
}
