using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Writes pictures as PNG files.</summary>
public static class PictureFile
{
    /// <param name="pixels">With premultiplied alpha, rows from the top down.</param>
    public static void Save(string path, ColorBytes[] pixels, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes<ColorBytes>(pixels));
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
