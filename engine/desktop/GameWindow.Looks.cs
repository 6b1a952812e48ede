using Raylib_cs;

namespace Engine;

/// <summary>What is seen of the window itself.</summary>
public sealed partial class GameWindow
{
    /// <summary>Beside the picture it grows dark, as if the picture stood before it.</summary>
    private const float ShadeAtPicture = 0.35f;
    private const float ShadeAtEdge = 0.85f;

    /// <summary>What taskbars show. 128 pixels wide at least.</summary>
    public static unsafe Sprite Icon
    {
        set
        {
            fixed (ColorBytes* pixels = value.Texture.Pixels)
                Raylib.SetWindowIcon(
                    new Raylib_cs.Image
                    {
                        Data = pixels,
                        Width = value.Texture.Width,
                        Height = value.Texture.Height,
                        Mipmaps = 1,
                        Format = PixelFormat.UncompressedR8G8B8A8,
                    }
                );
        }
    }

    private static void DrawSurroundings(ScreenArea area)
    {
        var (inner, outer) = (Shade(ShadeAtPicture), Shade(ShadeAtEdge));
        Raylib.ClearBackground(inner);
        // The painter left its own.
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // In points of the window, which may be larger than its pixels.
        float points = Raylib.GetScreenWidth() / (float)Raylib.GetRenderWidth();
        var (width, height) = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var (left, top, right, bottom) = (Point(area.Left), Point(area.Top), Point(area.Left + area.Width), Point(area.Top + area.Height));
        Raylib.DrawRectangleGradientH(0, 0, left, height, outer, inner);
        Raylib.DrawRectangleGradientH(right, 0, width - right, height, inner, outer);
        Raylib.DrawRectangleGradientV(0, 0, width, top, outer, inner);
        Raylib.DrawRectangleGradientV(0, bottom, width, height - bottom, inner, outer);

        int Point(int pixel) => (int)(pixel * points);
    }

    private static Raylib_cs.Color Shade(float light)
    {
        var color = (ColorBytes)(Screen.Surroundings * light).WithAlpha(1);
        return new Raylib_cs.Color(color.R, color.G, color.B, color.A);
    }
}
