namespace Engine;

/// <summary>Takes a value of a thing from where it is to somewhere.</summary>
internal sealed class ValueTween<TThing, T>(
    TThing thing,
    Func<TThing, T>? get,
    Action<TThing, T> set,
    T to,
    double seconds,
    Func<T, T, float, T> path
) : Tween
{
    private T from = default!;
    private bool knowsStart;

    internal override double Length => seconds;

    private protected override double NextMoment => IsEndless ? double.PositiveInfinity : seconds * LoopCount;

    /// <summary>For a tween that does not ask where the thing is.</summary>
    internal ValueTween<TThing, T> From(T start)
    {
        from = start;
        knowsStart = true;
        return this;
    }

    private protected override void RunMoment()
    {
        Jump(NextMoment);
        Finish();
    }

    /// <summary>The start is read once: loops, restarts and rewinding come back to it.</summary>
    private protected override void Begin()
    {
        if (knowsStart || get is null)
            return;
        try
        {
            from = get(thing);
            knowsStart = true;
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
        }
    }

    private protected override void Display(double time) => Jump(time);

    private protected override void Jump(double time)
    {
        double loop = seconds > 0 ? Math.Floor(time / seconds) : LoopCount;
        // The end of the last loop belongs to it, and is no start of another.
        if (!IsEndless)
            loop = Math.Min(loop, LoopCount - 1);
        float part = seconds > 0 ? (float)Math.Min(1, time / seconds - loop) : 1;
        if (LoopKind == LoopKind.ThereAndBack && loop % 2 != 0)
            part = 1 - part;
        Write(part);
    }

    private protected override void TakeBack() => Write(null);

    /// <summary>The value after a part of the time; without one, that from which all began.</summary>
    private void Write(float? part)
    {
        try
        {
            set(thing, part is { } done ? path(from, to, Easing.At(done)) : from);
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
        }
    }
}
