using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture made of shapes, drawn at the size in which it is shown. What looks the same shares one texture, which goes when nobody shows it any more.
/// </summary>
public abstract class DrawnSprite : Sprite
{
    // Content that is read beside the game may want a picture at once.
    private static readonly ConcurrentDictionary<(object Look, int Width, int Height), WeakReference<Sprite>> drawn = new();

    private object? look;

    /// <summary>All settings that show, as one value that is equal for equal pictures.</summary>
    private protected abstract object Look { get; }

    /// <summary>Its size where nobody asks for one.</summary>
    private protected abstract Vector2 NaturalSize { get; }

    /// <summary>How large it is drawn where it is shown at a size. A soft picture without <see cref="ReachOf"/> may be stretched beyond that.</summary>
    private protected virtual Vector2 Needed(Vector2 size) => size;

    private protected static Vector2 AtMost(float pixels, Vector2 size) => size * Math.Min(1, pixels / Math.Max(size.X, size.Y));

    /// <summary>How far shadow and edge reach beyond a rectangle of this size: left, bottom, right, top.</summary>
    private protected virtual Vector4 ReachOf(Vector2 size) => default;

    /// <summary>Width of the two ends when the middle is the same from end to end; then one texture serves all widths.</summary>
    private protected virtual float EndsOf(Vector2 size) => 0;

    /// <summary>Draws it into a rectangle whose upper left corner is the origin.</summary>
    private protected abstract void Draw(SKCanvas canvas, Vector2 size);

    public sealed override Sprite At(Vector2 size)
    {
        size = Needed(size);
        float ends = EndsOf(size);
        if (ends > 0 && size.X > 2 * ends + 2)
            size.X = 2 * ends + 2;
        else
            ends = 0;
        var key = (look ??= (GetType(), Look), (int)MathF.Ceiling(Math.Max(size.X, 1)), (int)MathF.Ceiling(Math.Max(size.Y, 1)));
        if (drawn.TryGetValue(key, out var kept) && kept.TryGetTarget(out var sprite))
            return sprite;
        sprite = Make(new Vector2(key.Item2, key.Item3), ends);
        drawn[key] = new WeakReference<Sprite>(sprite);
        return sprite;
    }

    internal static void Reset() => drawn.Clear();

    private protected sealed override Texture MakeTexture() => At(NaturalSize).Texture;

    private Sprite Make(Vector2 size, float ends)
    {
        var reach = ReachOf(size);
        var (left, bottom, right, top) = (MathF.Ceiling(reach.X), MathF.Ceiling(reach.Y), MathF.Ceiling(reach.Z), MathF.Ceiling(reach.W));
        var info = new SKImageInfo((int)(size.X + left + right), (int)(size.Y + bottom + top), SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new ColorBytes[info.Width * info.Height];
        var memory = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using var surface = SKSurface.Create(info, memory.AddrOfPinnedObject(), info.RowBytes);
            surface.Canvas.Translate(left, top);
            Draw(surface.Canvas, size);
        }
        finally
        {
            memory.Free();
        }
        return new Sprite(new Texture(info.Width, info.Height, pixels) { Name = GetType().Name, IsFinal = true })
        {
            Margin = new Vector4(left, bottom, right, top),
            Border = ends > 0 ? new Vector4(left + ends, 0, right + ends, 0) : default,
        };
    }
}
