namespace Engine;

/// <summary>When in the frame a tween runs. Late ones write after animators and late updates.</summary>
public enum TweenPhase
{
    Normal,
    Late,
}

/// <summary>All running tweens: moves them, and finds them by what they animate or by their tag.</summary>
public static class Tweens
{
    private static readonly List<Tween> running = [];
    private static readonly PriorityQueue<Tween, (double Earliness, long Number)> due = new();
    private static long made;
    private static bool isUpdating;

    /// <summary>The first frame in which a tween made now may run.</summary>
    internal static int NextFrame => isUpdating ? Time.FrameCount + 1 : Time.FrameCount;

    // ---- by what they animate, or by their tag. Tweens inside a sequence are not found: they obey it alone.

    /// <summary>Ends them where they stand.</summary>
    public static void Kill(object? thing) => ForEach(thing, static tween => tween.Kill());

    /// <summary>Brings them to their end, with all calls and completions that are still to come.</summary>
    public static void Complete(object? thing) => ForEach(thing, static tween => tween.Complete());

    /// <summary>Writes their end values and ends them without a word.</summary>
    public static void CompleteSilently(object? thing) => ForEach(thing, static tween => tween.CompleteSilently());

    /// <summary>Whether there are any, even paused ones.</summary>
    public static bool Any(object? thing)
    {
        foreach (var tween in running)
            if (tween.IsOf(thing))
                return true;
        return false;
    }

    private static void ForEach(object? thing, Action<Tween> act)
    {
        // What these calls make is not meant.
        int count = running.Count;
        for (int i = 0; i < count && i < running.Count; i++)
            if (running[i].IsOf(thing))
                act(running[i]);
    }

    // ---- inside the engine

    internal static void Add(Tween tween)
    {
        tween.Number = ++made;
        running.Add(tween);
    }

    /// <summary>First everything that was due since the last frame, in the order of time; then all values as they are now.</summary>
    internal static void Run(TweenPhase phase)
    {
        isUpdating = true;
        // Calls may add others, or end everything: the list is counted afresh each time.
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.Phase != phase)
                continue;
            tween.Tick();
            if (tween.IsDue)
                due.Enqueue(tween, (-tween.Lateness, tween.Number));
        }
        while (due.TryDequeue(out var tween, out _))
            if (tween.IsDue && tween.RunNext())
                due.Enqueue(tween, (-tween.Lateness, tween.Number));
        for (int i = 0; i < running.Count; i++)
            if (running[i].Phase == phase)
                running[i].ShowNow();
        isUpdating = false;
        running.RemoveAll(static tween => tween.IsGone);
    }

    internal static void Reset()
    {
        foreach (var tween in running)
            tween.Drop();
        running.Clear();
        due.Clear();
        isUpdating = false;
    }
}
