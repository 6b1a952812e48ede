using SkiaSharp;

namespace Engine;

/// <summary>The band that carries a title; its ends hang down behind it, outside the rectangle.</summary>
public sealed class Ribbon : DrawnSprite
{
    private const float TailLength = 66;
    private const float TailStart = 46;
    private const float Corner = 34;

    [Authored] private Color color = Color.Parse("#FF5D8F");

    public Ribbon() { }

    public Ribbon(Color color) => this.color = color;

    private protected override object Look => color;

    private protected override Vector2 NaturalSize => new(660, 138);

    private protected override Vector4 ReachOf(Vector2 size) => new(TailLength + 10, size.Y * 0.2f + 46, TailLength + 10, 10);

    private protected override float EndsOf(Vector2 size) => TailStart + Corner;

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        float height = size.Y;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float end = side < 0 ? 0 : size.X;
            float outer = end + side * TailLength;
            float inner = end - side * TailStart;
            SKPoint[] tail =
            [
                new(inner, height * 0.2f),
                new(outer, height * 0.2f),
                new(outer - side * 36, height * 0.7f),
                new(outer, height * 1.2f),
                new(inner, height * 1.2f),
            ];
            canvas.Polygon(Pen.Stroke(Pen.Ink, 14), tail);
            canvas.Polygon(Pen.Fill(color.Darker(0.28f)), tail);
        }
        Plate.Draw(canvas, SKRect.Create(0, 0, size.X, height), color, Corner, 12, 7, gloss: true);
    }
}
