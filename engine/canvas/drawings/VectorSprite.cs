using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>An SVG drawing.</summary>
internal sealed class VectorSprite(SKPicture picture) : DrawnSprite
{
    private protected override object Look => picture;

    private protected override Vector2 NaturalSize => new(picture.CullRect.Width, picture.CullRect.Height);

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
        var drawing = SKSvg.CreateFromSvg(file.ReadText());
        return new VectorSprite(drawing.Picture ?? throw new FormatException("This is no SVG drawing."));
    }

    public override EngineObject? View(EngineObject asset, Type kind) => kind.IsAssignableFrom(typeof(Texture)) ? ((Sprite)asset).Texture : null;
}
