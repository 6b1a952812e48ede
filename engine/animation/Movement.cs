namespace Engine;

/// <summary>How one number changes while a clip runs: from key to key, with swings added on top.</summary>
internal sealed class Movement(Movement.Key[] keys, Swing[] swings, bool narrows = false)
{
    /// <summary>A value and when it is reached. The ease leads there from the key before.</summary>
    internal readonly record struct Key(float Time, float Value, Easing Ease);

    /// <summary>When everything has come to rest.</summary>
    public float End { get; } = Math.Max(keys.Length > 0 ? keys[^1].Time : 0, swings.Length > 0 ? swings.Max(static swing => swing.End) : 0);

    /// <summary>The width of what this movement squashes: together they keep their volume.</summary>
    public Movement Width => new(keys, swings, narrows: true);

    /// <param name="rest">The number while nothing moves it; movements made of swings alone swing about it.</param>
    public float At(float time, float rest)
    {
        float value = keys.Length > 0 ? Between(time) : rest;
        foreach (var swing in swings)
            value += swing.At(time);
        return narrows ? 1 / MathF.Sqrt(Math.Max(value, 0.01f)) : value;
    }

    private float Between(float time)
    {
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        var from = keys[next - 1];
        if (next == keys.Length)
            return from.Value;
        var to = keys[next];
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}

/// <summary>A movement that comes back to where it began.</summary>
/// <param name="Length">Seconds there and back; of a ring, until it is half as strong.</param>
/// <param name="PerSecond">Of a ring: how often it swings.</param>
internal readonly record struct Swing(SwingKind Kind, float From, float Strength, float Length, float PerSecond = 0)
{
    public float End =>
        Kind switch
        {
            // Six halvings leave one part in sixty: nobody sees the rest.
            SwingKind.Ring => From + 6 * Length,
            _ => From + Length,
        };

    public float At(float time)
    {
        float passed = time - From;
        return Kind switch
        {
            // Never begins and never ends, so that a loop has no seam.
            SwingKind.Sway => Strength * MathF.Sin(passed / Length * MathF.Tau),
            _ when passed <= 0 => 0,
            SwingKind.Ring => Strength * MathF.Sin(passed * PerSecond * MathF.Tau) * MathF.Pow(0.5f, passed / Length),
            _ => passed >= Length ? 0 : Strength * MathF.Sin(passed / Length * MathF.PI),
        };
    }
}

internal enum SwingKind
{
    /// <summary>There and back once: a hop, a blink.</summary>
    Hump,

    /// <summary>A blow that rings out.</summary>
    Ring,

    /// <summary>To and fro for ever.</summary>
    Sway,
}
