using SkiaSharp;

namespace Engine;

/// <summary>A sunken field: counters, tracks, switches, empty places. With a light it is a calm window behind a prize.</summary>
public sealed class Well : DrawnSprite
{
    private const float Edge = 6;

    [Authored] private Color color = Color.Parse("#5A3FA0");

    /// <summary>Radius; by default the ends are round.</summary>
    [Authored] private float? corner;

    /// <summary>Glows in the middle, with pale rays around.</summary>
    [Authored] private Color? light;

    public Well() { }

    public Well(Color color, float? corner = null, Color? light = null) => (this.color, this.corner, this.light) = (color, corner, light);

    private protected override object Look => (color, corner, light);

    private protected override Vector2 NaturalSize => new(250, 72);

    private protected override Vector4 ReachOf(Vector2 size) => new(Edge + 1);

    private protected override float EndsOf(Vector2 size) => light is null ? CornerOf(size) + 2 : 0;

    private protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        var all = SKRect.Create(0, 0, size.X, size.Y);
        float round = CornerOf(size);
        canvas.Round(SKRect.Inflate(all, Edge, Edge), round + Edge, Pen.Fill(Pen.Ink));
        canvas.Round(all, round, Pen.Fill(color));
        canvas.Save();
        canvas.ClipRound(all, round);
        if (light is { } glow)
        {
            float reach = Math.Max(size.X, size.Y);
            Glow.Draw(canvas, size / 2, reach * 0.6f, glow.WithAlpha(0.82f));
            Rays.Draw(canvas, size / 2, reach * 0.8f, Color.White.WithAlpha(0.27f), 12);
        }
        var night = Color.Parse("#160A30");
        using var shade = Pen.Gradient(0, 16, night.WithAlpha(0.43f), night.WithAlpha(0));
        canvas.DrawRect(0, 0, size.X, 16, shade);
        canvas.Restore();
    }

    private float CornerOf(Vector2 size) => Math.Min(corner ?? size.Y / 2, Math.Min(size.X, size.Y) / 2);
}
