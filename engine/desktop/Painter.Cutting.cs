using Raylib_cs;

namespace Engine;

// What sticks out of a list that scrolls is cut off.
internal sealed partial class Painter
{
    private (int Left, int Bottom, int Width, int Height, bool IsUpsideDown) frame;
    private Rect clip;

    /// <summary>The part of the framebuffer that shows the game, as far from its upper as from its lower edge.</summary>
    private ScreenArea window;

    /// <summary>What the camera paints when nothing is cut off, from the lower edge up: all of the frame, or of the window around it.</summary>
    private ScreenArea picture;

    private static readonly int mainTexture = Shader.Property("_MainTex");

    /// <summary>Only this part of the picture is drawn from now on.</summary>
    private void Cut(Rect part)
    {
        if (part == clip)
            return;
        clip = part;
        if (part == DrawList.Everything)
        {
            Rlgl.Scissor(picture.Left, picture.Top, picture.Width, picture.Height);
            return;
        }
        var (low, high) = (part.Min, part.Max);
        if (frame.IsUpsideDown)
            (low.Y, high.Y) = (1 - high.Y, 1 - low.Y);
        int left = (int)MathF.Round(low.X * frame.Width);
        int bottom = (int)MathF.Round(low.Y * frame.Height);
        int right = (int)MathF.Round(high.X * frame.Width);
        int top = (int)MathF.Round(high.Y * frame.Height);
        Rlgl.Scissor(frame.Left + left, frame.Bottom + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }
}
