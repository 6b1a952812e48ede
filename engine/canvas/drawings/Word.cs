using SkiaSharp;

namespace Engine;

/// <summary>A word that pops up in the scene: fat letters on a dark edge that joins them.</summary>
public sealed class Word : DrawnSprite
{
    private const float Em = 150;
    private const float Edge = 0.2f * Em;

    [Authored] private string text = "WOW!";
    [Authored] private Color color = Color.Parse("#FFC42E");

    private protected override object Look => (text, color);

    private protected override Vector2 NaturalSize => new Vector2(Lay().Width, CanvasDefaults.Typeface.CapitalHeight) * Em + new Vector2(2 * Edge);

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var letters = Letters(Lay());
        canvas.Translate(Edge, size.Y - Edge);
        using var edge = Pen.Stroke(Pen.Ink, 1.6f * Edge);
        canvas.Save();
        canvas.Translate(0, 0.07f * Em);
        canvas.DrawPath(letters, edge);
        canvas.Restore();
        canvas.DrawPath(letters, edge);
        using var body = Pen.Gradient(-0.7f * Em, 0, color.Lighter(0.5f), color);
        canvas.DrawPath(letters, body);
    }

    private TextLayout Lay()
    {
        var layout = new TextLayout();
        layout.Set(CanvasDefaults.Typeface, text, float.PositiveInfinity, 0.02f);
        return layout;
    }

    private static SKPath Letters(TextLayout layout)
    {
        using var builder = new SKPathBuilder();
        foreach (var letter in layout.Glyphs)
        {
            using var path = SKPath.ParseSvgPathData(letter.Glyph.Path);
            float scale = letter.Glyph.Scale * Em;
            builder.AddPath(path, SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(letter.X * Em, 0)));
        }
        return builder.Detach();
    }
}
