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
        int right = area.Left + area.Width;
        Raylib.ClearBackground(inner);
        // The painter left its own.
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // In points of the window, which may be larger than its pixels.
        float points = Raylib.GetScreenWidth() / (float)Raylib.GetRenderWidth();
        int height = Raylib.GetScreenHeight();
        Raylib.DrawRectangleGradientH(0, 0, (int)(area.Left * points), height, outer, inner);
        Raylib.DrawRectangleGradientH((int)(right * points), 0, Raylib.GetScreenWidth() - (int)(right * points), height, inner, outer);
    }

    private static Raylib_cs.Color Shade(float light)
    {
        var color = (ColorBytes)(Screen.Surroundings * light).WithAlpha(1);
        return new Raylib_cs.Color(color.R, color.G, color.B, color.A);
    }
}
