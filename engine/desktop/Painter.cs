using Raylib_cs;

namespace Engine;

/// <summary>Draws what the cameras see: for each the shadow map, and then group after group solids, their outlines, and what is blended.</summary>
internal sealed partial class Painter : IDisposable
{
    // The library names faces after the other winding than we do: its front is our back.
    internal const int CullBacks = 0;
    internal const int CullFronts = 1;

    private static uint drawnInto;

    private readonly SurfacePrograms programs;
    private readonly BackdropPainter backdrop = new();
    private readonly List<ShadowMap?> shadows = [];
    private readonly bool isFine;
    private int pictures;

    /// <param name="fine">False for quick pictures on a machine that draws in software.</param>
    public Painter(bool fine = true)
    {
        isFine = fine;
        programs = new SurfacePrograms { ShadowSamples = fine ? 24 : 8 };
    }

    /// <summary>Calls to the device in the last frame that drew something.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>Called after each thing that was drawn.</summary>
    public Action? Drawn { get; init; }

    /// <param name="framebuffer">0 is the window.</param>
    /// <param name="area">Where the virtual screen lies in it.</param>
    /// <param name="width">Of the whole framebuffer, in pixels.</param>
    /// <param name="height">Likewise.</param>
    public void Draw(ReadOnlySpan<DrawList> lists, uint framebuffer, ScreenArea area, int width, int height)
    {
        window = ScreenArea.Shown(width, height);
        DrawCalls = 0;
        TextureUnits.Forget();
        Rlgl.DrawRenderBatchActive();
        if (framebuffer == 0)
            RehearseMore();
        // All photographs share the first map, so each camera keeps its own from frame to frame.
        int cameras = 1;
        int firstSeen = FirstSeen(lists, area.Width >= width && area.Height >= height, out _);
        for (int i = 0; i < lists.Length; i++)
        {
            var list = lists[i];
            int place = list.IsPhoto ? 0 : cameras++;
            bool isCovered = i < firstSeen && !list.Camera.Target.Exists();
            if (isCovered && !Rehearsal.IncludesCovered)
                continue;
            while (place >= shadows.Count)
                shadows.Add(null);
            // Most cameras of an interface never need one.
            if (ShadowMap.HasCasters(list))
                shadows[place] ??= new ShadowMap(isFine);
            if (isCovered)
                Rehearse(list, shadows[place]);
            else
                Draw(list, shadows[place], framebuffer, area);
        }
        if (Screen.Kept is { } kept)
        {
            DeviceTexture.Keep(kept, framebuffer, window);
            Screen.Kept = null;
        }
        DrawInto(0);
        Rlgl.DisableScissorTest();
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(1);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        if (!DeviceThings.Sweep())
            return;
        for (int i = 0; i < shadows.Count; i++)
            if (shadows[i] is { IsForgotten: true } map)
            {
                map.Dispose();
                shadows[i] = null;
            }
        SoftwareDriver.GiveMemoryBack();
    }

    public void Dispose()
    {
        foreach (var map in shadows)
            map?.Dispose();
        unseenShadows?.Dispose();
        DeviceThings.Clear();
    }

