using Raylib_cs;

namespace Engine;

/// <summary>Prepares the ground for a camera's picture.</summary>
internal sealed class BackdropPainter
{
    public void Draw(Camera camera, bool isUpsideDown)
    {
        if (camera.Backdrop == Backdrop.None)
        {
            ClearDepth();
            return;
        }
        var color = (ColorBytes)camera.BackColor;
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
    }

    public void ClearDepth()
    {
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }
}
