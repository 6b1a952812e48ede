using SkiaSharp;

namespace Engine;

/// <summary>The one body of every button and panel, from back to front: soft shadow, ink edge, lip, face, inner line, gloss.</summary>
public sealed class Plate : DrawnSprite, ISinks
{
    /// <summary>Part of the lip into which a pressed face sinks.</summary>
    internal const float SinkingPart = 0.6f;

    private const float ShadowReach = 34;

    [Authored] private Color color = Color.Parse("#8E7FD6");

    /// <summary>Radius; by default it grows with the height.</summary>
    [Authored] private float? corner;

    /// <summary>Height of the darker part that the face stands on.</summary>
    [Authored] private float? lip;

    /// <summary>Width of the ink around it.</summary>
    [Authored] private float? edge;

    /// <summary>A shine over the upper third: for buttons, not for panels.</summary>
    [Authored] private bool gloss = true;

    /// <summary>Lies on nothing when it is a part of something else.</summary>
    [Authored] private bool shadow = true;

    private bool isPressed;
    private Plate? pressed;

    public Plate() { }

    public Plate(Color color, float? corner = null, float? lip = null, float? edge = null, bool gloss = true) =>
        (this.color, this.corner, this.lip, this.edge, this.gloss) = (color, corner, lip, edge, gloss);

    private protected override object Look => (color, corner, lip, edge, gloss, shadow, isPressed);

    private protected override Vector2 NaturalSize => new(400, 160);

    private protected override Vector4 ReachOf(Vector2 size) => new(ShadowReach, ShadowReach + 12, ShadowReach, EdgeOf(size) + 2);

    private protected override float EndsOf(Vector2 size) => CornerOf(size) + ShadowReach;

    Sprite ISinks.Pressed => pressed ??= new Plate(color, corner, lip, edge, gloss) { shadow = shadow, isPressed = true };

    float ISinks.DepthOf(Vector2 size) => LipOf(size) * SinkingPart;

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        float sunk = isPressed ? LipOf(size) * SinkingPart : 0;
        Draw(canvas, new SKRect(0, sunk, size.X, size.Y), color, CornerOf(size), LipOf(size) - sunk, EdgeOf(size), gloss, shadow);
    }

    internal static void Draw(SKCanvas canvas, SKRect all, Color color, float corner, float lip, float edge, bool gloss, bool shadow = true)
    {
        var face = new SKRect(all.Left, all.Top, all.Right, all.Bottom - lip);
        if (shadow)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10);
            var soft = Pen.Fill(Color.Parse("#1E0F3C59"));
            soft.MaskFilter = blur;
            canvas.Round(new SKRect(all.Left - 2, all.Top + 10, all.Right + 2, all.Bottom + 16), corner + edge, soft);
        }
        canvas.Round(SKRect.Inflate(all, edge, edge), corner + edge, Pen.Fill(Pen.Ink));
        canvas.Round(all, corner, Pen.Fill(color.Darker(0.3f)));
        canvas.Round(face, corner, Pen.Gradient(face.Top, face.Bottom, color.Lighter(0.22f), color));

        canvas.Save();
        canvas.ClipRound(face, corner);
        canvas.Round(new SKRect(face.Left + 1, face.Top + 1, face.Right - 1, face.Bottom + 40), corner, Pen.Stroke(Color.White.WithAlpha(0.47f), 7));
        canvas.Restore();
        if (!gloss)
            return;
        float shine = Math.Min(all.Height * 0.34f, 44);
        canvas.Round(
            new SKRect(face.Left + 14, face.Top + 11, face.Right - 14, face.Top + 11 + shine),
            Math.Min(corner - 10, shine / 2),
            Pen.Gradient(face.Top, face.Top + shine + 12, Color.White.WithAlpha(0.41f), Color.White.WithAlpha(0.12f))
        );
    }

    private float CornerOf(Vector2 size) => Math.Min(corner ?? size.Y * 0.37f, Math.Min(size.X, size.Y) / 2);

    private float LipOf(Vector2 size) => lip ?? size.Y * 0.11f;

    private float EdgeOf(Vector2 size) => edge ?? (size.Y > 120 ? 9 : 7);
}
