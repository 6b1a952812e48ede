namespace Engine;

/// <summary>Frees what stands in the memory of the graphics device after its mesh or texture is gone.</summary>
internal static class DeviceThings
{
    private const int FramesBetween = 120;

    private static readonly List<(WeakReference<EngineObject> Owner, IDisposable Thing)> kept = [];
    private static int frames;
    private static int releases;

    public static T Keep<T>(EngineObject owner, T thing)
        where T : IDisposable
    {
        kept.Add((new WeakReference<EngineObject>(owner), thing));
        return thing;
    }

    public static void Sweep()
    {
        // After a level much is free at once, and the next one wants room.
        bool isDue = ++frames % FramesBetween == 0 || releases != Assets.Releases;
        bool wasReleased = releases != Assets.Releases;
        releases = Assets.Releases;
        if (!isDue)
            return;
        for (int i = kept.Count - 1; i >= 0; i--)
        {
            if (kept[i].Owner.TryGetTarget(out var owner) && !owner.IsDestroyed)
                continue;
            kept[i].Thing.Dispose();
            kept.RemoveAt(i);
        }
        if (wasReleased)
            SoftwareDriver.GiveMemoryBack();
    }

    public static void Clear()
    {
        foreach (var (_, thing) in kept)
            thing.Dispose();
        kept.Clear();
    }
}
