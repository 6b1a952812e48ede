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
    private static readonly ConcurrentDictionary<(object Look, int Width, int Height, float Fineness), WeakReference<Sprite>> drawn = new();

    /// <summary>Pixels. Smaller pictures often grow for a moment, and would be unsharp then.</summary>
    private const float Large = 400;

    private object? look;

    /// <summary>As long as a screen's template is there, the screen may come again.</summary>
    private Sprite? latest;

    /// <summary>All settings that show, as one value that is equal for equal pictures.</summary>
    private protected abstract object Look { get; }

    /// <summary>It has one colour only: <see cref="Sprite.Ink"/>.</summary>
    private protected virtual bool IsWhite => false;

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

    public sealed override Sprite At(Vector2 size) => At(size, Screen.Fineness);

    private Sprite At(Vector2 size, float fineness)
    {
        var shown = size;
        size = Needed(size);
        // Where it is stretched anyway, it is as fine as it can be.
        fineness = Math.Min(1, fineness * Math.Min(shown.X / size.X, shown.Y / size.Y));
        float ends = EndsOf(size);
        if (ends > 0 && size.X > 2 * ends + 2)
            size.X = 2 * ends + 2;
        else
            ends = 0;
        if (Math.Max(size.X, size.Y) < Large)
            fineness = 1;
        var key = (look ??= (GetType(), Look), (int)MathF.Ceiling(Math.Max(size.X, 1)), (int)MathF.Ceiling(Math.Max(size.Y, 1)), fineness);
        if (drawn.TryGetValue(key, out var kept) && kept.TryGetTarget(out var sprite))
            return latest = sprite;
        sprite = Make(new Vector2(key.Item2, key.Item3), ends, fineness);
        // Each holds what it was drawn from.
        foreach (var one in drawn)
            if (!one.Value.TryGetTarget(out _))
                drawn.TryRemove(one);
        drawn[key] = new WeakReference<Sprite>(sprite);
        return latest = sprite;
    }

    internal static void Reset() => drawn.Clear();

    private protected sealed override Texture MakeTexture() => At(NaturalSize, 1).Texture;

    private Sprite Make(Vector2 size, float ends, float fineness)
    {
        var reach = ReachOf(size);
        var (left, bottom, right, top) = (MathF.Ceiling(reach.X), MathF.Ceiling(reach.Y), MathF.Ceiling(reach.Z), MathF.Ceiling(reach.W));
        var (width, height) = (size.X + left + right, size.Y + bottom + top);
        var info = new SKImageInfo((int)MathF.Ceiling(width * fineness), (int)MathF.Ceiling(height * fineness), SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new ColorBytes[info.Width * info.Height];
        var memory = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using var surface = SKSurface.Create(info, memory.AddrOfPinnedObject(), info.RowBytes);
            surface.Canvas.Scale(info.Width / width, info.Height / height);
            surface.Canvas.Translate(left, top);
            Draw(surface.Canvas, size);
        }
        finally
        {
            memory.Free();
        }
        return new Sprite(new Texture(info.Width, info.Height, pixels) { Name = GetType().Name, IsFinal = true, IsWhite = IsWhite })
        {
            Fineness = fineness,
            Margin = new Vector4(left, bottom, right, top),
            Border = ends > 0 ? new Vector4(left + ends, 0, right + ends, 0) : default,
        };
    }
}
