using Raylib_cs;

namespace Engine;

/// <summary>What is seen of the window itself.</summary>
public sealed partial class GameWindow
{
    /// <summary>Paints the part of the window that the virtual screen leaves free.</summary>
    public Color BorderColor { get; set; } = Color.Parse("#2A1745");

    public static string Title
    {
        set => Raylib.SetWindowTitle(value);
    }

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
}