    /// <summary>Our depths run from 0 to 1, the device's from -1.</summary>
    public static Matrix4x4 ToDevice(Matrix4x4 projection) => projection * new Matrix4x4(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>What is drawn next goes into this framebuffer; 0 is the window.</summary>
    internal static void DrawInto(uint framebuffer)
    {
        if (framebuffer != drawnInto)
            SoftwareDriver.Send();
        drawnInto = framebuffer;
        Rlgl.EnableFramebuffer(framebuffer);
    }

    private void Draw(DrawList list, ShadowMap? shadow, uint framebuffer, ScreenArea area)
    {
        var camera = list.Camera;
        var target = camera.Target.Exists() ? DeviceTexture.Of(camera.Target) : null;
        // Rows of a texture run from the top down, so a picture that becomes one is drawn upside down.
        bool fills = camera.FillsWindow && target is null;
        var turn = fills
            ? Matrix4x4.CreateScale(area.Width / (float)window.Width, area.Height / (float)window.Height, 1)
            : Matrix4x4.CreateScale(1, target is null ? 1 : -1, 1);
        var towardsViewer = Matrix4x4.CreateScale(1, 1, -1);
        var sight = new Sight(
            ++pictures,
            camera.View * towardsViewer,
            ToDevice(towardsViewer * camera.Projection * turn),
            Time.Now,
            camera.ToyScale,
            default,
            default
        )
        {
            Extent = camera.Extent,
        };
        if (target is not null)
            area = new ScreenArea(0, 0, target.Width, target.Height);
        int bottom = target is null ? 2 * window.Top + window.Height - area.Top - area.Height : 0;
        picture = fills ? window : area with { Top = bottom };
        frame = (area.Left, bottom, area.Width, area.Height, target is not null);
        Aim(target?.Framebuffer ?? framebuffer);
        // The ground comes first: a processor paints it while the corners of the shadow map are worked out.
        bool isDepthClear = backdrop.Draw(camera, programs, isUpsideDown: target is not null);
        if (shadow is not null && ShadowMap.HasCasters(list))
        {
            var lamp = ShadowMap.Aim(list, sight);
            DrawCalls += shadow.Draw(list, lamp, programs);
            Drawn?.Invoke();
            sight = sight with { Number = ++pictures, ToShadow = lamp.ToShadow, Softness = lamp.Softness };
            shadow.Bind();
            Aim(target?.Framebuffer ?? framebuffer);
        }

        for (int from = 0; from < list.Count;)
        {
            int to = from + 1;
            while (to < list.Count && list[to].IsBeside(list[from]))
                to++;
            // Images need no depths, and to clear them for nothing takes a processor longer than to paint a button.
            bool hasSolids = list[from].Material.Blend == Blend.Solid;
            if (hasSolids && !isDepthClear)
            {
                Cut(DrawList.Everything);
                BackdropPainter.ClearDepth();
            }
            isDepthClear &= !hasSolids;
            DrawGroup(list, from, to, sight, isUpsideDown: target is not null, hasSolids);
            from = to;
        }
        if (list.IsPhoto)
            target!.Finish(camera.Target!);
        else
            target?.Drawn(camera.Target!);
        if (camera.Target is { HoldsSums: true } sums)
            (sums.Painted ??= new PaintedCells()).Note(list);
    }

    /// <summary>From now on this camera's part of a framebuffer is drawn.</summary>
    private void Aim(uint framebuffer)
    {
        DrawInto(framebuffer);
        Rlgl.Viewport(picture.Left, picture.Top, picture.Width, picture.Height);
        Rlgl.EnableScissorTest();
        clip = default;
        Cut(DrawList.Everything);
    }

    private void DrawGroup(DrawList list, int from, int to, in Sight sight, bool isUpsideDown, bool hasDepths)
    {
        if (hasDepths)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        var look = list.Silhouette is null ? Pass.Surface : Pass.Silhouette;
        int blended = from;
        for (; blended < to && list[blended].Material.Blend == Blend.Solid; blended++)
            DrawSolid(list[blended], look, sight, isUpsideDown);
        for (int i = from; i < blended; i++)
            if (list[i].Material.HasOutline && list[i].Mesh.HasOutline && look == Pass.Surface)
                DrawSolid(list[i], Pass.Outline, sight, isUpsideDown);

        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        for (int i = blended; i < to; i++)
        {
            Rlgl.SetBlendMode(list[i].Material.Blend == Blend.Add ? BlendMode.AddColors : BlendMode.AlphaPremultiply);
            Draw(list[i], Pass.Surface, sight);
        }
    }

    private void DrawSolid(in DrawCommand command, Pass pass, in Sight sight, bool isUpsideDown)
    {
        // Only what is being faded out shows what is behind it.
        if (command.Tint.A < 1 && pass != Pass.Silhouette)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();
        bool isMirrored = command.ToWorld.GetDeterminant() < 0;
        Rlgl.SetCullFace((pass == Pass.Outline) ^ isMirrored ^ isUpsideDown ? CullFronts : CullBacks);
        Draw(command, pass, sight);
    }

    private void Draw(in DrawCommand command, Pass pass, in Sight sight)
    {
        Cut(command.Clip);
        var program = programs.Of(command.Material.Shader, pass);
        program.Use(sight);
        program.Place(command.ToWorld, sight.View, command.Tint, command.Renderer.Lift, command.Renderer.ShadowLift);
        program.Apply(command.Material, command.Block);
        var mesh = command.Material.Properties.GetTexture(mainTexture) is RenderTexture { Painted: { } cells } ? cells.Cut(command) : command.Mesh;
        var (start, count) = mesh.Part(command.Part);
        if (count == 0)
            return;
        DeviceMesh.Of(mesh).Draw(start, count);
        DrawCalls++;
        Drawn?.Invoke();
    }
}
