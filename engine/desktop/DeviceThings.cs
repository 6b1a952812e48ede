namespace Engine;

/// <summary>Frees what stands in the memory of the graphics device after its mesh or texture is gone.</summary>
internal static class DeviceThings
{
    private const int FramesBetween = 30;

    /// <summary>So many are gone at once only after a level: then it is worth it to give memory back.</summary>
    private const int Many = 40;

    /// <summary>Seconds. What comes in every level stays, and what belongs to a screen that is rarely seen is sent again with it.</summary>
    private const double LongestRest = 120;

    private static readonly List<(WeakReference<EngineObject> Owner, IDisposable Thing)> kept = [];
    private static int frames;

    public static T Keep<T>(EngineObject owner, T thing)
        where T : IDisposable
    {
        kept.Add((new WeakReference<EngineObject>(owner), thing));
        return thing;
    }

    /// <summary>Nobody has used it for so long that it can go until somebody does.</summary>
    public static bool IsForgotten(double lastUse) => Time.UnscaledNow - lastUse > LongestRest;

    /// <summary>Answers whether this is the moment to give back what rests, too.</summary>
    public static bool Sweep()
    {
        if (++frames % FramesBetween != 0)
            return false;
        int before = kept.Count;
        for (int i = kept.Count - 1; i >= 0; i--)
        {
            if (kept[i].Owner.TryGetTarget(out var owner) && !owner.IsDestroyed)
                continue;
            kept[i].Thing.Dispose();
            kept.RemoveAt(i);
        }
        if (before - kept.Count < Many)
            return false;
        foreach (var (_, thing) in kept)
            (thing as DeviceMesh)?.Rest();
        return true;
    }

    public static void Clear()
    {
        foreach (var (_, thing) in kept)
            thing.Dispose();
        kept.Clear();
    }
}
