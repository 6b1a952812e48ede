using SkiaSharp;

namespace Engine;

/// <summary>Small words for drawing with shapes and colours.</summary>
internal static class Pen
{
    public static readonly Color Ink = Color.Parse("#38215C");
    public static readonly Color Cream = Color.Parse("#FFF9EC");

    public static SKColor ToSkia(this Color color)
    {
        var bytes = (ColorBytes)color;
        return new SKColor(bytes.R, bytes.G, bytes.B, bytes.A);
    }

    public static Color Lighter(this Color color, float part) => color.Lerp(Color.White, part);

    public static Color Darker(this Color color, float part) => (color * (1 - part)).WithAlpha(color.A);

    public static SKPaint Fill(Color color) => new() { Color = color.ToSkia(), IsAntialias = true };

    public static SKPaint Stroke(Color color, float width) =>
        new()
        {
            Color = color.ToSkia(),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };

    /// <summary>From one colour at the top to another at the bottom.</summary>
    public static SKPaint Gradient(float top, float bottom, Color from, Color to) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), [from.ToSkia(), to.ToSkia()], SKShaderTileMode.Clamp),
        };

    /// <summary>Draws a rectangle with round corners and puts the paint away.</summary>
    public static void Round(this SKCanvas canvas, SKRect area, float corner, SKPaint paint)
    {
        canvas.DrawRoundRect(area, corner, corner, paint);
        paint.Dispose();
    }

    public static void ClipRound(this SKCanvas canvas, SKRect area, float corner)
    {
        using var shape = new SKRoundRect(area, corner);
        canvas.ClipRoundRect(shape, antialias: true);
    }

    public static void Polygon(this SKCanvas canvas, SKPaint paint, params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, close: true);
        using var shape = builder.Detach();
        canvas.DrawPath(shape, paint);
        paint.Dispose();
    }
}
