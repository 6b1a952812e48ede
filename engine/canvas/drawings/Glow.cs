using SkiaSharp;

namespace Engine;

/// <summary>A soft light behind a thing, round or as wide as its rectangle.</summary>
public sealed class Glow : DrawnSprite
{
    [Authored] private Color color = Color.Parse("#FFF1DC");

    public Glow() { }

    public Glow(Color color) => this.color = color;

    public override Color Ink => color;

    private protected override object Look => nameof(Glow);

    private protected override bool IsWhite => true;

    private protected override Vector2 NaturalSize => new(256, 256);

    private protected override Vector2 Needed(Vector2 size) => AtMost(512, size);

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(size.X / size.Y, 1);
        Draw(canvas, new Vector2(size.Y / 2), size.Y / 2, Color.White);
    }

    internal static void Draw(SKCanvas canvas, Vector2 middle, float radius, Color color)
    {
        var centre = new SKPoint(middle.X, middle.Y);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(centre, radius, [color.ToSkia(), color.WithAlpha(0).ToSkia()], SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(centre, radius, paint);
    }
}
