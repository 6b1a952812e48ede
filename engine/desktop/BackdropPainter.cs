using Raylib_cs;

namespace Engine;

/// <summary>Prepares the ground for a camera's picture.</summary>
internal sealed class BackdropPainter
{
    private readonly Mesh sheet = new() { Name = "backdrop" };
    private (Color Top, Color Bottom) painted;

    /// <summary>Answers whether depths are clear, too.</summary>
    public bool Draw(Camera camera, SurfacePrograms programs, bool isUpsideDown)
    {
        if (camera.Backdrop == Backdrop.None)
            return false;
        var color = (ColorBytes)camera.BackColor;
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
        if (camera.Backdrop == Backdrop.Gradient)
            DrawGradient(isUpsideDown ? (camera.BottomColor, camera.BackColor) : (camera.BackColor, camera.BottomColor), programs.Plain);
        return true;
    }

    public static void ClearDepth()
    {
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawGradient((Color Top, Color Bottom) colors, SurfaceProgram program)
    {
        if (painted != colors || sheet.Version == 0)
        {
            var (top, bottom) = ((ColorBytes)colors.Top, (ColorBytes)colors.Bottom);
            sheet.Set(
                [
                    new() { Position = new(-1, -1, 0), Color = bottom },
                    new() { Position = new(-1, 1, 0), Color = top },
                    new() { Position = new(1, 1, 0), Color = top },
                    new() { Position = new(1, -1, 0), Color = bottom },
                ],
                [0, 1, 2, 0, 2, 3]
            );
            painted = colors;
        }
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        program.Use(new Sight(0, Matrix4x4.Identity, Matrix4x4.Identity, 0, 1, default, default));
        program.Place(Matrix4x4.Identity, Matrix4x4.Identity, Color.White);
        DeviceMesh.Of(sheet).Draw(0, sheet.Indices.Length);
    }
}
