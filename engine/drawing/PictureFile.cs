using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Pictures made of pixels, as files.</summary>
public static class PictureFile
{
    /// <summary>The picture in a PNG, JPEG or WebP file; null where there is none in it.</summary>
    public static Texture? Read(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        if (codec is null)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKBitmap.Decode(codec, info);
        return picture is null ? null : new Texture(info.Width, info.Height, MemoryMarshal.Cast<byte, ColorBytes>(picture.GetPixelSpan()).ToArray());
    }

    /// <summary>Writes a PNG file, or a JPEG where the name says so.</summary>
    /// <param name="pixels">With premultiplied alpha, rows from the top down.</param>
    public static void Save(string path, ColorBytes[] pixels, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var picture = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes<ColorBytes>(pixels));
        using var data = picture.Encode(Path.GetExtension(path) == ".jpg" ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 88);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
