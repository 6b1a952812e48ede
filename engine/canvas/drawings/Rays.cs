using SkiaSharp;

namespace Engine;

/// <summary>Pale rays around a prize or behind a whole screen: a paler tone of what they lie on, never another colour.</summary>
public sealed class Rays : DrawnSprite
{
    [Authored] private Color color = Color.White.WithAlpha(0.27f);
    [Authored(Most = 1000)] private int count = 14;

    public Rays() { }

    public Rays(Color color, int count = 14) => (this.color, this.count) = (color, count);

    public override Color Ink => color;

    private protected override object Look => count;

    private protected override bool IsWhite => true;

    private protected override Vector2 NaturalSize => new(512, 512);

    private protected override Vector2 Needed(Vector2 size) => AtMost(1024, size);

    private protected override void Draw(SKCanvas canvas, Vector2 size) => Draw(canvas, size / 2, Math.Min(size.X, size.Y) / 2, Color.White, count);

    internal static void Draw(SKCanvas canvas, Vector2 middle, float radius, Color color, int count)
    {
        var centre = new SKPoint(middle.X, middle.Y);
        SKColor[] colors = [color.ToSkia(), color.WithAlpha(color.A * 0.75f).ToSkia(), color.WithAlpha(0).ToSkia()];
        using var shader = SKShader.CreateRadialGradient(centre, radius, colors, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        for (int i = 0; i < count; i++)
        {
            float angle = i * MathF.Tau / count;
            float half = MathF.PI / count * 0.52f;
            canvas.Polygon(new SKPaint { IsAntialias = true, Shader = shader }, centre, At(angle - half), At(angle + half));
        }

        SKPoint At(float angle) => new(middle.X + MathF.Cos(angle) * radius, middle.Y + MathF.Sin(angle) * radius);
    }
}
