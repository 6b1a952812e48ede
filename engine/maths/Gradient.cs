namespace Engine;

public record struct ColorKey(float Time, Color Color);

public record struct AlphaKey(float Time, float Alpha);

/// <summary>A colour over 0..1. Its opacity has keys of its own; without any it is opaque.</summary>
public sealed partial class Gradient
{
    private readonly ColorKey[] colors;
    private readonly AlphaKey[] alphas;

    /// <summary>White all the way.</summary>
    public Gradient()
        : this([]) { }

    public Gradient(ReadOnlySpan<ColorKey> colors, ReadOnlySpan<AlphaKey> alphas = default)
    {
        this.colors = colors.ToArray();
        this.alphas = alphas.ToArray();
        Array.Sort(this.colors, static (a, b) => a.Time.CompareTo(b.Time));
        Array.Sort(this.alphas, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public IReadOnlyList<ColorKey> Colors => colors;

    public Color At(float time) => ColorAt(time).WithAlpha(AlphaAt(time));

    private Color ColorAt(float time)
    {
        int next = 0;
        while (next < colors.Length && colors[next].Time <= time)
            next++;
        if (next == 0)
            return colors.Length == 0 ? Color.White : colors[0].Color;
        if (next == colors.Length)
            return colors[^1].Color;
        var (a, b) = (colors[next - 1], colors[next]);
        return a.Color.Lerp(b.Color, (time - a.Time) / (b.Time - a.Time));
    }

    private float AlphaAt(float time)
    {
        int next = 0;
        while (next < alphas.Length && alphas[next].Time <= time)
            next++;
        if (next == 0)
            return alphas.Length == 0 ? 1 : alphas[0].Alpha;
        if (next == alphas.Length)
            return alphas[^1].Alpha;
        var (a, b) = (alphas[next - 1], alphas[next]);
        return float.Lerp(a.Alpha, b.Alpha, (time - a.Time) / (b.Time - a.Time));
    }
}
