using SkiaSharp;

namespace Engine;

/// <summary>A round button without its sign.</summary>
public sealed class Disc : DrawnSprite
{
    [Authored]
    private Color color = Color.Parse("#8E7FD6");

    [Authored]
    private float? lip;

    public Disc() { }

    public Disc(Color color, float? lip = null) => (this.color, this.lip) = (color, lip);

    private protected override object Look => (color, lip);

    private protected override Vector2 NaturalSize => new(104, 104);

    private protected override Vector4 ReachOf(Vector2 size) => new(34, 46, 34, 9);

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        Plate.Draw(canvas, SKRect.Create(0, 0, size.X, size.Y), color, radius, lip ?? Math.Min(12, radius * 0.22f), 7, gloss: false);
        var arc = new SKRect(radius * 0.24f, radius * 0.18f, radius * 1.76f, radius * 1.66f);
        using var shine = Pen.Stroke(Color.White.WithAlpha(0.43f), radius * 0.12f);
        canvas.DrawArc(arc, 200, 60, useCenter: false, shine);
    }
}
