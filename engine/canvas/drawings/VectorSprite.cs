using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>An SVG drawing.</summary>
internal sealed class VectorSprite(SKPicture picture) : DrawnSprite
{
    private const float MostStretch = 2;
    private const float MostPixels = 2048;

    private protected override object Look => picture;

    private protected override Vector2 NaturalSize => new(picture.CullRect.Width, picture.CullRect.Height);

    /// <summary>A ground that is stretched out of its shape, across a wide window, has nothing in it that could get unsharp.</summary>
    private protected override Vector2 Needed(Vector2 size)
    {
        var scale = size / NaturalSize;
        float most = MostStretch * Math.Min(scale.X, scale.Y);
        return AtMost(MostPixels, Vector2.Min(size, NaturalSize * most));
    }

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        var frame = picture.CullRect;
        canvas.Scale(size.X / frame.Width, size.Y / frame.Height);
        canvas.Translate(-frame.Left, -frame.Top);
        canvas.DrawPicture(picture);
    }
}

internal sealed class VectorReader : AssetReader
{
    public override IReadOnlyList<string> Extensions { get; } = [".svg"];

    public override EngineObject Read(AssetFile file)
    {
        // The drawing lives as long as the picture that came out of it.
        return SKSvg.CreateFromSvg(file.ReadText()).Picture is { CullRect.IsEmpty: false } drawing
            ? new VectorSprite(drawing)
            : throw new FormatException("This is no SVG drawing, or one without a size.");
    }

    public override EngineObject? View(EngineObject asset, Type kind) => kind.IsAssignableFrom(typeof(Texture)) ? ((Sprite)asset).Texture : null;
}
