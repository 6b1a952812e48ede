using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What the lamp sees. It hangs on the camera, so everything looks alike in every view; the map is drawn again only when something moved.</summary>
internal sealed class ShadowMap : IDisposable
{
    // In toy units: how far the lamp reaches, how soft the edges are, and what keeps a surface from shading itself.
    private const float Reach = 100;
    private const float Softness = 0.5f;
    private const float Tolerance = 0.06f;
    private const float OffSurface = 0.10f;

    private const float SmallToys = 0.2f;

    // A little more than the picture: shadows fall into it from outside.
    private const float Overlap = 1.24f;

    /// <summary>As in Light.glsl; seen from the camera, with z towards the viewer.</summary>
    private static readonly Vector3 from = Vector3.Normalize(new Vector3(-0.36f, 0.52f, 0.78f));

    private readonly StillCasters still = new();
    private readonly int size;
    private readonly bool mayRest;
    private readonly uint framebuffer;
    private readonly uint texture;
    private int drawn;
    private Matrix4x4 drawnFor;
    private bool hasRested;
    private double asked = Time.UnscaledNow;

    /// <param name="fine">False for quick pictures on a machine that draws in software.</param>
    public ShadowMap(bool fine)
        : this(fine ? 2048 : 1024, mayRest: !fine) { }

    private ShadowMap(int size, bool mayRest)
    {
        (this.size, this.mayRest) = (size, mayRest);
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        texture = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(framebuffer, texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
        TextureUnits.Restore();
    }

    /// <summary>Its camera shows nothing any more that throws a shadow.</summary>
    public bool IsForgotten => DeviceThings.IsForgotten(asked);

    /// <summary>For shadows that nobody sees: a large map takes longer to clear than a toy to draw.</summary>
    public static ShadowMap OfOnePixel() => new(1, mayRest: false);

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(texture);
        still.Dispose();
    }

    public void Bind() => TextureUnits.Bind(SurfaceProgram.ShadowUnit, texture);

    /// <summary>Aims the lamp at what throws shadows in a picture.</summary>
    public static Sight Aim(DrawList list, in Sight sight)
    {
        float unit = list.Camera.ToyScale;
        float middle = MathF.Round(MiddleOfCasters(list, sight.View) / unit) * unit;
        float span = Span(list.Camera.Aspect, sight.Extent) * list.Camera.HeightAt(-middle);
        var centre = new Vector3(0, 0, middle);
        var lamp =
            Matrix4x4.CreateLookAt(centre + from * 0.6f * Reach * unit, centre, Vector3.UnitY)
            * Matrix4x4.CreateOrthographic(span, span, 0.1f * Reach * unit, 1.1f * Reach * unit);
        return sight with
        {
            Projection = lamp,
            ToShadow = lamp * Matrix4x4.CreateScale(0.5f, 0.5f, 1) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0),
            Softness = new Vector4(Softness * unit / span, span / (Reach * unit), Tolerance / Reach, OffSurface * unit),
        };
    }

    /// <summary>
    /// How much the lamp sees, in heights of the virtual screen: the whole window, or long pipes would lose their shadows beside the screen.
    /// It looks from the side, so a width seems a tenth smaller to it, which leaves room for what stands just outside.
    /// </summary>
    internal static float Span(float aspect, Vector2 extent) => Math.Max(extent.Y * Overlap, extent.X * aspect);

    /// <summary>Draws the map unless it shows the same already. Answers the number of calls to the device.</summary>
    public int Draw(DrawList list, in Sight lamp, SurfacePrograms programs)
    {
        asked = Time.UnscaledNow;
        int now = Fingerprint(list, lamp);
        if (now == drawn || IsGoodEnough(lamp))
            return 0;
        drawn = now;
        var sight = lamp with { Projection = Painter.ToDevice(lamp.Projection) };
        Painter.DrawInto(framebuffer);
        Rlgl.Viewport(0, 0, size, size);
        Rlgl.DisableScissorTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        programs.Bare.Use(sight);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(Painter.CullBacks);
        still.Begin();
        for (int i = 0; i < list.Count; i++)
            if (Casts(list[i]) && StillCasters.Takes(list[i]))
                still.Add(list[i], sight.View);
        still.Draw();
        Rlgl.DisableBackfaceCulling();

        int calls = still.Calls;
        for (int i = 0; i < list.Count; i++)
        {
            ref readonly var command = ref list[i];
            if (!Casts(command) || StillCasters.Takes(command))
                continue;
            var program = programs.Of(command.Material.Shader, Pass.Shadow);
            program.Use(sight);
            program.Place(command.ToWorld, sight.View, command.Tint, command.Renderer.ShadowLift);
            program.Apply(command.Material, command.Block);
            var (start, count) = command.Mesh.Part(command.Part);
            DeviceMesh.Of(command.Mesh).Draw(start, count);
            calls++;
        }
        Painter.DrawInto(0);
        return calls;
    }

    /// <summary>Where toys are as small as in a town, their shadows are some pixels long: a processor paints those every second time, as long as the view stands still.</summary>
    private bool IsGoodEnough(in Sight lamp)
    {
        var aim = lamp.View * lamp.Projection;
        hasRested = mayRest && lamp.Unit < SmallToys && aim == drawnFor && !hasRested;
        drawnFor = aim;
        return hasRested;
    }

    public static bool HasCasters(DrawList list)
    {
        for (int i = 0; i < list.Count; i++)
            if (Casts(list[i]))
                return true;
        return false;
    }

    private static bool Casts(in DrawCommand command) => command.Material.CastsShadow && command.Material.Blend == Blend.Solid && command.Mesh.CastsShadow;

    private static float MiddleOfCasters(DrawList list, in Matrix4x4 view)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        for (int i = 0; i < list.Count; i++)
        {
            ref readonly var command = ref list[i];
            if (!Casts(command))
                continue;
            float z = Vector3.Transform(command.ToWorld.Translation, view).Z;
            (low, high) = (Math.Min(low, z), Math.Max(high, z));
        }
        return (low + high) / 2;
    }

    private static int Fingerprint(DrawList list, Sight lamp)
    {
        var print = new HashCode();
        Add(ref print, lamp.View);
        Add(ref print, lamp.Projection);
        for (int i = 0; i < list.Count; i++)
        {
            ref readonly var command = ref list[i];
            if (!Casts(command))
                continue;
            print.Add(command.Mesh);
            print.Add(command.Mesh.Version);
            print.Add(command.Material.Properties.Version);
            print.Add(command.Block?.Version ?? 0);
            print.Add(command.Renderer.ShadowLift);
            Add(ref print, command.ToWorld);
        }
        return print.ToHashCode();
    }

    private static void Add(ref HashCode print, Matrix4x4 matrix) =>
        print.AddBytes(MemoryMarshal.AsBytes(new ReadOnlySpan<Matrix4x4>(in matrix)));
}
