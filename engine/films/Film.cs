using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Moving pictures without sound: an animated WebP file, whatever its name says. One thread at a time may read it.</summary>
public sealed class Film : IDisposable
{
    /// <summary>Above it only the file grows.</summary>
    private const float Quality = 50;

    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] pictures;
    private readonly SKImageInfo format;
    private int last = -1;

    private Film(SKCodec codec)
    {
        this.codec = codec;
        pictures = codec.FrameInfo;
        format = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    public int Width => format.Width;

    public int Height => format.Height;

    /// <summary>Of pictures.</summary>
    public int Count => pictures.Length;

    /// <summary>Null where the file holds no moving pictures.</summary>
    public static Film? Open(byte[] file)
    {
        var codec = SKCodec.Create(new MemoryStream(file));
        if (codec is { FrameCount: > 1 })
            return new Film(codec);
        codec?.Dispose();
        return null;
    }

    /// <param name="pictures">With premultiplied alpha, rows from the top down.</param>
    public static void Save(string path, IEnumerable<ColorBytes[]> pictures, int width, int height, float secondsEach)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var images = pictures.Select(pixels => SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes<ColorBytes>(pixels))).ToList();
        var frames = images.ConvertAll(image => new SKWebpEncoderFrame(image, TimeSpan.FromSeconds(secondsEach)));
        using var file = File.Create(path);
        bool isWritten = SKWebpEncoder.EncodeAnimated(file, CollectionsMarshal.AsSpan(frames), new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality));
        images.ForEach(static image => image.Dispose());
        if (!isWritten)
            throw new IOException($"No film of {images.Count} pictures can be written to '{path}'.");
    }

    /// <summary>How long a picture is shown.</summary>
    public float Seconds(int picture) => Math.Max(pictures[picture].Duration, 1) / 1000f;

    /// <summary>Reads a picture over the one that was read last, since most tell only what has changed.</summary>
    /// <returns>False where the file is damaged.</returns>
    public bool Read(int picture, ColorBytes[] over)
    {
        int needed = pictures[picture].RequiredFrame;
        var options = needed >= 0 && needed == last ? new SKCodecOptions(picture, last) : new SKCodecOptions(picture);
        var pixels = GCHandle.Alloc(over, GCHandleType.Pinned);
        try
        {
            last = codec.GetPixels(format, pixels.AddrOfPinnedObject(), options) == SKCodecResult.Success ? picture : -1;
            return last >= 0;
        }
        finally
        {
            pixels.Free();
        }
    }

    public void Dispose() => codec.Dispose();
}
