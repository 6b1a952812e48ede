using SkiaSharp;

namespace Engine;

/// <summary>A round button without the icon on it.</summary>
public sealed class Disc : DrawnSprite, ISinks
{
    [Authored] private Color color = Color.Parse("#8E7FD6");
    [Authored] private float? lip;

    private bool isPressed;
    private Disc? pressed;

    public Disc() { }

    public Disc(Color color, float? lip = null) => (this.color, this.lip) = (color, lip);

    private protected override object Look => (color, lip, isPressed);

    private protected override Vector2 NaturalSize => new(104, 104);

    private protected override Vector4 ReachOf(Vector2 size) => new(34, 46, 34, 9);

    Sprite ISinks.Pressed => pressed ??= new Disc(color, lip) { isPressed = true };

    float ISinks.DepthOf(Vector2 size) => LipOf(size) * Plate.SinkingPart;

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        float radius = size.X / 2;
        float sunk = isPressed ? LipOf(size) * Plate.SinkingPart : 0;
        Plate.Draw(canvas, new SKRect(0, sunk, size.X, size.Y), color, radius, LipOf(size) - sunk, 7, gloss: false);
        var arc = new SKRect(radius * 0.24f, radius * 0.18f + sunk, radius * 1.76f, radius * 1.66f + sunk);
        using var shine = Pen.Stroke(Color.White.WithAlpha(0.43f), radius * 0.12f);
        canvas.DrawArc(arc, 200, 60, useCenter: false, shine);
    }

    private float LipOf(Vector2 size) => lip ?? Math.Min(12, size.X * 0.11f);
}
