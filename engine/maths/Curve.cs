namespace Engine;

/// <summary>Which of a key's weights count; without one, a tangent reaches a third of the way to the next key.</summary>
[Flags]
public enum WeightedMode : short
{
    None = 0,
    In = 1,
    Out = 2,
    Both = In | Out,
}

/// <summary>A point of a curve. Tangents are slopes; an infinite one holds the value until the next key.</summary>
public record struct CurveKey(
    float Time,
    float Value,
    float InTangent = 0,
    float OutTangent = 0,
    float InWeight = 1 / 3f,
    float OutWeight = 1 / 3f,
    WeightedMode WeightedMode = WeightedMode.None
);

/// <summary>A number over time, drawn through keys. It may leave 0..1 and need not end at 1; outside its keys it keeps their outermost values.</summary>
public sealed partial class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        this.keys = keys.ToArray();
        Array.Sort(this.keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>Straight from one point to the next.</summary>
    public static Curve Straight(params ReadOnlySpan<Vector2> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new(
                points[i].X,
                points[i].Y,
                i > 0 ? Slope(points[i - 1], points[i]) : 0,
                i + 1 < keys.Length ? Slope(points[i], points[i + 1]) : 0
            );
        return new Curve(keys);
    }

    /// <summary>Smooth through all points, which stand in order of time; it rests at both ends.</summary>
    public static Curve Smooth(params ReadOnlySpan<Vector2> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            float slope = i == 0 || i + 1 == keys.Length ? 0 : Slope(points[i - 1], points[i + 1]);
            keys[i] = new(points[i].X, points[i].Y, slope, slope);
        }
        return new Curve(keys);
    }

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (!(time > keys[0].Time))
            return keys[0].Value;
        int next = 1;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        return next == keys.Length ? keys[^1].Value : Between(keys[next - 1], keys[next], time);
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        if (!float.IsFinite(a.OutTangent) || !float.IsFinite(b.InTangent))
            return a.Value;
        float length = b.Time - a.Time;
        float outWeight = (a.WeightedMode & WeightedMode.Out) != 0 ? a.OutWeight : 1 / 3f;
        float inWeight = (b.WeightedMode & WeightedMode.In) != 0 ? b.InWeight : 1 / 3f;
        float part = (time - a.Time) / length;
        if (outWeight != 1 / 3f || inWeight != 1 / 3f)
            part = Solve(part, outWeight, 1 - inWeight);
        return Bezier(part, a.Value, a.Value + a.OutTangent * length * outWeight, b.Value - b.InTangent * length * inWeight, b.Value);
    }

    /// <summary>Where on the way between two keys a moment lies, when their weights bend the time as well.</summary>
    private static float Solve(float time, float second, float third)
    {
        // Halving is sure where Newton's steps may run away, and 24 halves are all that a float can tell apart.
        float from = 0;
        float to = 1;
        for (int i = 0; i < 24; i++)
        {
            float middle = (from + to) / 2;
            if (Bezier(middle, 0, second, third, 1) < time)
                from = middle;
            else
                to = middle;
        }
        return (from + to) / 2;
    }

    private static float Bezier(float part, float a, float b, float c, float d)
    {
        float rest = 1 - part;
        return rest * rest * rest * a + 3 * rest * rest * part * b + 3 * rest * part * part * c + part * part * part * d;
    }

    private static float Slope(Vector2 a, Vector2 b) => b.X > a.X ? (b.Y - a.Y) / (b.X - a.X) : 0;
}
